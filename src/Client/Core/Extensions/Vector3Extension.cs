/*
 * Flattens a 3D vector to 2D by keeping X and Y and dropping Z.
 */
namespace KilnEngineExtension.Vector3;

public static class Extension
{
    public static Vector2 ToVector2(this System.Numerics.Vector3 vector) => new(vector.X, vector.Y);
}
