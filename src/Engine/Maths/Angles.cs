namespace Engine;

/// <summary>
/// Functions for angles in degrees. Yaw t looks to (sin t, 0, cos t), and positive pitch looks down. Roll is applied first, then pitch,
/// then yaw.
/// </summary>
public static class Angles
{
    const float Radians = MathF.PI / 180;

    /// <summary>Returns the rotation for (pitch, yaw, roll) in degrees.</summary>
    public static Quaternion ToRotation(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * Radians, degrees.X * Radians, degrees.Z * Radians);

    /// <summary>Returns a rotation about the vertical axis.</summary>
    public static Quaternion Yaw(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * Radians);

    /// <summary>Returns (pitch, yaw, roll) of a rotation in degrees, each from 0 to below 360.</summary>
    public static Vector3 ToDegrees(Quaternion q)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, q);
        var pitch = MathF.Asin(Math.Clamp(-forward.Y, -1, 1));
        float yaw, roll;
        if (MathF.Abs(forward.Y) > 0.99999f)
        {
            var right = Vector3.Transform(Vector3.UnitX, q);
            yaw = MathF.Atan2(-right.Z, right.X);
            roll = 0;
        }
        else
        {
            yaw = MathF.Atan2(forward.X, forward.Z);
            var level = Quaternion.Inverse(Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0)) * q;
            roll = 2 * MathF.Atan2(level.Z, level.W);
        }
        return new(Turn(pitch / Radians), Turn(yaw / Radians), Turn(roll / Radians));
    }

    /// <summary>Returns the same angle as a value from 0 to below 360.</summary>
    public static float Turn(float degrees)
    {
        var turned = degrees % 360;
        if (turned < 0)
            turned += 360;
        return turned >= 360 ? 0 : turned;
    }

    /// <summary>Shortest rotation from one angle to another, between -180 and 180 degrees.</summary>
    public static float Difference(float from, float to)
    {
        var turned = Turn(to - from);
        return turned > 180 ? turned - 360 : turned;
    }

    /// <summary>Returns the rotation that looks along a direction, with the given up vector.</summary>
    public static Quaternion Look(Vector3 forward, Vector3? up = null)
    {
        var z = forward.Normalised();
        if (z == Vector3.Zero)
            return Quaternion.Identity;
        var x = Vector3.Cross(up ?? Vector3.UnitY, z).Normalised();
        if (x == Vector3.Zero)
            x = Vector3.Cross(Vector3.UnitZ, z).Normalised() is var side && side == Vector3.Zero ? Vector3.UnitX : side;
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>Returns the shortest rotation from one direction to another.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        var a = from.Normalised();
        var b = to.Normalised();
        var dot = Vector3.Dot(a, b);
        if (dot < -0.99999f)
        {
            var axis = Vector3.Cross(Vector3.UnitX, a);
            if (axis.LengthSquared() < 1e-6f)
                axis = Vector3.Cross(Vector3.UnitY, a);
            return Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.PI);
        }
        var cross = Vector3.Cross(a, b);
        return Quaternion.Normalize(new(cross, 1 + dot));
    }

    /// <summary>Returns a vector of length 1 in the same direction; zero if the vector is almost zero.</summary>
    public static Vector3 Normalised(this Vector3 v)
    {
        var length = v.Length();
        return length <= 1e-5f ? Vector3.Zero : v / length;
    }

    /// <summary>Returns a vector of length 1 in the same direction; zero if the vector is almost zero.</summary>
    public static Vector2 Normalised(this Vector2 v)
    {
        var length = v.Length();
        return length <= 1e-5f ? Vector2.Zero : v / length;
    }
}
