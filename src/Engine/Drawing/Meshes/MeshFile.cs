using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Reads and writes meshes: name, levels, corners and indices as they lie in memory, little-endian.</summary>
public static class MeshFile
{
    const uint Mark = 0x3148534D;

    public static void Write(BinaryWriter to, Mesh mesh)
    {
        to.Write(Mark);
        to.Write(mesh.Name);
        to.Write(mesh.Skeleton is not null);
        to.Write(mesh.Levels.Length);
        to.Write(MemoryMarshal.AsBytes(mesh.Levels));
        to.Write(mesh.VertexCount);
        to.Write(MemoryMarshal.AsBytes(mesh.Vertices.AsSpan(0, mesh.VertexCount)));
        to.Write(mesh.IndexCount);
        to.Write(MemoryMarshal.AsBytes(mesh.Indices.AsSpan(0, mesh.IndexCount)));
    }

    /// <summary>Reads a mesh; the skeleton is the one that its corners were bound to.</summary>
    public static Mesh Read(BinaryReader from, Skeleton? skeleton = null)
    {
        if (from.ReadUInt32() != Mark)
            throw new InvalidDataException("This is no mesh, or one of another version. Building the content again mends it.");
        var name = from.ReadString();
        var isBound = from.ReadBoolean();
        if (isBound && skeleton is null)
            throw new InvalidDataException($"Mesh '{name}' is bound to bones, but no skeleton came with it.");
        var levels = ReadBlock<MeshLevel>(from, name);
        var vertices = ReadBlock<MeshVertex>(from, name);
        var indices = ReadBlock<int>(from, name);
        if (!AreBelow(indices, vertices.Length))
            throw new InvalidDataException($"Mesh '{name}' names corners beyond the {vertices.Length} that it has.");
        foreach (var level in levels)
        {
            if (level.FirstIndex < 0 || level.IndexCount < 0 || (long)level.FirstIndex + level.IndexCount > indices.Length)
                throw new InvalidDataException($"A level of mesh '{name}' lies outside its {indices.Length} indices.");
        }
        return new(name, vertices, indices, levels) { Skeleton = isBound ? skeleton : null, IsFinished = true };
    }

    /// <summary>Whether all indices name one of so many corners.</summary>
    internal static bool AreBelow(int[] indices, int count) => indices.Length == 0 || indices.Min() >= 0 && indices.Max() < count;

    internal static T[] ReadBlock<T>(BinaryReader from, string name) where T : unmanaged
    {
        var count = from.ReadInt32();
        var size = Unsafe.SizeOf<T>();
        if (count < 0 || from.BaseStream.CanSeek && (long)count * size > from.BaseStream.Length - from.BaseStream.Position)
            throw new InvalidDataException($"'{name}' is damaged: it announces {count} entries that are not there. Building the content again mends it.");
        var block = GC.AllocateUninitializedArray<T>(count);
        from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(block.AsSpan()));
        return block;
    }
}
