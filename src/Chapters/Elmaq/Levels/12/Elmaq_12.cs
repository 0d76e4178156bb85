static class Elmaq_12_x { static readonly int[] reelStops = [1, 2, 0], hatRow = [2, 0, 3, 1], guestHats = [3, 1, 0, 2], stoneTop = [1, 2, 4, 6, 5, 3], stoneFoot = [3, 2, 0, 5, 1, 4]; }
