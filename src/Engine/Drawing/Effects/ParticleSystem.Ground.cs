namespace Engine;

// What lies on the ground is a cloth of its own for each, made anew while it is seen: a flat picture would sink into every slope.
public sealed partial class ParticleSystem
{
    const float FoldLength = 0.5f, LeastHeight = 0.08f;
    const int MostFolds = 32;

    /// <summary>What lies higher lies on something else, as on a bridge.</summary>
    const float MostHeight = 1.5f;

    /// <summary>What lies at the foot of a wall does not climb it. Metres for each metre.</summary>
    const float SteepestSlope = 1.2f;

    /// <summary>They bend with the ground below, over every bump. Those that face the camera never do.</summary>
    [Bound] public bool FollowsGround;

    Mesh? _cloth;

    void DrawOnGround(Seen seen, Material material, Shader shader, float distance, float scale)
    {
        _cloth ??= new("cloth");
        _cloth.VertexCount = 0;
        _cloth.IndexCount = 0;
        var own = MovesWithObject ? Transform.Rotation : Quaternion.Identity;
        foreach (ref readonly var particle in Particles)
        {
            var age = particle.Age / particle.Life;
            var size = particle.Size * float.Lerp(1, EndSize, Growth.At(age)) * scale;
            var turn = own * Angles.ToRotation(particle.Angles);
            var at = MovesWithObject ? Transform.ToWorld(particle.Position) : particle.Position;
            var color = ColorAt(age);
            Lay(_cloth, at, Vector3.Transform(Vector3.UnitX, turn) * size, Vector3.Transform(Vector3.UnitZ, turn) * size, new(color.X, color.Y, color.Z, color.W));
        }
        _cloth.Upload();
        ref var record = ref seen.View.Queue.Add(_cloth, material, shader, distance)[0];
        Paint(material, ref record);
        record.Place(Matrix4x4.Identity);
    }

    static void Lay(Mesh cloth, Vector3 middle, Vector3 right, Vector3 up, Color color)
    {
        var folds = Math.Clamp((int)MathF.Ceiling(right.Length() / FoldLength), 1, MostFolds);
        var first = cloth.VertexCount;
        var last = cloth.IndexCount;
        var packed = MeshVertex.Pack(new(color.R, color.G, color.B), color.A);
        cloth.VertexCount += (folds + 1) * (folds + 1);
        cloth.IndexCount += folds * folds * 6;
        if (cloth.Vertices.Length < cloth.VertexCount)
            cloth.Vertices = [.. cloth.Vertices, .. new MeshVertex[cloth.VertexCount]];
        if (cloth.Indices.Length < cloth.IndexCount)
            cloth.Indices = [.. cloth.Indices, .. new int[cloth.IndexCount]];
        var ground = GroundCollider.Under(middle);
        var above = MathF.Max(middle.Y - (ground?.At(middle.X, middle.Z) ?? 0), LeastHeight);
        for (var row = 0; row <= folds; row++)
        {
            for (var column = 0; column <= folds; column++)
            {
                var u = (float)column / folds;
                var v = (float)row / folds;
                var place = middle + right * (u - 0.5f) + up * (v - 0.5f);
                if (above < MostHeight && ground?.At(place.X, place.Z) is { } height)
                    place.Y = height + above;
                cloth.Vertices[first + row * (folds + 1) + column] = new(place, Vector3.UnitY, packed, texCoord: new(u, v));
                if (row == folds || column == folds
                    || above < MostHeight && ground is not null && (IsWall(ground, place, right / folds) || IsWall(ground, place, up / folds)))
                    continue;
                var a = first + row * (folds + 1) + column;
                ((ReadOnlySpan<int>)[a, a + folds + 1, a + folds + 2, a, a + folds + 2, a + 1]).CopyTo(cloth.Indices.AsSpan(last));
                last += 6;
            }
        }
        cloth.IndexCount = last;
    }

    static bool IsWall(MapHeights ground, Vector3 from, Vector3 way) => ground.At(from.X, from.Z) is { } here
        && ground.At(from.X + way.X, from.Z + way.Z) is { } there && MathF.Abs(there - here) > SteepestSlope * way.Length();

    protected override void OnDestroy() => _cloth?.Destroy();
}
