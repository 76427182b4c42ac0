using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Position of one copy of a mesh in a group of equal ones. The mesh stands upright on the slope and takes on the ground's colour.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct MeshPlace(Vector3 Position, Vector3 Normal, float Yaw, float Scale, Vector3 Color);

/// <summary>
/// Draws many copies of a mesh near each other in one go, such as grass and flowers. Fewer copies are drawn at greater distances.
/// </summary>
public sealed class MeshField : Renderer
{
    /// <summary>Share of the drawing distance up to which all copies of the mesh are drawn.</summary>
    const float FullShare = 0.3f;

    /// <summary>
    /// Least distance in metres that is used to choose the level of detail, because the camera is never closer to the grass below it.
    /// </summary>
    const float Nearest = 2.5f;

    [Bound] public Mesh? Mesh;

    /// <summary>
    /// Positions of the copies in the world, in random order. The first part of the list, of any length, is therefore spread over the whole
    /// area.
    /// </summary>
    [Bound] public MeshPlace[] Places = [];

    MeshPlace[]? _known;
    DrawRecord[] _records = [];
    Vector3 _middle;
    float _radius;

    internal override void Draw(Seen seen)
    {
        if (_known != Places)
            Measure();
        if (!Mesh.Exists() || _records.Length == 0 || SharedMaterial is not { Kind: { } shader } material || !seen.Picture.Touches(_middle, _radius))
            return;
        var distance = MathF.Max(0, Vector3.Distance(_middle, seen.Eye) - _radius);
        var far = DrawDistance * seen.Quality.Detail;
        var share = DrawDistance <= 0 ? 1 : Math.Clamp((1 - distance / far) / (1 - FullShare), 0, 1);
        var count = (int)(_records.Length * share);
        if (count == 0)
            return;
        Saw();
        var (level, first, indices) = Mesh.LevelAt(MathF.Max(distance, Nearest) * seen.DistanceFactor);
        _records.AsSpan(0, count).CopyTo(seen.View.Queue.Add(Mesh, material, shader, distance, 1, level, first, indices, count));
    }

    void Measure()
    {
        _known = Places;
        _records = Array.ConvertAll(Places, Record);
        var low = new Vector3(float.MaxValue);
        var high = new Vector3(float.MinValue);
        foreach (var place in Places)
        {
            low = Vector3.Min(low, place.Position);
            high = Vector3.Max(high, place.Position);
        }
        _middle = (low + high) / 2;
        _radius = Vector3.Distance(low, high) / 2 + 1;
    }

    static DrawRecord Record(MeshPlace place)
    {
        var up = place.Normal.Normalised();
        var side = Vector3.Cross(up, Vector3.Transform(Vector3.UnitZ, Angles.Yaw(place.Yaw))).Normalised();
        var ahead = Vector3.Cross(side, up);
        var world = new Matrix4x4(side.X, side.Y, side.Z, 0, up.X, up.Y, up.Z, 0, ahead.X, ahead.Y, ahead.Z, 0, 0, 0, 0, 1) * Matrix4x4.CreateScale(place.Scale);
        world.Translation = place.Position;
        var record = new DrawRecord { Color = new(place.Color, 1), Flash = Shader.UsualValue("_DamageEffectColor") };
        record.Place(world);
        return record;
    }
}
