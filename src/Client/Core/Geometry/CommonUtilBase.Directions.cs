public partial class CommonUtilBase
{
    public static Vector3 EulerAnglesToDirection(Vector3 eulerAngles) => QuaternionToDirection(Angles.ToRotation(eulerAngles));

    public static Vector3 QuaternionToDirection(Quaternion quat) => Vector3.Transform(Vector3.UnitZ, quat).Normalised();
}
