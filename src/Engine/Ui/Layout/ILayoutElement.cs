namespace Engine;

/// <summary>Sizes that an object requests on one axis. A negative number means no preference.</summary>
public readonly record struct LayoutSizes(float Min, float Preferred, float Flexible)
{
    /// <summary>No preferred size, so that the object's other components decide.</summary>
    public static readonly LayoutSizes None = new(-1, -1, -1);
}

/// <summary>A component that tells layouts how large its object needs to be. Axis 0 is the width, axis 1 the height.</summary>
public interface ILayoutElement
{
    /// <summary>
    /// Called before <see cref="SizesOn"/>, after the children have been measured. Heights are measured only when the widths have been set.
    /// </summary>
    void Measure(int axis) { }

    LayoutSizes SizesOn(int axis);

    /// <summary>
    /// Priority among the components of an object. The component with the highest priority that requests a size decides. Graphics have
    /// priority 0.
    /// </summary>
    int LayoutPriority => 0;
}

/// <summary>A component that sets the size of its own rectangle, or arranges its children.</summary>
public interface ILayoutController
{
    void Apply(int axis);
}

/// <summary>A component that can exclude its object from the layout of the object's parent.</summary>
public interface ILayoutIgnorer
{
    bool IgnoreLayout { get; }
}
