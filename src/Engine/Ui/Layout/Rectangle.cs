namespace Engine;

/// <summary>A rectangle, defined by its lower left corner and its size.</summary>
public readonly record struct Rectangle(float X, float Y, float Width, float Height)
{
    /// <summary>The whole area of a texture, as fractions of its size.</summary>
    public static readonly Rectangle Unit = new(0, 0, 1, 1);

    public float XMax => X + Width;
    public float YMax => Y + Height;
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(X + Width, Y + Height);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    /// <summary>The rectangle between two corners.</summary>
    public static Rectangle Between(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);

    /// <summary>Whether a point lies inside the rectangle or on its edge.</summary>
    public bool Contains(Vector2 point) => point.X >= X && point.X <= XMax && point.Y >= Y && point.Y <= YMax;
}
