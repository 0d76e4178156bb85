// Level 38: the rocking horses race on television; a lucky jockey gets his coin and his place, and the winner's number opens the key box.

using static Elmaq_38;

sealed class Elmaq_38 : RoomPart
{
}

sealed class Elmaq_38_3_1 : RoomPart
{
    // Of the four horses: whose head stands below which window, which cap each wears, and on which day that cap hangs.
    static readonly int[] cardHeads = [2, 0, 3, 1], capOf = [1, 3, 0, 2], capDay = [8, 3, 6, 5];
    static readonly int[] endDir = [.. cardHeads.Select(head => capDay[capOf[head]] - 1)];
}

sealed class Elmaq_38_3_0 : RoomPart
{
    static readonly int[] ticketDigits = [4, 0, 7, 2];
}

sealed class Elmaq_38_5_0 : RoomPart
{
    // For the drawings: where the eight hang round the horse's head.
    static readonly int[] shoeX = [-430, -280, 280, 430, 430, 280, -280, -430], shoeY = [-90, -190, -190, -90, 90, 190, 190, 90];
}
