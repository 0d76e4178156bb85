/// <summary>The bones of a dragon, mixed up in the stone. Each fits the print that it left there.</summary>
sealed class Cedrin_11_HumanSkeletonClickGame(RoomPart part, int[] start) : HumanSkeletonClickGame(part, start, "stone.tap");
