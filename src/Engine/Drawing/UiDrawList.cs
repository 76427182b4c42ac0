using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One vertex of the interface, in canvas units; its colour is not premultiplied.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct UiVertex(Vector2 Position, Vector2 TexCoord, uint Color);

/// <summary>
/// Triangles for one draw call. They share a texture, a material, a clipping rectangle, and the width within which they fade out at the
/// edges of this rectangle.
/// </summary>
public readonly record struct UiRun(int FirstIndex, int IndexCount, Texture Texture, Material? Material, Vector4 Clip, Vector4 Fade = default);

/// <summary>The finished geometry of a canvas, sorted from back to front. It is kept from frame to frame while nothing changes.</summary>
public sealed class UiDrawList
{
    public UiVertex[] Vertices = new UiVertex[4096];
    public int[] Indices = new int[6144];
    public int VertexCount, IndexCount;

    /// <summary>Draw calls in order. Their clipping rectangles are (left, bottom, right, top) in canvas units.</summary>
    public readonly List<UiRun> Runs = [];

    /// <summary>Number that increases whenever the geometry changes.</summary>
    public int Version;

    /// <summary>Matrix from canvas units to screen coordinates from -1 to 1.</summary>
    public Matrix4x4 ToScreen = Matrix4x4.Identity;

    /// <summary>Data that the drawing device keeps for this canvas.</summary>
    public object? OnDevice;
}
