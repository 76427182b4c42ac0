namespace Engine;

/// <summary>Alignment of content in an area: top row first, each row from left to right.</summary>
public enum Alignment
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}

/// <summary>Space that a layout keeps free at each edge.</summary>
public readonly record struct Padding(float Left, float Right, float Top, float Bottom)
{
    /// <summary>Total space at both edges of an axis (0 is horizontal, 1 is vertical).</summary>
    public float Both(int axis) => axis == 0 ? Left + Right : Top + Bottom;

    /// <summary>Space at the left edge (axis 0) or at the top edge (axis 1).</summary>
    public float First(int axis) => axis == 0 ? Left : Top;
}
