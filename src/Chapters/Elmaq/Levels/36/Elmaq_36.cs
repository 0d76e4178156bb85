// stub
sealed class Elmaq_36_0_0 : RoomPart { static readonly int[] answerValue = [3, 6, 1, 2]; }
sealed class Elmaq_36_3 : RoomPart { static readonly int[] answerIndex = [6, 1, 4, 3], initIndex = [0, 2, 5, 7], startPlaces = [0, 2, 5, 7, 1, 3, 4, 6], placeX = [-312, -106, 104, 308, -304, -102, 108, 312], placeY = [-68, -82, -60, -76, 88, 100, 84, 96]; }
sealed class Elmaq_36_5 : RoomPart { static readonly int[] bookOrder = [2, 0, 3, 1]; }
