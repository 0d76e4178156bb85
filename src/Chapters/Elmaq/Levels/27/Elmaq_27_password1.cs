/// <summary>The screen of a petrol pump: how many gallons, and at what price. After a confirmation the player sees the sum go off the card.
/// A wrong sum is paid back.</summary>
sealed class Elmaq_27_password1 : Lock
{
    const int None = -1, Gallons = 0, Price = 1;
    const int OnCard = 25000;           // in cents, like all sums here
    const int Steps = 15;
    const double StepSeconds = .15, LookSeconds = 1;
    const string KeySound = "kdb_27_passwordclick";

    static readonly Range[] fields = [0..2, 2..5];

    readonly ClickButton[] keys, rows;
    readonly ClickButton back, confirm;
    readonly SceneObject[] shows, balancePlaces;
    readonly SceneObject cursor, minus;
    int row, balance = OnCard;
    bool isChosen, isPaid;              // isChosen: the player tapped the row; isPaid: the sum has gone off the card

    /// <param name="shows">The places of all digits in both rows. The groups in each are the digits.</param>
    /// <param name="cursor">The mark under the next place.</param>
    /// <param name="balancePlaces">The places of the card's balance, from the right.</param>
    /// <param name="isOn">Tells whether the screen is on.</param>
    public Elmaq_27_password1(RoomPart part, ClickButton[] keys, ClickButton[] rows, ClickButton back, ClickButton confirm,
        SceneObject[] shows, SceneObject cursor, SceneObject[] balancePlaces, SceneObject minus, int[] answer, string clue, Func<bool> isOn)
        : base(part, [.. answer.Select(_ => None)], answer, clue)
    {
        (this.keys, this.rows, this.back, this.confirm) = (keys, rows, back, confirm);
        (this.shows, this.cursor, this.balancePlaces, this.minus) = (shows, cursor, balancePlaces, minus);
        keys.WhenPressed(digit => If(() => Type(digit)));
        rows.WhenPressed(chosen => If(() => Choose(chosen)));
        foreach (var line in rows) line.clickSnd = KeySound;
        back.onDown += () => If(TakeBack);
        confirm.onDown += () => If(Pay);
        Draw();

        void If(Action act)
        {
            if (!isOn() || IsSolved) return;
            if (isPaid) Clear();
            act();
            Draw();
        }
    }

    protected override bool HasFanfare => false;
    protected override bool IsRight => isPaid && base.IsRight;

    int Typed(int some) => Now[fields[some]].Count(digit => digit != None);
    bool IsFull(int some) => !Now[fields[some]].Contains(None);
    int Next => fields[row].Start.Value + Typed(row);

    void Type(int digit)
    {
        if (IsFull(row) && row == Gallons && !isChosen) row = Price;
        if (IsFull(row) || row == Gallons && Typed(row) == 0 && digit == 0) return;
        Now[Next] = digit;
        isChosen = false;
    }

    /// <summary>Clears an incomplete row when the player chooses the other one.</summary>
    void Choose(int chosen)
    {
        if (chosen != row && !IsFull(row)) Now.AsSpan(fields[row]).Fill(None);
        (row, isChosen) = (chosen, true);
    }

    void TakeBack()
    {
        if (Typed(row) > 0) Now[Next - 1] = None;
    }

    void Pay()
    {
        if (Now.Contains(None)) return;
        Play(KeySound);
        int cost = Now[fields[Gallons]].Aggregate(Append) * Now[fields[Price]].Aggregate(Append);
        if (cost == 0)
        {
            Clear();
            return;
        }
        Play("kdb_27_zongjiazhengquekoufei");
        isPaid = true;
        Turn(end => Routine.Start(Life, async routine =>
        {
            for (int step = 1; step <= Steps; step++)
            {
                balance = OnCard - cost * step / Steps;
                Draw();
                await routine.Seconds(StepSeconds);
            }
            await routine.Seconds(LookSeconds);
            end();
            if (IsSolved || WaitsForClue) return;
            Play("kdb_27_zongjiachongzhi");
            Clear();
            Draw();
        }));
    }

    static int Append(int number, int digit) => number * 10 + digit;

    void Clear()
    {
        Now.AsSpan().Fill(None);
        (row, balance, isChosen, isPaid) = (Gallons, OnCard, false, false);
    }

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        foreach (int some in new[] { Gallons, Price })
        {
            if (Now[fields[some]].SequenceEqual(answer[fields[some]])) continue;
            if (row != some || !isChosen) yield return rows[some];
            while (Typed(some) > 0) yield return back;
            foreach (int digit in answer[fields[some]]) yield return keys[digit];
        }
        yield return confirm;
    }

    protected override void Draw()
    {
        foreach (var (place, show) in shows.Index()) show.Children.Only(Now[place]);
        int cents = Math.Abs(balance);
        foreach (var (place, show) in balancePlaces.Index())
        {
            int rest = cents / (int)Math.Pow(10, place);
            bool isLeadingZero = rest == 0 && place > 2;
            show.Children.Only(isLeadingZero ? None : rest % 10);
        }
        minus.Visible = balance < 0;
        int next = IsFull(row) && row == Gallons && !isChosen ? fields[Price].Start.Value + Typed(Price) : Next;
        cursor.Visible = !IsSolved && next < Now.Length && Now[next] == None;
        if (cursor.Visible) cursor.Position = shows[next].Position;
    }
}
