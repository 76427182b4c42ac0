using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Reads and writes meshes: name, levels of detail, indices, and the vertices column by column, because similar numbers next to each other
/// compress best.
/// </summary>
public static class MeshFile
{
    const uint Mark = 0x3248534D;

    /// <summary>
    /// Precision of stored numbers: steps for each metre of a position, and steps from the middle to the edge of the square onto which
    /// normals are mapped. Finer steps would be invisible.
    /// </summary>
    const float Fineness = 4096, NormalFineness = 255;

    /// <summary>Number of integers in a vertex, and index of the first one after its position and normal.</summary>
    const int Size = MeshVertex.Size / sizeof(int), FirstOther = 4;

    public static void Write(BinaryWriter to, Mesh mesh)
    {
        to.Write(Mark);
        to.Write(mesh.Name);
        to.Write(mesh.Skeleton is not null);
        to.Write(mesh.Levels.Length);
        to.Write(MemoryMarshal.AsBytes(mesh.Levels));
        PackedNumbers.Write(to, mesh.Indices.AsSpan(0, mesh.IndexCount));
        var corners = mesh.Vertices.AsSpan(0, mesh.VertexCount);
        var column = new int[corners.Length];
        for (var axis = 0; axis < 3; axis++)
        {
            for (var i = 0; i < column.Length; i++)
                column[i] = (int)MathF.Round(corners[i].Position[axis] * Fineness);
            PackedNumbers.Write(to, column);
        }
        for (var axis = 0; axis < 2; axis++)
        {
            for (var i = 0; i < column.Length; i++)
                column[i] = (int)MathF.Round(Unfold(corners[i].Normal)[axis] * NormalFineness);
            PackedNumbers.Write(to, column);
        }
        var values = MemoryMarshal.Cast<MeshVertex, int>(corners);
        for (var other = FirstOther; other < Size; other++)
        {
            for (var i = 0; i < column.Length; i++)
                column[i] = values[i * Size + other];
            PackedNumbers.Write(to, column);
        }
    }

    /// <summary>Reads a mesh; the skeleton must be the one to which its vertices were bound.</summary>
    public static Mesh Read(BinaryReader from, Skeleton? skeleton = null)
    {
        if (from.ReadUInt32() != Mark)
            throw new InvalidDataException("This is no mesh, or one of another version. Building the content again mends it.");
        var name = from.ReadString();
        var isBound = from.ReadBoolean();
        if (isBound && skeleton is null)
            throw new InvalidDataException($"Mesh '{name}' is bound to bones, but no skeleton came with it.");
        var levels = ReadBlock<MeshLevel>(from, name);
        var indices = PackedNumbers.Read(from, name);
        var vertices = ReadVertices(from, name);
        if (!AreBelow(indices, vertices.Length))
            throw new InvalidDataException($"Mesh '{name}' names corners beyond the {vertices.Length} that it has.");
        foreach (var level in levels)
        {
            if (level.FirstIndex < 0 || level.IndexCount < 0 || (long)level.FirstIndex + level.IndexCount > indices.Length)
                throw new InvalidDataException($"A level of mesh '{name}' lies outside its {indices.Length} indices.");
        }
        return new(name, vertices, indices, levels) { Skeleton = isBound ? skeleton : null, IsFinished = true };
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static MeshVertex[] ReadVertices(BinaryReader from, string name)
    {
        var column = ReadBytes(from, name);
        var count = PackedNumbers.CountIn(column);
        var vertices = GC.AllocateUninitializedArray<MeshVertex>(count);
        var values = MemoryMarshal.Cast<MeshVertex, int>(vertices.AsSpan());
        if (count > 0)
            PackedNumbers.Unpack(column, values, Size);
        // Stores the second half of each normal temporarily in the space for the colour, which is read later.
        for (var other = 1; other <= FirstOther; other++)
            ReadNext(values, other);
        for (var i = 0; i < count; i++)
        {
            var corner = values.Slice(i * Size, Size);
            var position = new Vector3(corner[0], corner[1], corner[2]) / Fineness;
            var normal = Fold(new Vector2(corner[FirstOther - 1], corner[FirstOther]) / NormalFineness);
            vertices[i].Position = position;
            vertices[i].Normal = normal;
        }
        for (var other = FirstOther; other < Size; other++)
            ReadNext(values, other);
        return vertices;

        void ReadNext(Span<int> corners, int place)
        {
            var next = ReadBytes(from, name);
            if (PackedNumbers.CountIn(next) != count)
                throw new InvalidDataException($"Mesh '{name}' is damaged: its corners are not whole. Building the content again mends it.");
            if (count > 0)
                PackedNumbers.Unpack(next, corners[place..], Size);
        }
    }

    /// <summary>
    /// Maps a direction to a point in a square. The upper half of the sphere of directions fills the middle of the square; the lower half
    /// is folded outward into its corners.
    /// </summary>
    static Vector2 Unfold(Vector3 normal)
    {
        var size = Math.Abs(normal.X) + Math.Abs(normal.Y) + Math.Abs(normal.Z);
        var flat = new Vector2(normal.X, normal.Z) / Math.Max(size, 1e-6f);
        return normal.Y >= 0 ? flat : new(MathF.CopySign(1 - Math.Abs(flat.Y), flat.X), MathF.CopySign(1 - Math.Abs(flat.X), flat.Y));
    }

    static Vector3 Fold(Vector2 flat)
    {
        var height = 1 - Math.Abs(flat.X) - Math.Abs(flat.Y);
        var below = Math.Max(-height, 0);
        return Vector3.Normalize(new(flat.X - MathF.CopySign(below, flat.X), height, flat.Y - MathF.CopySign(below, flat.Y)));
    }

    /// <summary>Whether all indices are valid for this number of vertices.</summary>
    internal static bool AreBelow(int[] indices, int count) => indices.Length == 0 || indices.Min() >= 0 && indices.Max() < count;

    /// <summary>Reads a block of bytes. If the file is already in memory, the bytes are not copied.</summary>
    internal static ReadOnlySpan<byte> ReadBytes(BinaryReader from, string name)
    {
        if (from.BaseStream is not MemoryStream memory || !memory.TryGetBuffer(out var all))
            return ReadBlock<byte>(from, name);
        var count = from.ReadInt32();
        Check<byte>(from, count, name);
        var start = (int)memory.Position;
        memory.Position += count;
        return all.AsSpan(start, count);
    }

    internal static T[] ReadBlock<T>(BinaryReader from, string name) where T : unmanaged
    {
        var count = from.ReadInt32();
        Check<T>(from, count, name);
        var block = GC.AllocateUninitializedArray<T>(count);
        from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(block.AsSpan()));
        return block;
    }

    static void Check<T>(BinaryReader from, int count, string name) where T : unmanaged
    {
        if (count < 0 || from.BaseStream.CanSeek && (long)count * Unsafe.SizeOf<T>() > from.BaseStream.Length - from.BaseStream.Position)
            throw new InvalidDataException($"'{name}' is damaged: it announces {count} entries that are not there. Building the content again mends it.");
    }
}
