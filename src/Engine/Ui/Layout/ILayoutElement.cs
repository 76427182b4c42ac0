namespace Engine;

/// <summary>Sizes that an object asks for on one axis; a negative number means no wish.</summary>
public readonly record struct LayoutSizes(float Min, float Preferred, float Flexible)
{
    /// <summary>No wish for any size, so that other components of the object decide.</summary>
    public static readonly LayoutSizes None = new(-1, -1, -1);
}

/// <summary>A component that tells layouts the size that its object needs. Axis 0 is the width, 1 the height.</summary>
public interface ILayoutElement
{
    /// <summary>
    /// Called before <see cref="SizesOn"/>, after the children were measured. Heights are only measured once the widths are set.
    /// </summary>
    void Measure(int axis) { }

    LayoutSizes SizesOn(int axis);

    /// <summary>Priority among the components of an object: the highest with a wish decides. That of graphics is 0.</summary>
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
