public partial class AttackTest
{
    /// <summary>Angles in radians: the first from x towards z, the second up from the ground.</summary>
    public static Vector3 polarCoord2cartesianCoord(float length, float theta, float phi) =>
        length * new Vector3(MathF.Cos(theta) * MathF.Cos(phi), MathF.Sin(phi), MathF.Sin(theta) * MathF.Cos(phi));

    /// <summary>The length and both angles.</summary>
    public static Vector3 cartesianCoord2polarCoord(float x, float y, float z)
    {
        var length = new Vector3(x, y, z).Length();
        return new(length, MathF.Atan2(z, x), length > 0 ? MathF.Asin(y / length) : 0);
    }
}
