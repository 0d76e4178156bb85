using System.Numerics;

/// <summary>The player cooks sugar in a glass mould. A tap chooses sugar, water or crystal. The next tap takes it to the shaker, the flame or the mould.
/// Three pours make a layer, and four layers make the key. A wrong layer turns cloudy and empties the mould.</summary>
/// <param name="checkGameWinIndex">The ingredients, three for each layer: 0 sugar, 1 water, 2 crystal.</param>
/// <param name="checkGameWinValue">The treatment of each ingredient: 0 none, 1 shaken, 2 heated.</param>
sealed class Dovra_25_TestStandGame : PuzzleGame<Dovra_25_TestStandGame.Bench, int>
{
    const int Kinds = 3, Treatments = 3, Pours = 3, Layers = 4, None = -1;
    const int Crystal = 2;                          // it can't be treated
    const int Mould = 0;                            // the stations: mould, shaker, flame
    const double animTime = .4, TreatSeconds = 1.2, TiltSeconds = .25;
    const float Tilt = -62;                        // to the left, towards the spout of the jug

    ClickButton[] btns;             // the ingredients
    ClickButton[] targetBtns;       // the stations, drawn where an ingredient arrives
    ClickButton TipsBtn;            // the rule card
    SceneObject[] lightObjs;        // marks the chosen ingredient
    SceneObject[] bottleColor;      // the contents of the mould, pour by pour
    SceneObject[] due;              // marks the current row of the card
    SceneObject[][] states;         // sugar and water after each treatment
    SceneObject[][] glasses;        // the ingredients in the current layer
    Anim[] anims_UseItem; Anim anim_InfusionBottle, bubble, anim_failure;

    public Dovra_25_TestStandGame(RoomPart part, int[] checkGameWinIndex, int[] checkGameWinValue)
        : base(part, new Recipe([.. checkGameWinIndex.Zip(checkGameWinValue, Code)]))
    {
        Solution = [.. checkGameWinIndex.Zip(checkGameWinValue, MovesFor).SelectMany(moves => moves)];
        Pace = .1;

        static int[] MovesFor(int thing, int treated) =>
            treated == 0 ? [thing, Kinds + Mould] : [thing, Kinds + treated, thing, Kinds + Mould];
    }

    protected override double SolveSeconds => Moves.Count * 1.5;

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (TipsBtn, "Dovra_25_GameInfo2");
        btns.WhenPressed(Act);
        targetBtns.WhenPressed(Bring);
        btns.WhenPulledTo(targetBtns, Bring);
        Part.Panel.Left += () =>
        {
            if (IsOpen) Look(Now = Now with { Chosen = None });
        };
    }

    void Bring(int station) => Act(Kinds + station);

    public override bool IsForgetful => true;

    protected override Gesture GestureOf(int move) => move < Kinds ? btns[move] : targetBtns[move - Kinds];

    protected override void Draw(Bench state)
    {
        foreach (var (i, thing) in btns.Index())
        {
            thing.StopTweens();
            (thing.Position, thing.Rotation) = (thing.Home, 0);
            thing.Raise(false);
        }
        Look(state);
    }

    protected override void Look(Bench state)
    {
        lightObjs.Only(state.Chosen);
        for (int thing = 0; thing < Crystal; thing++) states[thing].Only(state.Treated[thing] - 1);
        for (int pour = 0; pour < bottleColor.Length; pour++) bottleColor[pour].Visible = pour < state.Layers * Pours + state.Poured.Count;
        for (int pour = 0; pour < Pours; pour++) glasses[pour].Only(pour < state.Poured.Count ? state.Poured[pour] : None);
        due.Only(IsOn ? state.Layers : None);
    }

    protected override void Show(Bench before, int move, Bench after, Action end)
    {
        if (move < Kinds)
        {
            Draw(after);
            end();
            return;
        }
        int thing = before.Chosen, station = move - Kinds;
        lightObjs.Only(None);
        btns[thing].Raise();
        Routine.Start(this, async routine =>
        {
            btns[thing].MoveTo(targetBtns[station].Position, animTime);
            await routine.Seconds(animTime);
            if (station == Mould) await Pour(routine, before, thing);
            else await Treat(routine, after, station);
            btns[thing].MoveTo(btns[thing].Home, animTime);
            await routine.Seconds(animTime);
            if (station == Mould && before.Poured.Count == Pours - 1) await EndLayer(routine, after);
            Draw(after);
            end();
        });
    }

    async Task Treat(Routine routine, Bench after, int station)
    {
        var clip = station == 1 ? anim_InfusionBottle : bubble;
        PlayNewSound(station == 1 ? "sugar.shake" : "pvr_shaokaishui");
        clip.Flash();
        await routine.Seconds(TreatSeconds);
        Look(after);
    }

    async Task Pour(Routine routine, Bench before, int thing)
    {
        btns[thing].TurnTo(Tilt, TiltSeconds);
        await routine.Seconds(TiltSeconds);
        PlayNewSound(thing == 1 ? "water.pour" : "sugar.pour");
        anims_UseItem[thing].Flash();
        await routine.Seconds(anims_UseItem[thing].Seconds);
        // The third pour appears in the mould before the layer is judged.
        var slice = bottleColor[before.Layers * Pours + before.Poured.Count];
        (slice.Visible, slice.Alpha) = (true, 0);
        slice.FadeTo(1, animTime);
        glasses[before.Poured.Count].Only(Code(thing, before.Treated[thing]));
        if (thing < Crystal) states[thing].Only(None);
        btns[thing].TurnTo(0, TiltSeconds);
        await routine.Seconds(TiltSeconds);
    }

    async Task EndLayer(Routine routine, Bench after)
    {
        if (after.Layers > 0) PlayNewSound("ui.right");
        else
        {
            PlayNewSound("pvr_shiyanshibai");
            anim_failure.Flash();
            await routine.Seconds(anim_failure.Seconds / 2);
            Look(after);
        }
        await routine.Seconds(animTime);
    }

    protected override void Sound(int move) => PlayNewSound("Click");

    static int Code(int thing, int treated) => thing * Treatments + treated;

    /// <summary>The state of the game.</summary>
    /// <param name="Chosen">The chosen ingredient, or -1.</param>
    /// <param name="Treated">The treatment of each ingredient.</param>
    /// <param name="Layers">The number of finished layers.</param>
    /// <param name="Poured">The ingredients in the current layer.</param>
    public sealed record Bench(int Chosen, Numbers Treated, int Layers, Numbers Poured);

    sealed class Recipe(int[] pours) : Rules<Bench, int>
    {
        static readonly Numbers plain = new(0, 0, 0), nothing = new();

        public override Bench Start { get; } = new(None, plain, 0, nothing);

        public override IEnumerable<int> Moves(Bench state) => Enumerable.Range(0, state.Chosen switch { None => Kinds, Crystal => Kinds + 1, _ => 2 * Kinds });

        public override Bench Apply(Bench state, int move)
        {
            if (move < Kinds) return state with { Chosen = state.Chosen == move ? None : move };
            int thing = state.Chosen, station = move - Kinds;
            if (station != Mould) return state with { Chosen = None, Treated = state.Treated.With((thing, station)) };
            var poured = new Numbers([.. state.Poured, Code(thing, state.Treated[thing])]);
            if (poured.Count < Pours) return state with { Chosen = None, Treated = state.Treated.With((thing, 0)), Poured = poured };
            return poured.SequenceEqual(pours.Skip(state.Layers * Pours).Take(Pours)) ? Start with { Layers = state.Layers + 1 } : Start;
        }

        public override bool Solved(Bench state) => state.Layers == Layers;
    }
}
