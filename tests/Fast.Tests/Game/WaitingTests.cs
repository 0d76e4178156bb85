using Latchlight.Workshop;
using static Latchlight.TipAction.Type;
using static Latchlight.ToolItem;

namespace Latchlight.Tests;

/// <summary>A level in which the right moment counts, while a mouse runs about for ever.</summary>
public class WaitingTests : GameTests
{
    const int Coin = 0;

    sealed class Test_01 : RoomPart
    {
        static readonly ToolItem[] Items = Table(Row(Coin));

        SceneObject mouse; NextButton next;

        protected override void Init()
        {
            Step(0, Show(next));
            Routine.Start(this, async routine =>
            {
                for (int way = 1; ; way++)
                {
                    await routine.End(Tween.Start(mouse, .7, () => t => mouse.Position = new(way % 2 == 0 ? t * 100 : 100 - t * 100, 0)));
                    await routine.Seconds(.2);
                }
            });
        }
    }

    sealed class Test_01_0 : RoomPart          // a fish shows the coin for a moment
    {
        ClickButton fish, GetMc0; SceneObject coin;

        protected override void Init()
        {
            Start(Hide(GetMc0));
            On(fish, Show(GetMc0), After(.5, Hide(GetMc0)));
            Step(0, Hide(coin), Disable(fish));
            On(GetMc0, Take(Coin, coin), Do(0), Finish(0));
        }
    }

    sealed class Test_01_1 : RoomPart          // a bell that can be hit only while its rope is near
    {
        ClickButton OpenBtn0; ClickButton[] bolt; SceneObject rope;

        protected override void Init()
        {
            Shown(Call(() => Routine.Start(this, async routine =>
            {
                while (RoomManager.instance.CurrentRoomPart == this) await routine.End(Tween.Start(rope, 2, () => t => rope.Rotation = t * 360));
                rope.Rotation = 0;
            })));
            Step(0, Disable(OpenBtn0));
            On(OpenBtn0, If(() => rope.Rotation is > 170 and < 190, Do(0)));

            var shut = Dials(bolt, positions: 4, answer: [3]);
            Step(1, ShowSolved(shut));
            Win(shut, Do(1), Finish(1));
        }

        [HintMethod] void Unbolt(int _) => Run([Do(1), Finish(1)]);
    }

    sealed class Song(RoomPart part, ClickButton[] keys) : PuzzleGame(part)
    {
        static readonly double[] beats = [.5, .9, 1.6];

        double began;
        int hit;

        protected override void Init() { foreach (var key in keys) key.onDown += () => Hit(key); }
        protected override bool IsMoving => false;
        protected override double SolveSeconds => 1;
        protected override void DrawSolved() => hit = beats.Length;
        protected override Task Solve(Routine routine) => Task.CompletedTask;
        public override void ResetAll(bool isInstant) => (began, hit) = (Clock.instance.Now, 0);

        bool IsTimeFor(int beat) => hit == beat && Math.Abs(Clock.instance.Now - began - beats[beat]) < .06;

        void Hit(ClickButton key)
        {
            if (!IsOpen) return;
            if (key != keys[hit % 2] || !IsTimeFor(hit)) ResetAll(true);
            else if (++hit == beats.Length) Finish();
        }

        public override IEnumerable<Gesture> SolvingGestures
        {
            get
            {
                ResetAll(true);
                return beats.Select((_, i) => new Gesture(keys[i % 2]) { When = () => IsTimeFor(i) });
            }
        }
    }

    sealed class Test_01_2 : RoomPart
    {
        ClickButton[] drums;

        protected override void Init()
        {
            var song = new Song(this, drums);
            Step(0, ShowSolved(song));
            Host(song, Do(0), Finish(0));
            song.Ready(0);
        }
    }

    sealed class Test_01_3 : RoomPart          // two things that no hint names: coming here, and lifting the lid
    {
        ClickButton lid, OpenBtn0;

        protected override void Init()
        {
            Shown(Finish(0));
            Step(0, Disable(lid), Enable(OpenBtn0));
            On(lid, Do(0), Finish(1));
            Step(1, Disable(OpenBtn0));
            On(OpenBtn0, Needs(Coin), Do(1), Do<Test_01>(0), Finish(2));
        }

        [HintMethod] void DoHit(int item) => PointAt(OpenBtn0, item);
    }

    [Test]
    public void A_level_can_be_won_in_which_the_right_moment_counts()
    {
        static string Button(string name, int x) => $"<g id='{name}' x='{x}' y='300' hit='-60 -60 120 120'/>";
        Open([("01", "<g id='mouse'/>" + string.Concat(Enumerable.Range(0, 4).Select(k => Button($"Goto{k}", 100 + k * 200))) + Button("next", 1000)),
            ("01_0", "<g id='coin'/>" + Button("fish", 300) + Button("GetMc0", 600)),
            ("01_1", "<g id='rope'/>" + Button("OpenBtn0", 300) + Button("bolt0", 600)),
            ("01_2", Button("drums0", 300) + Button("drums1", 600)), ("01_3", Button("lid", 300) + Button("OpenBtn0", 600)),
            ("items", "<g id='item0' name='moon-key'/>")],
            () =>
            [
                new() { roomId = "01_0", actions = [new() { type = Click, clickTarget = "GetMc0" }] },
                new() { roomId = "01_1", actions = [new() { type = Click, clickTarget = "OpenBtn0" }] },
                new() { roomId = "01_1", actions = [new() { type = UsageMethod, roomMethod = "Unbolt", parameter = [0] }] },
                new() { roomId = "01_2", actions = [new() { type = PassGame }] },
                new() { roomId = "01_3", actions = [new()] },
                new() { roomId = "01_3", actions = [new() { type = Click, clickTarget = null }] },
                new() { roomId = "01_3", actions = [new() { type = UsageMethod, roomMethod = "DoHit", parameter = [Coin] }] },
                new() { roomId = "01", actions = [new() { type = Click, clickTarget = "next" }] },
            ]);
        Assert.That(LevelReport.Of("Test_01", OpenLevel), Is.Empty);
    }
}
