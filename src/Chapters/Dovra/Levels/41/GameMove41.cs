/// <summary>A small tiger walks among keys and boxes and pushes them. A key on the mark in front of a cage opens it.
/// The cub inside follows the tiger in a line with the others.</summary>
/// <remarks>Cells are numbered from the upper left, in rows of seven.
/// If the tiger runs into a closed cage or pushes something into one, the game starts over.</remarks>
/// <param name="marks">The cell in front of each cage where a key opens it.</param>
/// <param name="way">The solution: the direction of each step.</param>
sealed class GameMove41(RoomPart part, int start, int[] walls, int[] keys, int[] boxes, int[] cages, int[] marks, int[] way)
    : PuzzleGame<Numbers, int>(part, new GameMove41.Yard(start, walls, keys, boxes, cages, marks))
{
    const double StepSeconds = .3, FailSeconds = .35, HomeSeconds = .5;

    ClickButton[] butMoves;     // the arrows: up, right, down, left
    ClickButton tranPlayer;
    SceneObject[] tranKeys, tranBoxes;
    SceneObject[] aniShowS;     // the cubs
    Anim[] aniKeyS;             // the cage of each cub
    GameBoard cells;

    Yard yard => (Yard)Rules;

    protected override void Init()
    {
        (Pace, cells) = (.1, new(tranPlayer, Yard.Columns, Yard.Rows));
        Solution = way;
        foreach (var arrow in butMoves) arrow.clickSnd = "none";
        butMoves.WhenPressed(Act);
        tranPlayer.Lead(cells.CellSize, () => IsOpen, side => Act((int)side));
    }

    protected override Gesture GestureOf(int side) => butMoves[side];

    protected override void Sound(int side) { }     // Show plays the sound, because it knows what the tiger pushes

    protected override void Draw(Numbers state)
    {
        foreach (var piece in (SceneObject[])[tranPlayer, .. tranKeys, .. tranBoxes, .. aniShowS]) piece.StopTweens();
        Place(tranPlayer, state[0]);
        for (int i = 0; i < tranKeys.Length; i++) Place(tranKeys[i], state[1 + i]);
        for (int i = 0; i < tranBoxes.Length; i++) Place(tranBoxes[i], state[1 + keys.Length + i]);
        for (int i = 0; i < aniShowS.Length; i++)
        {
            Place(aniShowS[i], yard.CellOfCub(state, i));
            aniKeyS[i].Pose(yard.IsOpen(state, i) ? 1 : 0);
        }
        ShowArrows(state);
    }

    void ShowArrows(Numbers state)
    {
        var ways = IsOn ? yard.Moves(state).ToList() : [];
        for (int side = 0; side < butMoves.Length; side++) butMoves[side].Visible = ways.Contains(side);
    }

    protected override void Show(Numbers before, int side, Numbers after, Action end)
    {
        var (reached, fails) = yard.Step(before, side);
        bool opens = Enumerable.Range(0, cages.Length).Any(i => yard.IsOpen(reached, i) && !yard.IsOpen(before, i));
        bool pushesKey = Enumerable.Range(1, keys.Length).Any(IsPushed), pushesBox = Enumerable.Range(1 + keys.Length, boxes.Length).Any(IsPushed);
        if (pushesKey || pushesBox) PlayNewSound(opens ? "yek41_Key" : pushesKey ? "yek41_MoveKey" : "yek41_MoveBox");
        else PlayNewSound("Click");

        Glide(tranPlayer, before[0], reached[0]);
        for (int i = 0; i < tranKeys.Length; i++) Glide(tranKeys[i], before[1 + i], reached[1 + i]);
        for (int i = 0; i < tranBoxes.Length; i++) Glide(tranBoxes[i], before[1 + keys.Length + i], reached[1 + keys.Length + i]);
        for (int i = 0; i < cages.Length; i++)
        {
            Glide(aniShowS[i], yard.CellOfCub(before, i), yard.CellOfCub(reached, i));
            if (yard.IsOpen(reached, i) && !yard.IsOpen(before, i)) aniKeyS[i].Play(from: 0);
        }
        After(StepSeconds + Clock.Frame, () =>
        {
            if (fails || !yard.Moves(after).Any() && !yard.Solved(after))    // the tiger has hit a cage, or his line of cubs has trapped him
            {
                GoHome(reached, end);
                return;
            }
            for (int i = 0; i < cages.Length; i++)
                if (yard.Follows(after, i) && !yard.Follows(before, i))
                {
                    PlayNewSound("cub.joins");
                    aniShowS[i].Hop(0);
                }
                else if (yard.Solved(after)) aniShowS[i].Hop(1 + i);
            if (yard.Solved(after)) tranPlayer.Hop(0);
            ShowArrows(after);
            end();
        });

        bool IsPushed(int piece) => reached[piece] != before[piece];
    }

    /// <summary>Shakes whatever went wrong. Then everything moves back to its start, so that the player sees the game start over.</summary>
    void GoHome(Numbers from, Action end)
    {
        foreach (var arrow in butMoves) arrow.Visible = false;
        PlayNewSound("yek41_GameDeal");
        tranPlayer.Shake();
        for (int i = 0; i < cages.Length; i++)
        {
            if (yard.Follows(from, i) || yard.IsHit(from, i)) aniShowS[i].Shake();
            if (yard.IsHit(from, i)) aniKeyS[i].Shake();
        }
        After(FailSeconds, () =>
        {
            var home = yard.Start;
            Glide(tranPlayer, from[0], home[0], HomeSeconds);
            for (int i = 0; i < keys.Length; i++) Glide(tranKeys[i], from[1 + i], home[1 + i], HomeSeconds);
            for (int i = 0; i < boxes.Length; i++) Glide(tranBoxes[i], from[1 + keys.Length + i], home[1 + keys.Length + i], HomeSeconds);
            for (int i = 0; i < cages.Length; i++)
            {
                Glide(aniShowS[i], yard.CellOfCub(from, i), cages[i], HomeSeconds);
                if (yard.IsOpen(from, i)) aniKeyS[i].Play(speed: -1);
            }
            After(HomeSeconds + Clock.Frame, () =>
            {
                ResetAll(true);     // also drops presses that were meant for the old board
                end();
            });
        });
    }

    void Place(SceneObject piece, int cell) => piece.Position = cells[cell];

    void Glide(SceneObject piece, int from, int to, double seconds = StepSeconds)
    {
        if (from != to) piece.MoveTo(cells[to], seconds);
    }

    /// <summary>A state holds the cells of the tiger, the keys and the boxes, then 1 for each open cage.
    /// After that come the cubs in the order of the line, then their cells.</summary>
    public sealed class Yard(int start, int[] walls, int[] keys, int[] boxes, int[] cages, int[] marks) : Rules<Numbers, int>
    {
        public const int Columns = 7, Rows = 5;
        const int None = -1;

        readonly int open = 1 + keys.Length + boxes.Length, line = 1 + keys.Length + boxes.Length + cages.Length;

        public override Numbers Start { get; } =
            new([start, .. keys, .. boxes, .. cages.Select(_ => 0), .. cages.Select(_ => None), .. cages.Select(_ => None)]);

        public bool IsOpen(Numbers state, int cage) => state[open + cage] == 1;
        public bool Follows(Numbers state, int cub) => PlaceInLine(state, cub) >= 0;
        public int CellOfCub(Numbers state, int cub) => PlaceInLine(state, cub) is >= 0 and var place ? state[line + cages.Length + place] : cages[cub];
        /// <summary>True if the tiger, a key or a box has run into the cage.</summary>
        public bool IsHit(Numbers state, int cage) => !Follows(state, cage) && state.Take(open).Contains(cages[cage]);

        public override bool Solved(Numbers state) => state[line + cages.Length - 1] != None;

        /// <summary>Includes steps into closed cages, because the player may try them.</summary>
        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, 4).Where(side => CanGo(state, side));

        public override Numbers Apply(Numbers state, int side) => Step(state, side) is (var reached, false) ? reached : Start;

        /// <summary>Keys are interchangeable, and so are boxes.</summary>
        public override Numbers Alike(Numbers state)
        {
            var keysAt = state.Skip(1).Take(keys.Length).Order();
            var boxesAt = state.Skip(1 + keys.Length).Take(boxes.Length).Order();
            return new([state[0], .. keysAt, .. boxesAt, .. state.Skip(open)]);
        }

        bool CanGo(Numbers state, int side)
        {
            int to = Next(state[0], side);
            if (to < 0 || walls.Contains(to) || IsInLine(state, to)) return false;
            if (CageAt(state, to) is >= 0 and var cage) return !IsOpen(state, cage);
            if (PieceOn(state, to) < 0) return true;
            int behind = Next(to, side);
            return behind >= 0 && !walls.Contains(behind) && PieceOn(state, behind) < 0 && !IsInLine(state, behind);
        }

        /// <summary>The state after a step, and whether the step hit a cage.</summary>
        public (Numbers Reached, bool Fails) Step(Numbers state, int side)
        {
            int from = state[0], to = Next(from, side), piece = PieceOn(state, to);
            bool fails = CageAt(state, to) >= 0;
            int[] now = [.. state];
            now[0] = to;
            if (piece > 0)
            {
                now[piece] = Next(to, side);
                fails |= CageAt(state, now[piece]) >= 0;
                if (piece <= keys.Length && Array.IndexOf(marks, now[piece]) is >= 0 and var opened) now[open + opened] = 1;
            }

            int count = Enumerable.Range(0, cages.Length).Count(place => state[line + place] != None), cells = line + cages.Length;
            for (int place = count - 1; place >= 0; place--) now[cells + place] = place == 0 ? from : now[cells + place - 1];
            if (!fails) Collect(now, count, cells);
            return (new(now), fails);
        }

        // The last animal in the line picks up the next cub. The last of three cubs also joins from beside the tiger himself.
        void Collect(int[] now, int count, int cells)
        {
            int end = count == 0 ? now[0] : now[cells + count - 1];
            for (int cub = 0; cub < cages.Length; cub++)
            {
                bool isWaiting = now[open + cub] != 0 && !now.AsSpan(line, cages.Length).Contains(cub);
                bool isReached = AreNeighbours(end, cages[cub]) || count == 2 && AreNeighbours(now[0], cages[cub]);
                if (!isWaiting || !isReached) continue;
                (now[line + count], now[cells + count]) = (cub, cages[cub]);
                return;
            }
        }

        /// <summary>The closed or occupied cage on this cell. A cage whose cub has left is free ground.</summary>
        int CageAt(Numbers state, int cell) => Array.IndexOf(cages, cell) is >= 0 and var cage && !Follows(state, cage) ? cage : None;

        int PlaceInLine(Numbers state, int cub)
        {
            for (int place = 0; place < cages.Length; place++) if (state[line + place] == cub) return place;
            return None;
        }

        bool IsInLine(Numbers state, int cell)
        {
            for (int place = 0; place < cages.Length; place++) if (state[line + cages.Length + place] == cell) return true;
            return false;
        }

        /// <summary>The key or box on this cell, as its index in the state.</summary>
        int PieceOn(Numbers state, int cell)
        {
            for (int piece = 1; piece < open; piece++) if (state[piece] == cell) return piece;
            return None;
        }

        static bool AreNeighbours(int one, int other) => Math.Abs(one % Columns - other % Columns) + Math.Abs(one / Columns - other / Columns) == 1;

        static int Next(int cell, int side)
        {
            var (right, down) = ((Side)side).Offset;
            int x = cell % Columns + right, y = cell / Columns + down;
            return x is >= 0 and < Columns && y is >= 0 and < Rows ? x + y * Columns : None;
        }
    }
}
