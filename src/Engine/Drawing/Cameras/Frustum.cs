namespace Engine;

/// <summary>The space that a camera sees, bounded by six planes whose normals point inward.</summary>
public readonly struct Frustum
{
    readonly Plane _left, _right, _bottom, _top, _near, _far;

    public Frustum(in Matrix4x4 m)
    {
        _left = Inward(m.M14 + m.M11, m.M24 + m.M21, m.M34 + m.M31, m.M44 + m.M41);
        _right = Inward(m.M14 - m.M11, m.M24 - m.M21, m.M34 - m.M31, m.M44 - m.M41);
        _bottom = Inward(m.M14 + m.M12, m.M24 + m.M22, m.M34 + m.M32, m.M44 + m.M42);
        _top = Inward(m.M14 - m.M12, m.M24 - m.M22, m.M34 - m.M32, m.M44 - m.M42);
        _near = Inward(m.M14 + m.M13, m.M24 + m.M23, m.M34 + m.M33, m.M44 + m.M43);
        _far = Inward(m.M14 - m.M13, m.M24 - m.M23, m.M34 - m.M33, m.M44 - m.M43);
    }

    /// <summary>Whether any part of a sphere may be visible.</summary>
    public bool Touches(Vector3 middle, float radius) =>
        Plane.DotCoordinate(_left, middle) > -radius && Plane.DotCoordinate(_right, middle) > -radius &&
        Plane.DotCoordinate(_bottom, middle) > -radius && Plane.DotCoordinate(_top, middle) > -radius &&
        Plane.DotCoordinate(_near, middle) > -radius && Plane.DotCoordinate(_far, middle) > -radius;

    static Plane Inward(float x, float y, float z, float d) => Plane.Normalize(new(x, y, z, d));
}
