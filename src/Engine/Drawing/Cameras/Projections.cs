namespace Engine;

/// <summary>Projection matrices for cameras that look along z. Image coordinates range from -1 to 1 on all axes.</summary>
public static class Projections
{
    public static Matrix4x4 Perspective(float fieldOfView, float aspect, float near, float far)
    {
        var scale = 1 / Slope(fieldOfView);
        return new(scale / aspect, 0, 0, 0, 0, scale, 0, 0, 0, 0, (far + near) / (far - near), 1, 0, 0, -2 * far * near / (far - near), 0);
    }

    public static Matrix4x4 Orthographic(float halfWidth, float halfHeight, float near, float far) =>
        new(1 / halfWidth, 0, 0, 0, 0, 1 / halfHeight, 0, 0, 0, 0, 2 / (far - near), 0, 0, 0, -(far + near) / (far - near), 1);

    /// <summary>Half the height of the visible area at a distance of one metre, for a field of view in degrees.</summary>
    public static float Slope(float fieldOfView) => MathF.Tan(fieldOfView * MathF.PI / 360);
}
