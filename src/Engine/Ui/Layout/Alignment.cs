namespace Engine;

/// <summary>Positions of content in an area, row by row from the top.</summary>
public enum Alignment
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}

/// <summary>The room that a layout leaves free at its edges.</summary>
public readonly record struct Padding(float Left, float Right, float Top, float Bottom)
{
    /// <summary>Space at both edges of an axis together (0 horizontal, 1 vertical).</summary>
    public float Both(int axis) => axis == 0 ? Left + Right : Top + Bottom;

    /// <summary>Space at the left edge (0) or the top edge (1).</summary>
    public float First(int axis) => axis == 0 ? Left : Top;
}
