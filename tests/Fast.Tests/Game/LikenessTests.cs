using System.Numerics;

namespace Latchlight.Tests;

/// <summary>Drawings that show objects of another view.</summary>
public class LikenessTests : GameTests
{
    sealed class Test_01 : RoomPart
    {
        static readonly ToolItem[] Items = ToolItem.Table(ToolItem.Row(0));

        protected override void Init() => Solved(0, Goto[1]);
    }

    sealed class Test_01_0 : RoomPart
    {
        ClickButton lever, piece; Anim lid; SceneObject gem; SceneObject[] tiles;

        protected override void Init()
        {
            Step(0, Play(lid), Hide(gem), Set(() =>
            {
                (piece.Position, piece.Rotation, piece.Order) = (new(300, 100), 90, 2);
                (tiles[0].Position, tiles[1].Position) = (tiles[1].Home, tiles[0].Home);
            }));
            On(lever, Do(0));
        }
    }

    sealed class Test_01_1 : RoomPart
    {
        ClickButton[] wheel; Anim gate;

        protected override void Init() => Win(Wheels(wheel, [1]), Play(gate));
    }

    sealed class Test_01_2 : RoomPart
    {
        ClickButton turn; ClickButton[] keys; SceneObject[] pages, shows;

        protected override void Init() => Win(Keys(keys, shows, [0, 0]).Pages(pages, turn));
    }

    void Play() => Open([
        ("01", """
            <g id="Goto0" hit="0 0 200 200"/><g id="shut" before="01_0.lid"/><g id="open" after="01_0.lid"/><g id="gem" like="01_0_0.gem"/><g id="piece" like="01_0.piece" x="100" y="100" s=".5"/>
            <g id="Goto1" hit="400 0 200 200"/><g id="sign" like="01_1.sign0_1"/><g id="way" after="01_1.gate"/>
            <g id="Goto2" hit="700 0 200 200"/><g id="written" like="01_2.shows0_0"/>
            <rep n="2" v="board"><rep n="2"><g id="copies{board}_{i}" like="01_0.tiles{i}" x="{board*500+i*20}" s="3"/></rep></rep>
            """),
        ("01_0", """<g id="lever" hit="0 0 200 200"/><g id="gem"/><g id="piece" x="200" y="100"/><g id="tiles0" x="600"/><g id="tiles1" x="700"/><g id="lid" dur="1"><g fade="0"/></g>"""),
        ("01_0_0", """<g id="gem" like="01_0.gem"/>"""),
        ("01_1", """<g id="wheel0" hit="0 0 200 200"><g id="sign0_0"/><g id="sign0_1"/></g><g id="gate" dur="1"><g fade="0"/></g>"""),
        ("01_2", """<g id="pages0"><g id="keys0" hit="0 0 200 200"/><g id="shows0"><g id="shows0_0"/></g></g><g id="pages1"><g id="shows1"><g id="shows1_0"/></g></g><g id="turn" hit="400 0 200 200"/>"""),
        ("items", """<g id="item0"><g id="full" before="01_0.lid"/><g id="empty" after="01_0.lid"/></g>""")]);

    [Test]
    public void A_room_looks_like_its_close_up_once_nothing_moves_there_and_after_a_restart()
    {
        Play();
        var first = Look();
        Tap("Goto0");
        Press("lever");
        Wait(.5);
        Assert.That(Look(), Is.EqualTo(first), "the lid still moves");
        Settle();
        var last = Look();
        Assert.That(last, Is.EqualTo((false, true, false, new Vector2(150, 100), 90f, 2)), "shut, open, gem, piece");
        Enter();
        Assert.That(Look(), Is.EqualTo(last));

        static (bool, bool, bool, Vector2, float, int) Look()
        {
            var room = Views.GetRoomPartById("01")!.Panel;
            var piece = room.Find("piece")!;
            return (room.Find("shut")!.Visible, room.Find("open")!.Visible, room.Find("gem")!.Visible, piece.Position, piece.Rotation, piece.Order);
        }
    }

    [Test]
    public void A_room_shows_what_is_written_on_a_page_even_when_another_page_is_open()
    {
        Play();
        var written = Views.GetRoomPartById("01")!.Panel.Find("written")!;
        Tap("Goto2");
        Assert.That(written.Visible, Is.False);
        Press("keys0");
        Press("turn");
        Settle();
        Assert.That(written.Visible);
    }

    [Test]
    public void When_pieces_change_places_their_copies_do_too_at_any_size_and_on_each_board_that_the_room_draws()
    {
        Play();
        Tap("Goto0");
        Press("lever");
        Settle();
        var room = Views.GetRoomPartById("01")!.Panel;
        Assert.That(new[] { "copies0_0", "copies0_1", "copies1_0", "copies1_1" }.Select(name => room.Find(name)!.Position.X),
            Is.EqualTo(new[] { 20, 0, 520, 500 }));
    }

    [Test]
    public void An_item_in_the_bar_looks_like_its_window_whenever_it_was_taken()
    {
        Play();
        Inventory.instance.pickUpItem(0, default);
        Assert.That(Look(), Is.EqualTo((true, false)));
        Tap("Goto0");
        Press("lever");
        Settle();
        Assert.That(Look(), Is.EqualTo((false, true)));
        Enter();
        Assert.That(Look(), Is.EqualTo((false, true)));

        static (bool, bool) Look()
        {
            var icon = Screen.instance.Panes.OfType<Panel>().Single(pane => pane.Name == "items");
            return (icon.Find("full")!.Visible, icon.Find("empty")!.Visible);
        }
    }

    [Test]
    public void The_room_still_shows_an_open_lock_and_what_it_opened_after_a_restart()
    {
        Play();
        Tap("Goto1");
        Tap("wheel0");
        Assert.That(Look(), Is.EqualTo((true, true)));
        Enter();
        Assert.That(Look(), Is.EqualTo((true, true)));

        (bool, bool) Look() => (Find<SceneObject>("sign").Visible, Find<SceneObject>("way").Visible);
    }

    sealed class Test_01_0_0 : RoomPart
    {
        protected override void Init() { }
    }
}
