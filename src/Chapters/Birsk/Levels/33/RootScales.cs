using System.Numerics;

/// <summary>Scales with three places for weights: two on the left pan, and one on the right pan next to the root.
/// A tap puts the selected weight there, and another tap takes it off.</summary>
sealed class RootScales : Lock
{
    const int Empty = -1, Root = 3;
    const float DegreesPerNotch = 1.5f, Above = 130;
    const double LaySeconds = .2, TiltSeconds = .3;

    readonly ClickButton[] places;
    readonly SceneObject[][] weights;
    readonly SceneObject beam, left, right;
    readonly int[] things, notches;

    /// <param name="weights">For each place, the pictures of all weights.</param>
    /// <param name="left">The left pan. Like the right one, it is drawn hanging from its hook.</param>
    /// <param name="things">The weights in the item bar.</param>
    public RootScales(RoomPart part, ClickButton[] places, SceneObject[][] weights, SceneObject beam, SceneObject left, SceneObject right,
        int[] things, int[] notches, string clue)
        : base(part, [Empty, Empty, Empty], [0, 2, 1], clue)
    {
        (this.places, this.weights, this.beam, this.left, this.right, this.things, this.notches) = (places, weights, beam, left, right, things, notches);
        foreach (var (place, button) in places.Index())
        {
            button.clickSnd = "none";
            button.onDown += () => Press(place);
        }
        Draw();
    }

    protected override bool IsRight => Lean == 0;

    /// <summary>How many notches heavier the root's side is.</summary>
    int Lean => Root + NotchesOn(2) - NotchesOn(0) - NotchesOn(1);

    int NotchesOn(int place) => Now[place] == Empty ? 0 : notches[Now[place]];

    void Press(int place)
    {
        if (IsSolved) return;
        int inHand = Array.IndexOf(things, Inventory.instance.selectItemId);
        if (Now[place] != Empty) Change(place, Empty);
        else if (inHand >= 0 && !Now.Contains(inHand)) Change(place, inHand);
        else ShowTextInfo.instance.showCanotDo();
    }

    void Change(int place, int weight)
    {
        bool comes = weight != Empty;
        var picture = weights[place][comes ? weight : Now[place]];
        Now[place] = weight;
        Lend();
        Play(comes ? "metal.drop" : "piece.take");
        Turn(end =>
        {
            picture.Visible = true;
            float from = beam.Rotation;
            Tween.Start(picture, LaySeconds, () => t => picture.Position = picture.Home - new Vector2(0, Above * (comes ? 1 - t : t)))
                .Then(() => Tween.Start(beam, TiltSeconds, () => t => Stand(float.Lerp(from, Lean * DegreesPerNotch, t))).Then(end));
        });
    }

    void Lend()
    {
        foreach (var (weight, thing) in things.Index()) Inventory.instance.GetItemById(thing)?.ShowLent(Now.Contains(weight));
    }

    /// <summary>The pans hang from the beam's ends.</summary>
    void Stand(float angle)
    {
        beam.Rotation = angle;
        foreach (var pan in new[] { left, right }) pan.Position = pan.Home.Turned(angle, beam.Home);
    }

    protected override void Draw()
    {
        foreach (var (place, pictures) in weights.Index())
            foreach (var (weight, picture) in pictures.Index()) (picture.Visible, picture.Position) = (weight == Now[place], picture.Home);
        Stand(Lean * DegreesPerNotch);
    }

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        foreach (var (place, button) in places.Index())
            if (Now[place] != Empty && Now[place] != answer[place]) yield return button;
        foreach (var (place, button) in places.Index())
            if (Now[place] != answer[place]) yield return new(button) { With = things[answer[place]] };
    }
}
