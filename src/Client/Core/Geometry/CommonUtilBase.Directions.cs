public partial class CommonUtilBase
{
    /// <summary>
    /// Direction on the ground that corresponds to the input of a stick or keys, as seen from the camera. The strength of the input is
    /// ignored.
    /// </summary>
    public static Vector3 GetInputDirection(float inputH, float inputV)
    {
        var camera = Camera.Main;
        if (!camera.Exists())
            return Vector3.Zero;

        var direction = Vector3.Transform(new Vector3(inputH, 0, inputV), camera.Transform.Rotation);
        return new Vector3(direction.X, 0, direction.Z).Normalised();
    }

    public static Vector3 EulerAnglesToDirection(Vector3 eulerAngles) => QuaternionToDirection(Angles.ToRotation(eulerAngles));

    public static Vector3 QuaternionToDirection(Quaternion quat) => Vector3.Transform(Vector3.UnitZ, quat).Normalised();
}
