using System.Numerics;

/// <summary>White teeth against brown ones. A tooth can grow a new one on the next field, or jump diagonally or over one field.
/// Brown teeth next to the new place turn white. Then the brown side moves.</summary>
sealed class ToothMoveGame_54(RoomPart part) : PuzzleGame<ToothBoard, (int From, int To)>(part, new ToothRules())
{
    const double FlySeconds = .35, TurnSeconds = .25, NewGameAfter = 1.2;
    const float HalfField = 56;
    const int None = -1;

    // The fields from the lower left, row by row. Each has a white tooth, a brown one, and a light that shows where the chosen tooth can go.
    ClickButton[] clickBtn; SceneObject[] white, brown, playLiang;
    SceneObject[] grows;                // the plus on this light: a new tooth grows here, and the old one stays
    SceneObject[] mCount, yCount;       // the numbers of white and brown teeth: tens and ones

    Choice chosen;

    ToothRules Teeth => (ToothRules)Rules;

    protected override void Init()
    {
        HasOpponent = true;
        Pace = .5;
        chosen = new(Part.Panel, Light);
        Solution = [(2, 3), (3, 8), (2, 7), (1, 6), (3, 4), (3, 13), (14, 9), (12, 17)];
        foreach (var (field, button) in clickBtn.Index())
        {
            button.clickSnd = "none";
            button.onDown += () => Touch(field);
        }
    }

    /// <summary>The first tap chooses a tooth, and the second one its field. The player can also drag it there.</summary>
    void Touch(int field)
    {
        if (!IsOpen) return;
        if (CanGo(field))
        {
            Act((chosen.Piece, field));
            return;
        }
        if (Now[field] == ToothBoard.Brown) brown[field].Shake();
        if (Now[field] != ToothBoard.White) return;
        bool isSecond = chosen.Piece == field;
        chosen.Set(field);
        PlayNewSound("Click");
        clickBtn[field].WhenLetGo(() =>
        {
            if (!IsOpen || chosen.Piece != field) return;
            int over = Array.FindIndex(clickBtn, other => Vector2.Distance(other.Position, clickBtn[field].FingerPlace) < HalfField);
            if (CanGo(over)) Act((field, over));
            else if (isSecond && over == field) chosen.Clear();
        });
    }

    bool CanGo(int field) => chosen.Piece != None && Rules.Moves(Now).Contains((chosen.Piece, field));

    /// <summary>The chosen tooth grows a little. Lights show where it can go.</summary>
    void Light(int tooth)
    {
        for (int i = 0; i < playLiang.Length; i++)
        {
            playLiang[i].Visible = CanGo(i);
            grows[i].Visible = tooth != None && ToothRules.Grows(tooth, i);
        }
        for (int i = 0; i < white.Length; i++) white[i].Scale = new(i == tooth ? 1.14f : 1);
    }

    protected override Gesture GestureOf((int From, int To) move) => new(clickBtn[move.From], [clickBtn[move.To].Middle]);

    protected override void Sound((int From, int To) move) { } // the sound plays when the tooth lands

    protected override void Draw(ToothBoard board)
    {
        chosen.Clear();
        for (int i = 0; i < clickBtn.Length; i++)
        {
            Lay(white[i], board[i] == ToothBoard.White);
            Lay(brown[i], board[i] == ToothBoard.Brown);
        }
        Count(board);
    }

    static void Lay(SceneObject tooth, bool isThere)
    {
        tooth.StopTweens();
        (tooth.Visible, tooth.Position, tooth.Scale) = (isThere, tooth.Home, Vector2.One);
        tooth.Raise(false);
    }

    void Count(ToothBoard board)
    {
        Write(mCount, board.Count(ToothBoard.White));
        Write(yCount, board.Count(ToothBoard.Brown));

        static void Write(SceneObject[] places, int number)
        {
            foreach (var (place, digit) in places.Zip([number / 10, number % 10]))
                for (int i = 0; i < place.Children.Count; i++) place.Children[i].Visible = i == digit;
        }
    }

    protected override void Show(ToothBoard before, (int From, int To) move, ToothBoard after, Action end)
    {
        chosen.Clear();
        var (landed, reply) = Teeth.Turn(before, move);
        Fly(before, ToothBoard.White, move, landed, () =>
        {
            if (after.Outcome != Outcome.Lost) ShowsAnswer(); // after a lost game, the player has yet to see the new board
            if (reply is { } answer) Fly(landed, ToothBoard.Brown, answer, after, End);
            else End();
        });

        void End()
        {
            if (after.Outcome != Outcome.Lost)
            {
                end();
                return;
            }
            PlayNewSound("ui.fail");
            foreach (var tooth in brown.Where(tooth => tooth.Visible)) tooth.Hop(0);
            After(NewGameAfter, () =>
            {
                ResetAll(false);
                end();
            });
        }
    }

    /// <summary>Moves one tooth to its new field, then turns its neighbours there.</summary>
    void Fly(ToothBoard before, int side, (int From, int To) move, ToothBoard after, Action end)
    {
        var teeth = side == ToothBoard.White ? white : brown;
        if (after[move.From] != side) teeth[move.From].Visible = false; // the tooth jumps; otherwise it stays, and a new one grows
        var tooth = teeth[move.To];
        (tooth.Visible, tooth.Position) = (true, teeth[move.From].Home);
        tooth.Raise();
        tooth.MoveTo(tooth.Home, FlySeconds).Then(() =>
        {
            PlayNewSound("kdb_54_qipao");
            Draw(after);
            for (int i = 0; i < clickBtn.Length; i++)
            {
                if (before[i] != 1 - side || after[i] != side) continue;
                teeth[i].Scale = new(.3f);
                teeth[i].ScaleTo(Vector2.One, TurnSeconds);
            }
            After(TurnSeconds, end);
        });
    }
}
