namespace Engine;

// Each particle that lies on the ground has a mesh that follows the ground like a cloth. A flat square would sink into every slope.
public sealed partial class ParticleSystem
{
    const float FoldLength = 0.5f, LeastHeight = 0.08f;
    const int MostFolds = 32;

    /// <summary>
    /// Height above the ground in metres from which on a particle no longer follows the ground, because it lies on something else, such as
    /// a bridge.
    /// </summary>
    const float MostHeight = 1.5f;

    /// <summary>Steepest slope that particles follow, as a rise in metres for each metre, so that particles do not climb walls.</summary>
    const float SteepestSlope = 1.2f;

    /// <summary>Whether particles bend with the ground below them. Particles that face the camera never do.</summary>
    [Bound] public bool FollowsGround;

    readonly List<Cloth> _cloths = [];

    sealed class Cloth
    {
        public readonly Mesh Mesh = new("cloth");
        public Vector3 Middle, Right, Up;
    }

    void DrawOnGround(Seen seen, Material material, Shader shader, float distance, float scale)
    {
        var own = MovesWithObject ? Transform.Rotation : Quaternion.Identity;
        for (var i = 0; i < Count; i++)
        {
            ref readonly var particle = ref _particles[i];
            var age = particle.Age / particle.Life;
            var size = particle.Size * float.Lerp(1, EndSize, Growth.At(age)) * scale;
            var turn = own * Angles.ToRotation(particle.Angles);
            var at = MovesWithObject ? Transform.ToWorld(particle.Position) : particle.Position;
            if (i == _cloths.Count)
                _cloths.Add(new());
            Lay(_cloths[i], at, Vector3.Transform(Vector3.UnitX, turn) * size, Vector3.Transform(Vector3.UnitZ, turn) * size);
            ref var record = ref seen.View.Queue.Add(_cloths[i].Mesh, material, shader, distance)[0];
            Paint(material, ref record);
            record.Color *= ColorAt(age);
            record.Place(Matrix4x4.Identity);
        }
    }

    static void Lay(Cloth cloth, Vector3 middle, Vector3 right, Vector3 up)
    {
        // Keeps the mesh of a particle that has not moved. Most particles lie still and only change their colour.
        if (cloth.Middle == middle && cloth.Right == right && cloth.Up == up)
            return;
        cloth.Middle = middle;
        cloth.Right = right;
        cloth.Up = up;
        var folds = Math.Clamp((int)MathF.Ceiling(right.Length() / FoldLength), 1, MostFolds);
        var ground = GroundCollider.Under(middle);
        var above = MathF.Max(middle.Y - (ground?.At(middle.X, middle.Z) ?? 0), LeastHeight);
        PlaceCorners(cloth, folds, above < MostHeight ? ground : null, above);
        AddFaces(cloth.Mesh, folds, above < MostHeight && ground is not null);
        cloth.Mesh.Upload();
    }

    static void PlaceCorners(Cloth cloth, int folds, MapHeights? ground, float above)
    {
        var mesh = cloth.Mesh;
        mesh.VertexCount = (folds + 1) * (folds + 1);
        if (mesh.Vertices.Length < mesh.VertexCount)
            mesh.Vertices = new MeshVertex[mesh.VertexCount];
        for (var i = 0; i < mesh.VertexCount; i++)
        {
            var u = (float)(i % (folds + 1)) / folds;
            var v = (float)(i / (folds + 1)) / folds;
            var place = cloth.Middle + cloth.Right * (u - 0.5f) + cloth.Up * (v - 0.5f);
            if (ground?.At(place.X, place.Z) is { } height)
                place.Y = height + above;
            mesh.Vertices[i] = new(place, Vector3.UnitY, MeshVertex.Pack(Vector3.One, 1), texCoord: new(u, v));
        }
    }

    static void AddFaces(Mesh mesh, int folds, bool avoidsWalls)
    {
        if (mesh.Indices.Length < folds * folds * 6)
            mesh.Indices = new int[folds * folds * 6];
        mesh.IndexCount = 0;
        for (var row = 0; row < folds; row++)
        {
            for (var column = 0; column < folds; column++)
            {
                var a = row * (folds + 1) + column;
                var b = a + folds + 1;
                if (avoidsWalls && (IsWall(mesh, a, a + 1) || IsWall(mesh, a, b)))
                    continue;
                ((ReadOnlySpan<int>)[a, b, b + 1, a, b + 1, a + 1]).CopyTo(mesh.Indices.AsSpan(mesh.IndexCount));
                mesh.IndexCount += 6;
            }
        }
    }

    static bool IsWall(Mesh mesh, int from, int to)
    {
        var way = mesh.Vertices[to].Position - mesh.Vertices[from].Position;
        return MathF.Abs(way.Y) > SteepestSlope * new Vector2(way.X, way.Z).Length();
    }

    protected override void OnDestroy() => _cloths.ForEach(static cloth => cloth.Mesh.Destroy());
}
