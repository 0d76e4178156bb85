using System.Numerics;

/// <summary>Picture keys that fill several lines. A flame burns under the next field, and arrows move it to another line.
/// The lock checks all lines together when the last field is full.</summary>
sealed class PictureLines : Lock
{
    const int Empty = -1;
    const double FadeSeconds = .5, FlashSeconds = .2, BlinkSeconds = .4;

    readonly ClickButton[] keys, arrows;
    readonly ClickButton back;
    readonly SceneObject[][] lines;
    readonly SceneObject[] fields;
    readonly SceneObject flame;
    readonly Vector2 belowField;
    int line; // the line with the flame

    /// <param name="lights">The light that flashes with each key.</param>
    /// <param name="lines">The fields of each line. The groups in a field are the pictures of the keys.</param>
    /// <param name="arrows">One arrow for each line.</param>
    /// <param name="back">Removes the last picture.</param>
    /// <param name="flame">Drawn at the first field.</param>
    public PictureLines(RoomPart part, ClickButton[] keys, SceneObject[] lights, SceneObject[][] lines, int[][] answers,
        ClickButton[] arrows, ClickButton back, SceneObject backLight, SceneObject flame, string clue)
        : base(part, [.. answers.SelectMany(answer => answer).Select(_ => Empty)], [.. answers.SelectMany(answer => answer)], clue)
    {
        (this.keys, this.lines, this.arrows, this.back, this.flame, fields) = (keys, lines, arrows, back, flame, [.. lines.SelectMany(line => line)]);
        belowField = flame.Position - fields[0].Position;
        NeedSigns(fields, keys.Length);
        foreach (var light in lights.Append(backLight)) light.Visible = false;
        foreach (var button in keys.Append(back)) button.clickSnd = "none";
        keys.WhenPressed(key =>
        {
            Flash(lights[key]);
            Enter(key);
        });
        back.onDown += () =>
        {
            Flash(backLight);
            TakeBack();
        };
        arrows.WhenPressed(to =>
        {
            line = to;
            Draw();
        });
    }

    protected override bool HasFanfare => false;

    int First(int line) => lines.Take(line).Sum(before => before.Length);
    int Entered(int line) => Now.Skip(First(line)).Take(lines[line].Length).Count(key => key != Empty);
    bool IsFull(int line) => Entered(line) == lines[line].Length;

    static void Flash(SceneObject light)
    {
        Play("pvr_anjiansheng");
        light.Alpha = 0;
        QVMaster.showAndHide2DItem(light, FlashSeconds);
    }

    void Enter(int key)
    {
        if (IsSolved || IsFull(line)) return;
        int field = First(line) + Entered(line);
        Now[field] = key;
        Draw();
        fields[field].Alpha = 0;
        Turn(end => fields[field].FadeTo(1, FadeSeconds).Then(() =>
        {
            int next = Array.FindIndex([.. lines.Select((_, line) => line)], other => !IsFull(other));
            if (IsFull(line) && next >= 0) line = next;
            end();
            if (!IsSolved && !WaitsForClue && next < 0) Refuse();
        }));
    }

    void Refuse()
    {
        Play("pvr_baocuo");
        Turn(end =>
        {
            foreach (var field in fields) QVMaster.HideAndShow2DItem(field, BlinkSeconds);
            After(BlinkSeconds * 2, () =>
            {
                Array.Fill(Now, Empty);
                line = 0;
                end();
            });
        });
    }

    void TakeBack()
    {
        if (IsSolved) return;
        if (Entered(line) == 0 && line > 0) line--;
        if (Entered(line) > 0) Now[First(line) + Entered(line) - 1] = Empty;
        Draw();
    }

    protected override void Draw()
    {
        foreach (var (i, field) in fields.Index()) field.Children.Only(Now[i]);
        flame.Visible = !IsSolved;
        flame.Position = fields[First(line) + Math.Min(Entered(line), lines[line].Length - 1)].Position + belowField;
    }

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        int wrong = Now.Index().All(field => field.Item == Empty || field.Item == answer[field.Index]) ? 0 : Now.Count(key => key != Empty);
        int[] begun = [.. lines.Select((_, line) => wrong > 0 ? 0 : Entered(line))];
        if (wrong > 0) yield return arrows[^1];
        for (int i = 0; i < wrong; i++) yield return back;
        for (int line = 0; line < lines.Length; line++)
        {
            if (begun[line] == lines[line].Length) continue;
            yield return arrows[line];
            for (int i = begun[line]; i < lines[line].Length; i++) yield return keys[answer[First(line) + i]];
        }
    }
}
