namespace Engine;

/// <summary>A ray as boxes and triangles ask for it. Distances count in its directions, so that it keeps them in every space.</summary>
readonly struct Beam(Vector3 origin, Vector3 direction)
{
    public readonly Vector3 Origin = origin, Direction = direction;
    public readonly Vector3 Inverse = new(Invert(direction.X), Invert(direction.Y), Invert(direction.Z));

    // Infinity times nothing would be no number.
    static float Invert(float value) => value == 0 ? 1e30f : 1 / value;
}
