/// <summary>Nine round sweets in a gate. The player swaps two at a time until the garland of icing runs across all of them.
/// A sweet in its right place shines.</summary>
sealed class ColCirToMathGame(RoomPart part) : SwappingGame(part, new Slots(pieces: 9))
{
    ClickButton[] itemArr; SceneObject[] lightMc;

    protected override void Init()
    {
        Deal(places => places[1] == 4 && places[0] == 5);   // the two sweets that are missing at first belong side by side
        Swap(itemArr, "piece.put", seconds: .8);
    }

    protected override void Look(Numbers now)
    {
        if (IsOn && IsMoving && now.Index().Any(sweet => sweet.Item == sweet.Index && !lightMc[sweet.Index].Visible)) PlayNewSound("sarn_dengliang");
        for (int i = 0; i < lightMc.Length; i++) lightMc[i].Visible = now[i] == i;
    }
}
