namespace Art;

/// <summary>One thing out of a drawing: while it is drawn again, painters leave out all others.</summary>
sealed class Extract(SvgElement thing, bool hasHoles = false)
{
    public SvgElement Thing => thing;

    /// <summary>What is being drawn belongs to it.</summary>
    public bool IsInside { get; private set; }

    /// <summary>What is being drawn lies before it, and leaves a hole in it.</summary>
    public bool IsCovered { get; private set; }

    public void Enter(bool isInside)
    {
        IsCovered = hasHoles && !isInside && (IsCovered || IsInside);
        IsInside = isInside;
    }
}
