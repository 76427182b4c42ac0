namespace Engine;

/// <summary>
/// Draws a mesh at its object's position. Meshes with bones follow the bones of the nearest rig above them in the hierarchy.
/// </summary>
public sealed class MeshRenderer : Renderer
{
    /// <summary>
    /// Factor that enlarges the sphere around a character or monster, because some poses reach farther than the pose at rest.
    /// </summary>
    const float PoseReach = 1.6f;

    /// <summary>
    /// Distance in metres for which the level of detail is chosen when the shadows of characters and monsters are drawn. All other shadows
    /// use the coarsest level.
    /// </summary>
    const float ShadowDistance = 24;

    /// <summary>
    /// Distance in metres from which on meshes may lose details such as windows and leaves. Lower quality settings do not shorten it.
    /// </summary>
    const float FarAway = 100;

    [Bound] public Mesh? Mesh;
    Rig? _rig;

    /// <summary>
    /// Factor for the distance up to which fine meshes are shown. It is the same on machines of any speed. If it is 0, <see
    /// cref="DrawQuality.Detail"/> decides.
    /// </summary>
    public float Detail;

    /// <summary>Group of objects with which this one fades when one of them hides a character.</summary>
    public Cover Cover { get; set; } = new();

    /// <summary>Centre and radius of a sphere around the mesh, in world coordinates.</summary>
    public (Vector3 Middle, float Radius) Bounds
    {
        get
        {
            if (!Mesh.Exists())
                return (Transform.Position, 0);
            ref readonly var world = ref Place.WorldReference;
            var stretch = MathF.Sqrt(MathF.Max(world.X.AsVector3().LengthSquared(), MathF.Max(world.Y.AsVector3().LengthSquared(), world.Z.AsVector3().LengthSquared())));
            return (Vector3.Transform(Mesh.Center, world), Mesh.Radius * stretch * (Mesh.Skeleton is null ? 1 : PoseReach));
        }
    }

    Transform Place => Mesh?.Skeleton is null ? Transform : Rig?.Transform ?? Transform;

    Rig? Rig => _rig.Exists() ? _rig : _rig = Object.GetAbove<Rig>();

    internal override void Draw(Seen seen)
    {
        if (!Mesh.Exists() || Mesh.IndexCount == 0)
            return;
        var (middle, radius) = Bounds;
        var distance = Vector3.Distance(middle, seen.Eye);
        if (DrawDistance > 0 && distance - radius > DrawDistance * seen.Reach)
            return;
        var isSeen = seen.Picture.Touches(middle, radius);
        var isShadowed = CastsShadow && seen is { HasShadows: true, KeepsShadows: false } && seen.Shadow.Touches(middle, radius);
        if (!isSeen && !isShadowed)
            return;

        var firstBone = Mesh.Skeleton is null ? -1 : Rig?.Write(seen.View, Mesh.Skeleton) ?? -1;
        if (firstBone < 0 && Mesh.Skeleton is not null)
            return;
        // Enlarged meshes need their finer levels of detail even at greater distances.
        var size = Mesh.Skeleton is null ? MathF.Max(1, radius / Mesh.Radius) : 1;
        var away = MathF.Max(0, distance - radius) / size;
        var factor = Detail > 0 ? seen.OwnDistanceFactor / Detail : seen.DistanceFactor;
        var (level, first, count) = Mesh.LevelAt(MathF.Min(away * factor, MathF.Max(away, FarAway)));
        var shadow = Mesh.LevelAt(Mesh.Skeleton is null ? float.MaxValue : ShadowDistance);
        if (isSeen)
            Saw();
        foreach (var material in SharedMaterials)
        {
            if (material.Kind is not { } shader || shader.ReplacesShadow && seen.HasShadows && !seen.Quality.KeepsShadows)
                continue;
            DrawRecord record = default;
            Paint(material, ref record);
            record.Flash.W = shader.IsBody && seen.Probes is { } probes ? probes.At(middle) : 1;
            if (record.Color.W <= 0)
                continue;
            if (firstBone < 0)
                record.Place(Transform.WorldReference);
            else
                record.RowX = new(firstBone, 0, 0, 0);
            if (isShadowed && shader.CastsShadow && !(shader.IsBody && seen.Quality.KeepsShadows))
                seen.View.ShadowQueue.Add(Mesh, material, shader, 0, record.Color.W, shadow.Level, shadow.First, shadow.Count)[0] = record;
            if (!isSeen)
                continue;
            if (shader.GivesWay && seen.Camera.Sight is not null)
                seen.Sight.Test(Cover, Mesh, Transform.WorldReference, middle, radius, shader.IsCrown);
            // Water never fades by itself, but the water of a fountain fades together with the fountain's basins.
            if ((shader.GivesWay || shader.Blend == Blend.Alpha) && seen.Camera.Sight is not null)
                record.Color.W *= Cover.Left;
            if (record.Color.W > 0)
                seen.View.Queue.Add(Mesh, material, shader, distance, record.Color.W, level, first, count)[0] = record;
        }
    }
}
