/// <summary>Releases a character's merged mesh when the character is destroyed. No other character uses this mesh.</summary>
public sealed class MergedMesh : Component
{
    public Mesh Mesh { get; init; } = null!;

    protected override void OnDestroy() => Mesh?.Destroy();

    /// <summary>
    /// Merges several meshes into one. The source meshes must not have been drawn yet, because meshes free their vertices after that.
    /// Vertices that are marked as skin or hair get the colours of the character's appearance.
    /// </summary>
    public static Mesh Join(Mesh[] sources, Skeleton skeleton, AvatarDisplay look)
    {
        var vertices = new MeshVertex[sources.Sum(source => source.VertexCount)];
        var firstVertex = new int[sources.Length];
        for (int i = 0, at = 0; i < sources.Length; at += sources[i++].VertexCount)
        {
            firstVertex[i] = at;
            Copy(sources[i], vertices.AsSpan(at), skeleton, look);
        }

        var indices = new List<int>();
        var levels = new List<MeshLevel>();
        var finest = sources.MaxBy(source => source.Levels.Length)!;
        for (var level = 0; level < Math.Max(1, finest.Levels.Length); level++)
        {
            var first = indices.Count;
            var distance = finest.Levels.Length > 0 ? finest.Levels[level].Distance : 0;
            for (var i = 0; i < sources.Length; i++)
            {
                foreach (var index in IndicesOf(sources[i], distance))
                    indices.Add(firstVertex[i] + index);
            }
            levels.Add(new(first, indices.Count - first, distance));
        }
        return new("", vertices, [.. indices], [.. levels]) { Skeleton = skeleton, IsFinished = true };
    }

    static ReadOnlySpan<int> IndicesOf(Mesh mesh, float distance)
    {
        var (_, first, count) = mesh.LevelAt(distance);
        return mesh.Indices.AsSpan(first, count);
    }

    static void Copy(Mesh source, Span<MeshVertex> to, Skeleton skeleton, AvatarDisplay look)
    {
        // Maps the bone indices of a part to those of the whole body, because a part may have fewer bones or another order.
        var numbers = new uint[256];
        for (var i = 0; i < source.Skeleton!.Bones.Length; i++)
            numbers[i] = (uint)Math.Max(0, skeleton.Find(source.Skeleton.Bones[i].Name));
        for (var i = 0; i < source.VertexCount; i++)
        {
            var vertex = source.Vertices[i];
            vertex.Color = MeshTints.Apply(vertex.Color, look.body_color, look.hair_color);
            var bones = vertex.Bones;
            vertex.Bones = numbers[bones & 255] | numbers[bones >> 8 & 255] << 8 | numbers[bones >> 16 & 255] << 16 | numbers[bones >> 24] << 24;
            to[i] = vertex;
        }
    }
}
