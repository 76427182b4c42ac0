/// <summary>Shows the areas in which attacks hit, for debugging.</summary>
public sealed class AttackTest : Component
{
    [Bound] public SceneObject prefabSphere = null!, prefabCapsule = null!, prefabCylinder = null!, prefabCone = null!;

    /// <summary>
    /// Converts polar to Cartesian coordinates. Angles are in radians: theta from the x axis towards the z axis, phi upwards.
    /// </summary>
    public static Vector3 polarCoord2cartesianCoord(float length, float theta, float phi) =>
        length * new Vector3(MathF.Cos(theta) * MathF.Cos(phi), MathF.Sin(phi), MathF.Sin(theta) * MathF.Cos(phi));

    /// <summary>Converts Cartesian to polar coordinates, and returns length, theta and phi.</summary>
    public static Vector3 cartesianCoord2polarCoord(float x, float y, float z)
    {
        var length = new Vector3(x, y, z).Length();
        return new(length, MathF.Atan2(z, x), length > 0 ? MathF.Asin(y / length) : 0);
    }

    /// <summary>
    /// Creates a capsule that begins at the origin and points forwards. The length is measured between the centres of its round ends.
    /// </summary>
    public SceneObject createHitCapsule(float radius, float length) => Create(prefabCapsule, HitShapes.CreateCapsule(radius, length));

    /// <summary>Creates a cylinder that begins at the origin and points forwards, with a length and diameter of one metre.</summary>
    public SceneObject createHitCylinder() => Create(prefabCylinder, HitShapes.ForwardCylinder);

    protected override void OnCreate() => Enabled = false;

    static SceneObject Create(SceneObject template, Mesh? mesh)
    {
        var shape = template.Clone();
        if (mesh is not null)
            shape.Get<MeshRenderer>()!.Mesh = mesh;
        shape.Active = true;
        return shape;
    }
}
