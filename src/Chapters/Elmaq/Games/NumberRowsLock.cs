/// <summary>Long numbers, one below the other, typed with the same keys. A tap on a row moves the cursor there. A wrong row is emptied.
/// A right row stays, even if the player leaves to look something up.</summary>
sealed class NumberRowsLock : Lock
{
    const int None = -1;
    const double FlashSeconds = .2;

    readonly ClickButton[] keys, rows;
    readonly ClickButton back;
    readonly ClickButton? confirm;
    readonly SceneObject[] shows, right;
    readonly SceneObject cursor;
    readonly Anim wrong;
    readonly int length;
    int row;

    /// <param name="shows">The places of all digits, row by row. The groups in each are the digits.</param>
    /// <param name="confirm">Makes the lock check all rows. Without this button, the lock checks each row as soon as it is full.</param>
    /// <param name="wrong">Plays after a wrong row.</param>
    /// <param name="right">For each row, the sign that it is right. Only for locks without a confirm button.</param>
    public NumberRowsLock(RoomPart part, ClickButton[] keys, SceneObject[] lights, ClickButton[] rows, SceneObject[] shows, SceneObject cursor,
        ClickButton back, ClickButton? confirm, Anim wrong, int[][] answers, string clue, SceneObject[]? right = null)
        : base(part, [.. answers.SelectMany(answer => answer).Select(_ => None)], [.. answers.SelectMany(answer => answer)], clue)
    {
        (this.keys, this.rows, this.back, this.confirm) = (keys, rows, back, confirm);
        (this.shows, this.cursor, this.wrong, this.right, length) = (shows, cursor, wrong, right ?? [], answers[0].Length);
        foreach (var button in (ClickButton[])[.. keys, .. rows, back, .. confirm == null ? (ClickButton[])[] : [confirm]]) button.clickSnd = "none";
        keys.WhenPressed(digit =>
        {
            if (IsSolved || Typed(row) == length) return;
            QVMaster.showAndHide2DItem(lights[digit], FlashSeconds);
            Type(digit);
        });
        rows.WhenPressed(chosen =>
        {
            if (IsSolved) return;
            Play("ui.tick");
            Select(chosen);
        });
        back.onDown += () =>
        {
            if (IsSolved || Typed(row) == 0) return;
            Play("yek-jisuanqi");
            Now[row * length + Typed(row) - 1] = None;
            Draw();
        };
        confirm?.onDown += () =>
        {
            if (!IsSolved && Now.Any(digit => digit != None)) Check();
        };
    }

    protected override bool HasFanfare => false;

    Range PlacesOf(int row) => (row * length)..((row + 1) * length);

    int Typed(int row) => Now[PlacesOf(row)].Count(digit => digit != None);

    /// <summary>Without a confirm button, an incomplete row isn't wrong yet.</summary>
    bool IsRowWrong(int row) => !IsRowRight(row) && (confirm != null || Typed(row) == length);

    bool IsRowRight(int row) => Now[PlacesOf(row)].SequenceEqual(Answer[PlacesOf(row)]);

    void Type(int digit)
    {
        Play("yek-jisuanqi");
        Now[row * length + Typed(row)] = digit;
        if (confirm == null && Typed(row) == length)
        {
            if (IsRowWrong(row))
            {
                Draw();
                Check();
                return;
            }
            Play("key.right");
        }
        int next = Typed(row) < length ? row : Enumerable.Range(0, rows.Length).FirstOrDefault(other => Typed(other) < length, None);
        Select(next == None ? row : next);
        if (next == None) Check();
    }

    void Select(int chosen)
    {
        row = chosen;
        Draw();
    }

    void Check()
    {
        if (Enumerable.Range(0, rows.Length).All(IsRowRight))
        {
            Judge();
            return;
        }
        Play("yek_MiMaCuoWu2");
        Turn(end =>
        {
            wrong.Play(from: 0);
            Clock.instance.When(Life, () => !wrong.IsPlaying, () =>
            {
                wrong.Pose(0);
                foreach (int empty in Enumerable.Range(0, rows.Length).Where(IsRowWrong).Reverse())
                {
                    Now.AsSpan(PlacesOf(empty)).Fill(None);
                    row = empty;
                }
                end();
            });
        });
    }

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        int at = row;
        // Start with the fullest row. A wrong one must be corrected before the last row is full, because that makes the lock check them all.
        foreach (int next in Enumerable.Range(0, rows.Length).OrderByDescending(Typed).ToArray())
        {
            int[] now = Now[PlacesOf(next)], right = answer[PlacesOf(next)];
            int typed = Typed(next), good = now.Zip(right).TakeWhile(pair => pair.First == pair.Second).Count();
            if (good == length) continue;
            if (at != next) yield return rows[next];
            for (int i = good; i < typed; i++) yield return back;
            for (int i = good; i < length; i++) yield return keys[right[i]];
            at = Enumerable.Range(0, rows.Length).FirstOrDefault(other => Typed(other) < length, next);
        }
        if (confirm != null) yield return confirm;
    }

    protected override void Draw()
    {
        foreach (var (place, show) in shows.Index()) show.Children.Only(Now[place]);
        for (int i = 0; i < right.Length; i++) right[i].Visible = IsRowRight(i);
        cursor.Visible = !IsSolved && Typed(row) < length;
        if (cursor.Visible) cursor.Position = shows[row * length + Typed(row)].Home;
    }
}
