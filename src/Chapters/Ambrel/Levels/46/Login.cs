/// <summary>A face and a number say who wants to come in. The player can set either one first, and take back a digit with a key.</summary>
sealed class Login : Lock
{
    const int Empty = -1;
    const double BlinkSeconds = .2;

    readonly ClickButton[] keys;
    readonly ClickButton back, right;
    readonly SceneObject[] faces, shows;

    /// <param name="shows">The places of the digits. Each place has a group for every digit.</param>
    /// <param name="answer">The face, followed by the digits.</param>
    public Login(RoomPart part, ClickButton[] keys, ClickButton back, ClickButton left, ClickButton right,
        SceneObject[] faces, SceneObject[] shows, int[] answer, string clue)
        : base(part, [0, .. shows.Select(_ => Empty)], answer, clue)
    {
        (this.keys, this.back, this.right, this.faces, this.shows) = (keys, back, right, faces, shows);
        NeedSigns(shows, keys.Length);
        foreach (var (digit, key) in keys.Index()) Bind(key, () => Enter(digit));
        Bind(back, TakeBack);
        Bind(left, () => Turn(-1));
        Bind(right, () => Turn(1));
        Draw();

        void Bind(ClickButton button, Action act)
        {
            button.clickSnd = "none";
            button.onDown += () =>
            {
                if (IsSolved) return;
                Play("elelocks");
                act();
            };
        }
    }

    int Entered => Now.Skip(1).Count(digit => digit != Empty);

    void Enter(int digit)
    {
        if (Entered == shows.Length) return;
        Now[1 + Entered] = digit;
        Change();
        if (Entered < shows.Length || Now.AsSpan(1).SequenceEqual(Answer.AsSpan(1))) return; // with the right code, only the face may be missing
        Play("yek_MiMaCuoWu2");
        foreach (var show in shows) QVMaster.HideAndShow2DItem(show, BlinkSeconds);
    }

    void TakeBack()
    {
        if (Entered == 0) return;
        Now[Entered] = Empty;
        Draw();
    }

    void Turn(int way)
    {
        Now[0] = (Now[0] + way + faces.Length) % faces.Length;
        Change();
    }

    void Change()
    {
        Draw();
        Judge();
    }

    protected override bool HasFanfare => false;

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        int entered = Entered, same = answer.Skip(1).Zip(Now.Skip(1)).TakeWhile(pair => pair.First == pair.Second).Count();
        for (int i = (answer[0] - Now[0] + faces.Length) % faces.Length; i > 0; i--) yield return right;
        for (int i = entered; i > same; i--) yield return back;
        foreach (int digit in answer.Skip(1 + same)) yield return keys[digit];
    }

    protected override void Draw()
    {
        faces.Only(Now[0]);
        foreach (var (place, show) in shows.Index()) show.Children.Only(Now[1 + place]);
    }
}
