sealed class Elmaq_37_6_0 { static readonly int[] winMap = [0, 2, 0, 3]; }
sealed class Elmaq_37_1_0 { static readonly int[] wheelAnswer = [4, 0, 4, 7]; }
sealed class Elmaq_37_7_0 { static readonly int[] dialAnswer = [3, 8, 1, 6]; }
