using Engine;

namespace Latchlight;

/// <summary>One thing to take. A clip may uncover it first.</summary>
public abstract class _Template_PickupItem : ViewTemplate
{
    protected readonly Anim? anim0;
    protected readonly ClickButton GetMc0 = null!;

    /// <summary>A second picture, which goes with it.</summary>
    protected readonly SceneObject? Mc0;

    protected int itemId { get; set; }

    /// <summary>A clue that the view gives, or only the thing in it.</summary>
    protected string? gameinfoName { get; set; }
    protected bool isTipsPickupLater { get; set; }

    protected override void Init()
    {
        var picture = Mc0 ?? GetMc0;
        var clue = Gives(gameinfoName);
        if (!isTipsPickupLater) Shown(clue);

        Step(0, anim0 == null ? Hide(picture) : Play(anim0, Hide(picture), Take(itemId, GetMc0)), Hide(GetMc0));
        On(GetMc0, [.. isTipsPickupLater ? clue : [], .. anim0 == null ? [Take(itemId, GetMc0)] : (Effect[])[], Do(0)]);
    }
}

/// <summary>The same under another name.</summary>
public abstract class TemplateEXPickupItem : _Template_PickupItem;

/// <summary>Several things to take, each a step of its own.</summary>
public abstract class _Template_PickupItems : ViewTemplate
{
    protected readonly SceneObject[]? mc;
    protected readonly ClickButton[] GetMc = null!;

    protected int[] itemId { get; set; } = [];
    protected string? gameinfoName { get; set; }

    protected override void Init()
    {
        Shown(Gives(gameinfoName));
        for (int p = 0; p < GetMc.Length; p++)
            Pick(p, GetMc[p], mc?.ElementAtOrDefault(p) ?? GetMc[p], itemId[p]);
    }
}
