public partial class CommonUtilBase
{
    public static bool HitTestSphereSphere(in Vector3 centerA, in float radiusA, in Vector3 centerB, in float radiusB, out float distance)
    {
        distance = Vector3.Distance(centerA, centerB);
        return distance < radiusA + radiusB;
    }

    public static bool HitTestCapsuleSphere(
        in Vector3 centerSphere, in float radiusSphere, in Vector3 capsuleStart, in Vector3 capsuleEnd, in float radiusCapsule) =>
        DistancePointLine(capsuleStart, capsuleEnd, centerSphere) < radiusSphere + radiusCapsule;

    public static bool HitTestConeSphere(
        in Vector3 centerSphere, in float radiusSphere,
        in Vector3 vertexCone, in Vector3 axisCone, in float angleCone, in float heightCone, out Vector3 mPoint) =>
        IntrSphere3Cone3_Find(
            new Sphere3(centerSphere, radiusSphere), new Cone3(vertexCone, axisCone, angleCone, heightCone), out mPoint);

    public static bool IntrSphere3Cone3_Find(Sphere3 mSphere, Cone3 mCone, out Vector3 mPoint)
    {
        mPoint = default;
        if (!Touches(mSphere, mCone))
            return false;

        mPoint = (mSphere.Center + mCone.Vertex) * 0.5f;
        return true;
    }

    static bool Touches(Sphere3 sphere, Cone3 cone)
    {
        var toCenter = sphere.Center - cone.Vertex;
        var squared = toCenter.LengthSquared();
        if (squared <= sphere.Radius * sphere.Radius)
            return true;

        var reach = sphere.Radius + cone.Height;
        if (squared >= reach * reach)
            return false;

        var (sin, cos) = MathF.SinCos(cone.Angle * 0.5f);
        var along = Vector3.Dot(cone.Axis, toCenter);
        if (along > 0 && along * along >= squared * cos * cos)
            return true;

        // Compares the cosine as if it were the angle. This is wrong but must not be changed, because the shapes of attacks were adjusted
        // to it.
        var distance = MathF.Sqrt(squared);
        var (sinAngle, cosAngle) = MathF.SinCos(Vector3.Dot(cone.Axis, toCenter.Normalised()));
        return line_seg_point_distance(
            0, 0, cone.Height * cos, cone.Height * sin, distance * sinAngle, distance * cosAngle) < sphere.Radius;
    }
}
