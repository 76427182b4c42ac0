/// <summary>An upright cylinder that represents a part of a body, for hits by attacks and collisions with other bodies.</summary>
public struct Cylinder(Vector3 center, float radius, float height, int partsID)
{
    public Vector3 Center = center;
    public float Radius = radius;
    public float HalfHeight = height * 0.5f;
    public int PartsID = partsID;

    public readonly bool isHit(Vector3 position, float collisionRadius, float height) =>
        IsLevelWith(position, height) && Vector3.Distance(Center, position) <= Radius + collisionRadius;

    /// <summary>
    /// Whether another body touches this part of the body. The radius of this part is multiplied by the factor. Heights only have to
    /// overlap; the distance is measured horizontally.
    /// </summary>
    public readonly bool isHit(float adjust, Vector3 position, float collisionRadius, float height) =>
        IsLevelWith(position, height) && CommonUtilBase.IsDistanceInRangeXZ(position, Center, Radius * adjust + collisionRadius);

    readonly bool IsLevelWith(Vector3 position, float height) => MathF.Abs(position.Y - Center.Y) <= HalfHeight + height / 2;
}
