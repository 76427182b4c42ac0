using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// What the graphics card knows of one drawn thing: colour, flash (and its share of the sky's light) and place. A body with
/// bones has the number of its first bone in place of rows.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public struct DrawRecord
{
    /// <summary>Four-float units a record takes.</summary>
    public const int Units = 5;

    public Vector4 Color, Flash, RowX, RowY, RowZ;

    /// <summary>Whether left and right have changed places, so that the corners of each triangle run the other way round.</summary>
    internal readonly bool IsMirrored => Vector3.Dot(RowX.AsVector3(), Vector3.Cross(RowY.AsVector3(), RowZ.AsVector3())) < 0;

    /// <summary>Writes a placement as three rows, one for each axis of the result.</summary>
    public void Place(in Matrix4x4 world)
    {
        RowX = new(world.M11, world.M21, world.M31, world.M41);
        RowY = new(world.M12, world.M22, world.M32, world.M42);
        RowZ = new(world.M13, world.M23, world.M33, world.M43);
    }
}

/// <summary>One draw call: a stretch of a mesh, drawn for each of the records from the first on. Outlined ones get a dark edge.</summary>
public readonly record struct DrawBatch(Mesh Mesh, int FirstIndex, int IndexCount, Material Material, Shader Shader, int FirstRecord, int Count,
    bool IsFaded, bool IsOutlined, bool IsSolid, bool IsMirrored);
