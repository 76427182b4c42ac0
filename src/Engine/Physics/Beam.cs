namespace Engine;

/// <summary>
/// A ray prepared for tests against boxes and triangles. Distances are multiples of the length of its direction vector, so they stay the
/// same in scaled coordinates.
/// </summary>
readonly struct Beam(Vector3 origin, Vector3 direction)
{
    public readonly Vector3 Origin = origin, Direction = direction;
    public readonly Vector3 Inverse = new(Invert(direction.X), Invert(direction.Y), Invert(direction.Z));

    // Uses a large number in place of infinity, because infinity times zero is not a number.
    static float Invert(float value) => value == 0 ? 1e30f : 1 / value;
}
