using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One vertex of the interface, in canvas units; its colour is not premultiplied.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct UiVertex(Vector2 Position, Vector2 TexCoord, uint Color);

/// <summary>
/// Triangles for one draw call. They share texture, material, clipping rectangle, and the width over which they fade out at its edges.
/// </summary>
public readonly record struct UiRun(int FirstIndex, int IndexCount, Texture Texture, Material? Material, Vector4 Clip, Vector4 Fade = default);

/// <summary>The finished geometry of a canvas, back to front. Kept from frame to frame while nothing changes.</summary>
public sealed class UiDrawList
{
    public UiVertex[] Vertices = new UiVertex[4096];
    public int[] Indices = new int[6144];
    public int VertexCount, IndexCount;

    /// <summary>Draw calls in their order. Their clipping rectangles are (left, bottom, right, top) in canvas units.</summary>
    public readonly List<UiRun> Runs = [];

    /// <summary>Grows whenever the geometry changes.</summary>
    public int Version;

    /// <summary>Matrix from canvas units to screen coordinates from -1 to 1.</summary>
    public Matrix4x4 ToScreen = Matrix4x4.Identity;

    /// <summary>Data of the drawing device for this list.</summary>
    public object? OnDevice;
}
