/// <summary>Four portraits of cats with fixed heads. Six pieces of two fields each go around them.
/// The photo is complete when no field is free, in any arrangement.</summary>
sealed class Dovra_46_MovePictureGame(RoomPart part) : PackingGame(part, new Packing(columns: 4, fields, cells))
{
    const int H = 1;        // a head

    static readonly int[] fields =
    [
        0, H, H, 0,
        0, 0, 0, 0,
        H, 0, 0, H,
        0, 0, 0, 0
    ];

    static readonly int[][] cells = [[0, 4], [5, 6], [3, 7], [9, 10], [12, 13], [14, 15]];

    ClickButton[] pieces; ClickButton ground;

    protected override void Init() => Pack(pieces, "pvr_xiangpianfangshangqu", ground);
}
