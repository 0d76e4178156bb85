namespace Art.Tests;

public class GhostTests
{
    const string Stripes = "<rep n='40'><rect x='{i*32}' width='16' height='720' fill='{wood}'/></rep>", Armchair = "<armchair x='640' y='640' s='2'/>";

    [TestCase($"{Stripes}<g fade='0; 1'>{Armchair}</g>", true)]
    [TestCase($"{Stripes}<g fade='0; 1' at='.4 .6'>{Armchair}</g>", false)] // quickly
    [TestCase($"{Stripes}<g fade='0; 1; 0; 1'>{Armchair}</g>", false)] // like a lamp that flickers
    [TestCase($"{Stripes}<g id='mist' fade='0; 1'>{Armchair}</g>", false)]
    [TestCase($"<g fade='0; 1'>{Armchair}</g>", false)] // there is nothing behind it
    [TestCase($"{Stripes}{Armchair}<g fade='0; 1'><armchair x='640' y='640' s='2' c='#705030'/></g>", false)] // only its colour changes
    public void A_thing_is_a_ghost_if_one_sees_it_and_what_it_covers_for_long(string content, bool isGhost) =>
        Assert.That(Ghosts.In(Samples.Read($"<g id='ani0' dur='1.5'>{content}</g>")).Any(), Is.EqualTo(isGhost));
}
