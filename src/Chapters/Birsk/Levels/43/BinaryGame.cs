using System.Numerics;

/// <summary>Two rows of lamps, each worth twice as much as the one before it. The player leads a light along a row and switches the lamp where it stops.
/// A counter next to the row adds up the lamps that burn.</summary>
/// <param name="goal">The numbers that the counters must show. If a counter goes higher, that row goes out and the desk loses its power.</param>
sealed class BinaryGame(RoomPart part, int[] goal) : PuzzleGame<Numbers, BinaryGame.Press>(part, new Desk(goal))
{
    public enum Press { OtherRow, Back, Forth, Lamp, Power }

    const int Row = 0;          // in a state, the current row
    const int Lights = 1;       // in a state, the position of the light in the first row
    const int Lamps = 3;        // in a state, the lamps that burn in the first row
    const int Power = 5;        // in a state, whether there is power
    const double StepSeconds = .12, SlideSeconds = .3, TripSeconds = .9;

    static readonly int[] lampsOf = [5, 6], mostOf = [23, 58];

    ClickButton btn_Block, btn_MoveUp, btn_MoveDown, btn_Confirm, btn_SwitchBlock;
    ClickButton[][] lamps; SceneObject[][] burning, links; SceneObject[] tens, ones, blueAndYellowLight; SceneObject greenFlash, redFlash; Anim anim0_RedFlash;

    sealed class Desk(int[] goal) : Rules<Numbers, Press>
    {
        public override Numbers Start { get; } = new(0, 0, 0, 0, 0, 1);

        public override IEnumerable<Press> Moves(Numbers now)
        {
            int row = now[Row], light = now[Lights + row];
            yield return Press.OtherRow;
            if (now[Power] == 0) yield return Press.Power;
            else
            {
                yield return Press.Lamp;
                if (light > 0) yield return Press.Back;
                if (light < lampsOf[row] - 1) yield return Press.Forth;
            }
        }

        public override Numbers Apply(Numbers now, Press press)
        {
            int row = now[Row], light = now[Lights + row], burns = now[Lamps + row] ^ 1 << light;
            return press switch
            {
                Press.OtherRow => now.With((Row, 1 - row)),
                Press.Back => now.With((Lights + row, light - 1)),
                Press.Forth => now.With((Lights + row, light + 1)),
                Press.Power => now.With((Power, 1)),
                _ when burns > mostOf[row] => now.With((Lamps + row, 0), (Lights + row, 0), (Power, 0)),
                _ => now.With((Lamps + row, burns)),
            };
        }

        public override bool Solved(Numbers now) => now[Lamps] == goal[0] && now[Lamps + 1] == goal[1];

        /// <summary>Each light has gone to the last lamp of its row.</summary>
        public override IEnumerable<Numbers> Goals => [new(1, lampsOf[0] - 1, lampsOf[1] - 1, goal[0], goal[1], 1)];
    }

    protected override void Init()
    {
        foreach (var press in Enum.GetValues<Press>()) ButtonOf(press).onDown += () => Act(press);
        for (int row = 0; row < lamps.Length; row++)
        {
            int its = row;
            lamps[row].WhenPressed(lamp => LeadTo(its, lamp));
        }
    }

    ClickButton ButtonOf(Press press) => press switch
    {
        Press.OtherRow => btn_Block,
        Press.Back => btn_MoveUp,
        Press.Forth => btn_MoveDown,
        Press.Lamp => btn_Confirm,
        _ => btn_SwitchBlock,
    };

    protected override Gesture GestureOf(Press press) => ButtonOf(press);

    /// <summary>After a press on a lamp, the light goes there.</summary>
    void LeadTo(int row, int lamp)
    {
        if (!IsOpen) return;
        int far = lamp - Now[Lights + row];
        if (Now[Row] != row) Act(Press.OtherRow);
        for (int i = 0; i < Math.Abs(far); i++) Act(far < 0 ? Press.Back : Press.Forth);
    }

    protected override void Draw(Numbers now)
    {
        bool isOn = now[Power] == 1;
        (greenFlash.Visible, redFlash.Visible) = (isOn, !isOn);
        btn_Block.Position = btn_Block.Home + BlockAt(now[Row]);
        btn_SwitchBlock.Position = btn_SwitchBlock.Home + SwitchAt(now[Power]);
        for (int row = 0; row < lamps.Length; row++)
        {
            Count(row, now[Lamps + row]);
            blueAndYellowLight[row].Visible = isOn && now[Row] == row;
            links[row].Only(isOn && now[Row] == row ? now[Lights + row] : -1);
            for (int lamp = 0; lamp < lampsOf[row]; lamp++) burning[row][lamp].Visible = (now[Lamps + row] >> lamp & 1) == 1;
        }
    }

    static Vector2 BlockAt(int row) => new(0, row * 180);
    static Vector2 SwitchAt(int power) => new(0, power * 64);

    void Count(int row, int sum)
    {
        tens[row].Children.Only(sum / 10);
        ones[row].Children.Only(sum % 10);
    }

    protected override void Sound(Press press) => PlayNewSound(press switch
    {
        Press.Lamp => "pvr_shuzibianhua",
        Press.Back or Press.Forth => "pvr_xiantiaojiaohuan",
        _ => "pvr_abji",
    });

    protected override void Show(Numbers before, Press press, Numbers after, Action end)
    {
        if (press == Press.Lamp && after[Power] == 0) Trip(before, after, Arrive);
        else if (press == Press.OtherRow) btn_Block.MoveTo(btn_Block.Home + BlockAt(after[Row]), SlideSeconds).Then(Arrive);
        else if (press == Press.Power) btn_SwitchBlock.MoveTo(btn_SwitchBlock.Home + SwitchAt(1), SlideSeconds).Then(Arrive);
        else
        {
            Draw(after);
            After(StepSeconds, end);
        }

        void Arrive()
        {
            Draw(after);
            end();
        }
    }

    /// <summary>The counter still shows the number that was too high. Then the row goes out.</summary>
    void Trip(Numbers before, Numbers after, Action end)
    {
        int row = before[Row];
        Count(row, before[Lamps + row] + (1 << before[Lights + row]));
        (greenFlash.Visible, redFlash.Visible) = (false, true);
        anim0_RedFlash.Flash();
        PlayNewSound("desk.sighs");
        btn_SwitchBlock.MoveTo(btn_SwitchBlock.Home + SwitchAt(after[Power]), TripSeconds).Then(end);
    }

    /// <summary>Without power, the player must press the large switch first.</summary>
    protected override void Refuse(Press press)
    {
        PlayNewSound("ui.no");
        (Now[Power] == 0 ? btn_SwitchBlock : ButtonOf(press)).Shake();
    }
}
