namespace Art;

/// <summary>One object out of a drawing. While it is drawn again, painters leave out all others.</summary>
sealed class Extract(SvgElement thing, bool hasHoles = false)
{
    public SvgElement Thing => thing;

    /// <summary>True while a piece of the object is being drawn.</summary>
    public bool IsInside { get; private set; }

    /// <summary>True while something in front of the object is being drawn, which leaves a hole in it.</summary>
    public bool IsCovered { get; private set; }

    /// <summary>True if nothing of an element needs to be drawn. Finding that out takes a hundredth of the time.</summary>
    public bool Passes(SvgElement element) => !IsInside && !IsCovered && !element.Holds(thing);

    public void Enter(bool isInside)
    {
        IsCovered = hasHoles && !isInside && (IsCovered || IsInside);
        IsInside = isInside;
    }
}
