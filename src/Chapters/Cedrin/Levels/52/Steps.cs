using static Cedrin_52;
using static Latchlight.AllStep;

static class Cedrin_52_Steps
{
    public static List<RoomStep> All =>
    [
        Step("52", Click("GetMc0")),
        Step("52", Use("OpenBtn0", Cones)),
        Step("52", Click("GetMc1")),
        Step("52", Use("OpenBtn0", Cones)),
        Step("52", Click("GetMc2")),
        Step("52", Click("GetMc3")),
        Step("52", Use("OpenBtn1", Grape)),
        Step("52_0", Pass, Click("GetMc0")),
        Step("52_1", Pass),
        Step("52_2", Use("OpenBtn0", Carrot), Clue("Cedrin_52_GameInfo0")),
        Step("52_3", Click("OpenBtn0")),
        Step("52_3", Click("OpenBtn1")),
        Step("52_3", Click("OpenBtn6")),
        Step("52_3", Click("GetMc1")),
        Step("52_3", Click("OpenBtn2")),
        Step("52_3", Click("GetMc2")),
        Step("52_3", Click("OpenBtn3")),
        Step("52_3", Click("GetMc3")),
        Step("52_3", Click("OpenBtn4")),
        Step("52_3", Click("GetMc4")),
        Step("52_3", Call("AutoGetDisinfectant", 0)),
        Step("52_3", Click("GetMc6")),
        Step("52", Use("OpenBtn2", Bag)),
    ];
}
