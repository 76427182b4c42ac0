namespace Engine;

/// <summary>The sizes that something wishes on one axis; a negative one is no wish.</summary>
public readonly record struct LayoutSizes(float Min, float Preferred, float Flexible)
{
    /// <summary>Wishes nothing, so that others decide.</summary>
    public static readonly LayoutSizes None = new(-1, -1, -1);
}

/// <summary>A component that tells layouts what size its object wishes. Axis 0 is the width, 1 the height.</summary>
public interface ILayoutElement
{
    /// <summary>Runs before <see cref="SizesOn"/> is asked, after the children's; the height's turn comes when widths are set.</summary>
    void Measure(int axis) { }

    LayoutSizes SizesOn(int axis);

    /// <summary>Among several on one object the highest that has a wish decides; graphics have 0.</summary>
    int LayoutPriority => 0;
}

/// <summary>A component that sets the size of its own rectangle or places its children.</summary>
public interface ILayoutController
{
    void Apply(int axis);
}

/// <summary>A component that can take its object out of its parent's layout.</summary>
public interface ILayoutIgnorer
{
    bool IgnoreLayout { get; }
}
