namespace Latchlight;

/// <summary>All facts in which the chapters differ. Whoever adds a chapter fills in one more record, at the end of <see cref="All"/>.</summary>
public sealed class Chapter
{
    /// <summary>The chapters in their order. The saved current chapter is a position in this list.</summary>
    public static readonly IReadOnlyList<Chapter> All =
    [
        new()
        {
            Name = "Elmaq", ServerName = "01_", IsAlwaysShown = true, FilmMusic = "piantou00",
            LevelsInstalled = 2, HasGuide = false, HidesStars = true, FreeHintIn = "28",
            OrderOfPlay =
            [
                "01 04 02 03 05 07 06 08 10 09",
                "26 32 11 13 16 15 14 20 19 18",
                "35 34 33 28 31 21 22 25 29 52",
                "27 54 39 23 17 30 36 37 53 40",
                "24 44 42 41 46 47 38 49 45 50",
                "51 12 48 43",
            ],
            LeftOut = "27",
        },
        new()
        {
            Name = "Dovra", ServerName = "02_", IsAlwaysShown = true, FilmMusic = "piantou01",
            LevelsInstalled = 5, HasGuide = true, HidesStars = true, FreeHintIn = "19",
            OrderOfPlay =
            [
                "01 02 33 04 15 29 13 26 19 12",
                "11 16 07 06 18 28 17 08 32 30",
                "22 35 34 23 03 31 09 21 25 46",
                "14 37 20 44 24 42 27 49 45 40",
                "41 05 43 38 36 10 47 48 39 50",
                "52 53 51 54",
            ],
        },
        new()
        {
            Name = "Cedrin", ServerName = "03_", IsAlwaysShown = false, FilmMusic = "piantou02",
            LevelsInstalled = 2, HasGuide = true, HidesStars = true, FreeHintIn = "27",
            OrderOfPlay =
            [
                "1 02 03 04 05 9 11 08 10 13",
                "32 7 06 14 22 28 31 33 34 42",
                "17 23 37 36 53 35 39 24 26 50",
                "27 15 18 30 16 19 41 45 43 44",
                "40 21 20 38 46 47 54 12 49 48",
                "51 52 25 29",
            ],
        },
        new()
        {
            Name = "Birsk", ServerName = "04_", IsAlwaysShown = false, FilmMusic = null,
            LevelsInstalled = 2, HasGuide = false, HidesStars = true, FreeHintIn = "27",
            OrderOfPlay =
            [
                "2 3 17 05 06 13 09 16 26 12",
                "32 22 11 23 15 39 21 14 31 19",
                "36 25 33 07 10 38 35 27 24 20",
                "44 28 8 46 37 42 45 47 34 49",
                "50 30",
            ],
        },
        new()
        {
            Name = "Ambrel", ServerName = "05_", IsAlwaysShown = false, FilmMusic = null,
            LevelsInstalled = 2, HasGuide = true, HidesStars = false, FreeHintIn = "44",
            OrderOfPlay =
            [
                "9 35 40 39 37 16 12 14 48 21",
                "17 1 22 13 19 23 33 38 10 15",
                "49 4 27 5 6 3 32 42 11 41",
                "34 36 18 20 24 25 2 31 47 26",
                "8 28 43 44 45 46 29 30 50",
            ],
        },
    ];

    /// <summary>The name of its folder and of everything that belongs to it: saves, texts, music, the picture at its end.</summary>
    public required string Name { get; init; }

    /// <summary>What the server calls it. The names of its level packs contain this, too.</summary>
    public required string ServerName { get; init; }

    /// <summary>True if players can choose the chapter from the start. The others appear once the server has opened all chapters.</summary>
    public required bool IsAlwaysShown { get; init; }

    /// <summary>The music of the film that opens the chapter. Null if the chapter's usual music plays on.</summary>
    public required string? FilmMusic { get; init; }

    /// <summary>The numbers of its levels, ten to a line, written as in the names of the scenes: with or without a leading zero.
    /// Saved games refer to a level by its position, so new levels follow at the end.</summary>
    public required IReadOnlyList<string> OrderOfPlay { get; init; }

    /// <summary>A level that players never reach by playing on.
    /// It keeps its place in the order, because saved games refer to levels by their position.</summary>
    public string? LeftOut { get; init; }

    /// <summary>How many of its first levels come with the game. The others come in packs.</summary>
    public required int LevelsInstalled { get; init; }

    /// <summary>True if its first level has a <see cref="FirstGuide"/> for new players.
    /// Until the guide is over, hints are free there, and the level starts from its beginning at each visit.</summary>
    public required bool HasGuide { get; init; }

    /// <summary>True if each of its levels hides a star.</summary>
    public required bool HidesStars { get; init; }

    /// <summary>The level with a free hint, the group <c>freeHint</c>. Null if there is none.
    /// No two chapters may have it at the same position, and it must be among the first 50: see <see cref="TipsGetData"/>.</summary>
    public required string? FreeHintIn { get; init; }
}
