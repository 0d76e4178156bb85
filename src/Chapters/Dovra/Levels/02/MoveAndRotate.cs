using System.Numerics;

/// <summary>A yard full of vans and turnstiles. The first van must reach the garage, which another van occupies at first.</summary>
sealed class MoveAndRotate(RoomPart part) : PuzzleGame<Numbers, (int Van, Side Side)>(part, yard)
{
    const double DriveSeconds = .6;

    static readonly TurnstileYard yard = new(vans: [4, 5, 2, 0, 3, 10, 1, TurnstileYard.Garage], turns: [0, 1, 2, 3, 1, 2]);

    ClickButton[] blockBtn;     // the vans
    SceneObject[] tieZhuang;    // the turnstiles
    GameBoard fields;

    protected override void Init()
    {
        fields = new(blockBtn[0], TurnstileYard.Columns, TurnstileYard.Rows);
        Solution =
        [
            (1, Side.Down), (0, Side.Right), (1, Side.Left), (5, Side.Left), (0, Side.Right), (6, Side.Down),
            (2, Side.Left), (4, Side.Left), (7, Side.Left), (7, Side.Up), (0, Side.Right), (0, Side.Right),
        ];
        foreach (var (i, van) in blockBtn.Index())
        {
            van.PullAlong(fields.CellSize, () => IsOpen, side => Rules.Moves(Now).Contains((i, side)), side => Act((i, side)), tap: () =>
            {
                if (Rules.Moves(Now).Where(move => move.Van == i).ToList() is [var only]) Act(only);
            });
        }
    }

    protected override Gesture GestureOf((int Van, Side Side) move) => blockBtn[move.Van].Pull(move.Side, fields.CellSize);

    protected override void Sound((int Van, Side Side) move) => PlayNewSound("van.drive");

    /// <summary>The last van starts in the garage, so its starting position is the garage's.</summary>
    Vector2 PlaceOf(int field) => field == TurnstileYard.Garage ? blockBtn[^1].Home : fields[field];

    protected override void Draw(Numbers state)
    {
        foreach (var (i, van) in blockBtn.Index())
        {
            van.StopTweens();
            van.Position = PlaceOf(state[i]);
        }
        foreach (var (i, turnstile) in tieZhuang.Index())
        {
            turnstile.StopTweens();
            turnstile.Rotation = 90 * yard.TurnOf(state, i);
        }
    }

    protected override void Show(Numbers before, (int Van, Side Side) move, Numbers after, Action end)
    {
        var push = yard.Try(before, move.Van, move.Side);
        if (push.Turnstile >= 0)
        {
            tieZhuang[push.Turnstile].TurnBy(90 * push.Turn, DriveSeconds);
            PlayNewSound("kdb_05_zhuan");
        }
        blockBtn[move.Van].MoveTo(PlaceOf(after[move.Van]), DriveSeconds).Then(() =>
        {
            PlayNewSound("kdb_05_hui");
            end();
        });
    }

    /// <summary>If a turnstile can't turn, the van drives as far as there is room and springs back. Whatever blocks the way trembles.</summary>
    protected override void Refuse((int Van, Side Side) move)
    {
        var push = yard.Try(Now, move.Van, move.Side);
        foreach (int other in push.InTheWay) blockBtn[other].Shake();
        if (push.Turnstile < 0)
        {
            base.Refuse(move);
            return;
        }
        var (reach, angle, seconds) = push.InTheWay.Length == 0 ? (.7f, 70, 1.1) : (.28f, 20, .6);
        var (van, turnstile, gate) = (blockBtn[move.Van], tieZhuang[push.Turnstile], Hold());
        var (place, turned, way) = (van.Position, turnstile.Rotation, reach * fields.CellSize * new Vector2(move.Side.Offset.X, move.Side.Offset.Y));
        PlayNewSound("kdb_05_zhuan");
        Tween.Start(this, seconds, () => t =>
        {
            float far = MathF.Sin(t * MathF.PI);
            van.Position = place + far * way;
            turnstile.Rotation = turned + push.Turn * angle * Math.Max(0, far - .2f) / .8f; // the arm moves once the van touches it
        }).Ease(Ease.Linear).Then(() =>
        {
            Draw(Now);
            gate.Dispose();
            PlayNewSound("kdb_05_hui");
        });
    }
}
