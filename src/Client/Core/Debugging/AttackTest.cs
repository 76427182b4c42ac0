/// <summary>Makes the areas visible in which an attack hits.</summary>
public sealed class AttackTest : Component
{
    [Bound] public SceneObject prefabSphere = null!, prefabCapsule = null!, prefabCylinder = null!, prefabCone = null!;

    /// <summary>Angles in radians: theta goes around from x towards z, phi up.</summary>
    public static Vector3 polarCoord2cartesianCoord(float length, float theta, float phi) =>
        length * new Vector3(MathF.Cos(theta) * MathF.Cos(phi), MathF.Sin(phi), MathF.Sin(theta) * MathF.Cos(phi));

    /// <summary>Length, theta and phi.</summary>
    public static Vector3 cartesianCoord2polarCoord(float x, float y, float z)
    {
        var length = new Vector3(x, y, z).Length();
        return new(length, MathF.Atan2(z, x), length > 0 ? MathF.Asin(y / length) : 0);
    }

    /// <summary>From the middle of its near end at the origin to that of its far end, ahead.</summary>
    public SceneObject createHitCapsule(float radius, float length) => Create(prefabCapsule, HitShapes.CreateCapsule(radius, length));

    /// <summary>A metre long and wide, ahead of the origin.</summary>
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
