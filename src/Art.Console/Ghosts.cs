using System.Text.RegularExpressions;

namespace Art;

/// <summary>Finds solid things that fade so slowly that the player sees them and what lies behind them at once, like two photographs on one film.</summary>
static partial class Ghosts
{
    const float Scale = .25f;
    const int Clear = 24; // how far an edge differs in brightness, of 255
    const int Fewest = 50; // the pixels of edges that count as a picture

    public static IEnumerable<Node> In(View view)
    {
        Stage? stage = null;
        foreach (var clip in view.Animations)
            foreach (var (node, time) in clip.Lingering)
                if (!IsAiry(node.Written) && IsDouble(stage ??= new Stage(view, Scale), clip, node, time)) yield return node;
    }

    // Bare shapes without any part are light, dark or a puff of air.
    static bool IsAiry(Markup drawn) => drawn.IsPlain
        ? Airy().IsMatch(drawn["id"]?.Source ?? "") || drawn.Children.TrueForAll(IsAiry)
        : Airy().IsMatch(drawn.Name);

    // One sees through these anyway, or they go little by little: mirrorsteam, icenow44.
    [GeneratedRegex("(lights?|lit|glow|heat|shine|beam|rays|rainbow|flash|fire|flame|blaze|moon|sky|dusk|dark|gloom|shade|shadow|smoke|steam|mist|fog|cloud"
        + "|water|wet|pond|puddle|splash|suds|snow|snowcap|drift|frost|frostglass|pane|(^|[^djlmpru])ice|dust|dusty|soot|mud|moss|ghost|echo|dream|thought|reflection)(now)?[0-9]*$")]
    private static partial Regex Airy();

    // Both the thing and what it covers have edges of their own, which the other one hides.
    static bool IsDouble(Stage stage, Animation clip, Node node, float time)
    {
        var hidden = stage.Hidden.ToList();
        for (var around = node; around != null; around = around.Parent) stage.Hidden.Remove(around);
        stage.Times[clip.Id] = time;
        stage.Poses[node] = clip.At(time).First(moved => moved.Node == node).Pose with { Opacity = 1 };
        var with = Edges(stage);
        stage.Poses.Clear();
        stage.Hidden.Add(node);
        var without = Edges(stage);
        stage.Times.Clear();
        stage.Hidden.Clear();
        stage.Hidden.UnionWith(hidden);
        int won = 0, lost = 0, common = 0;
        foreach (var (seen, covered) in with.Zip(without))
        {
            if (seen > Clear && covered < seen / 3) won++;
            else if (covered > Clear && seen < covered / 3) lost++;
            else if (seen != covered && Math.Max(seen, covered) > Clear) common++; // the same thing in other colours
        }
        return Math.Min(won, lost) > Math.Max(Fewest, common / 4);
    }

    // How far each pixel differs from the one to its left and the one above it.
    static int[] Edges(Stage stage)
    {
        stage.Refresh();
        var picture = stage.Picture;
        int width = picture.Width;
        var pixels = picture.All;
        var grey = new int[pixels.Length / 4];
        for (int i = 0; i < grey.Length; i++) grey[i] = (pixels[i * 4] + pixels[i * 4 + 1] * 2 + pixels[i * 4 + 2]) / 4;
        var edges = new int[grey.Length];
        for (int i = width; i < grey.Length; i++) edges[i] = Math.Max(Math.Abs(grey[i] - grey[i - 1]), Math.Abs(grey[i] - grey[i - width]));
        return edges;
    }
}
