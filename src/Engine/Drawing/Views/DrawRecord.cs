using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Data of one drawn mesh for the graphics card: colour, flash colour, share of the sky's light, and the matrix that places the mesh in the
/// world. For meshes with bones, the index of the first bone replaces the matrix.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public struct DrawRecord
{
    /// <summary>Size of a record, in units of four floats.</summary>
    public const int Units = 5;

    public Vector4 Color, Flash, RowX, RowY, RowZ;

    /// <summary>Whether the matrix mirrors the mesh, which reverses the order of the corners in each triangle.</summary>
    internal readonly bool IsMirrored => Vector3.Dot(RowX.AsVector3(), Vector3.Cross(RowY.AsVector3(), RowZ.AsVector3())) < 0;

    /// <summary>Writes the matrix that places the mesh in the world, as three rows: one for each coordinate of the result.</summary>
    public void Place(in Matrix4x4 world)
    {
        RowX = new(world.M11, world.M21, world.M31, world.M41);
        RowY = new(world.M12, world.M22, world.M32, world.M42);
        RowZ = new(world.M13, world.M23, world.M33, world.M43);
    }
}

/// <summary>
/// One draw call: a range of a mesh's indices, drawn once for each copy of the mesh. Meshes with an outline get a dark edge.
/// </summary>
public readonly record struct DrawBatch(Mesh Mesh, int FirstIndex, int IndexCount, Material Material, Shader Shader, int FirstRecord, int Count,
    bool IsFaded, bool IsOutlined, bool IsSolid, bool IsMirrored);
