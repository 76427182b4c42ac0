using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One corner of interface geometry, in canvas units; the colour is not premultiplied.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct UiVertex(Vector2 Position, Vector2 TexCoord, uint Color);

/// <summary>Triangles that go out in one draw call: same texture, same material, same clip, and the same room over which they fade towards its edges.</summary>
public readonly record struct UiRun(int FirstIndex, int IndexCount, Texture Texture, Material? Material, Vector4 Clip, Vector4 Fade = default);

/// <summary>The finished geometry of a canvas, back to front. Kept from frame to frame while nothing changes.</summary>
public sealed class UiDrawList
{
    public UiVertex[] Vertices = new UiVertex[4096];
    public int[] Indices = new int[6144];
    public int VertexCount, IndexCount;

    /// <summary>Clip and fade are (left, bottom, right, top) in canvas units.</summary>
    public readonly List<UiRun> Runs = [];

    /// <summary>Grows whenever the geometry changes.</summary>
    public int Version;

    /// <summary>From canvas units to the screen's -1 to 1.</summary>
    public Matrix4x4 ToScreen = Matrix4x4.Identity;

    /// <summary>What the drawing device keeps for this list.</summary>
    public object? OnDevice;
}
