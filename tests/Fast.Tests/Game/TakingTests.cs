using static Latchlight.ToolItem;

namespace Latchlight.Tests;

/// <summary>A broom lies across a table, half under a box, and a tall lamp stands behind a pane. The buttons cover only one end of each.</summary>
public class TakingTests : GameTests
{
    const int Broom = 0, Lamp = 1;

    sealed class Test_01 : RoomPart
    {
        static readonly ToolItem[] Items = Table(Row(Broom), Row(Lamp));

        ClickButton pane, getBroom, getLamp; SceneObject broom, lamp;

        protected override void Init()
        {
            Press(0, pane, Hide(pane));
            Pick(1, getBroom, broom, Broom);
            Pick(2, getLamp, lamp, Lamp);
        }
    }

    [SetUp]
    public void Play() => Open([
        ("01", "<g id='table'><rect x='200' y='400' width='500' height='200' fill='#843'/></g>"
            + "<g id='broom'><path d='M250 450L650 550' stroke='#fc8' stroke-width='30'/></g><g id='getBroom' hit='240 430 120 70'/>"
            + "<g id='box'><rect x='420' y='450' width='60' height='90' fill='#248'/></g>"
            + "<g id='lamp'><rect x='800' y='200' width='80' height='400' fill='#fc8'/></g><g id='getLamp' hit='800 200 80 100'/>"
            + "<g id='pane' hit='780 180 120 140'><rect x='780' y='180' width='120' height='440' fill='#fff' opacity='.2'/></g>"),
        ("items", "<g id='item0' name='ruby'/><g id='item1' name='ruby'/>")]);

    [TestCase(620, 543, "broom")]
    [TestCase(620, 480, "table")]
    [TestCase(450, 500, "box")]
    [TestCase(840, 550, "lamp behind the pane")]
    public void An_item_is_taken_wherever_the_player_sees_it_unless_something_is_in_front(int x, int y, string pressed)
    {
        Press(Top.Panel.ToScreen(new(x, y)));
        Settle();
        Assert.That((Has(Broom), Has(Lamp)), Is.EqualTo((pressed == "broom", false)));
        Press("pane");
        Press(Top.Panel.ToScreen(new(840, 550)));
        Settle();
        Assert.That(Has(Lamp), Is.True, "nothing is in front of it any more");
    }

    static bool Has(int item) => Inventory.instance.checkCanUseToolById(item);
}
