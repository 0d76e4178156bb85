static class Codes
{
    static readonly int[] plateCode = [7, 2, 9, 4];
    static readonly int[] plateShells = [3, 1, 4, 2];
    static readonly int[] dialCode = [3, 8, 1, 6, 10];
}
