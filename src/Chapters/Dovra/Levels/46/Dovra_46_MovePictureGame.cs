/// <summary>Four portraits of cats. Their heads are fixed; six pieces, two fields large, go round them. Each fits only where its cat goes on.</summary>
sealed class Dovra_46_MovePictureGame(RoomPart part) : PackingGame(part, new Packing(columns: 4, owners, cells))
{
    const int H = 4;        // a head

    // Whose body goes on in each field.
    static readonly int[] owners =
    [
        0, H, H, 1,
        0, 0, 1, 1,
        H, 2, 3, H,
        2, 2, 3, 3
    ];

    static readonly int[][] cells = [[0, 4], [5, 6], [3, 7], [9, 10], [12, 13], [14, 15]];

    ClickButton[] pieces;

    protected override void Init() => Pack(pieces, "pvr_xiangpianfangshangqu");
}
