using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One vertex of a mesh, in the layout that the graphics card reads.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MeshVertex
{
    public const int Size = 40;

    public Vector3 Position;
    uint _normal;

    /// <summary>
    /// Colour with red in the lowest byte. The highest byte is the ambient light that reaches the vertex; 255 means open sky.
    /// </summary>
    public uint Color;

    Half _shine, _glow;
    public Vector2 TexCoord;

    /// <summary>Indices of the four bones that move the vertex, the first in the lowest byte.</summary>
    public uint Bones;

    /// <summary>Weights of the four bones, which add up to 255.</summary>
    public uint Weights;

    public MeshVertex(Vector3 position, Vector3 normal, uint color, float shine = 0, float glow = 0, Vector2 texCoord = default)
    {
        Position = position;
        Normal = normal;
        Color = color;
        Shine = shine;
        Glow = glow;
        TexCoord = texCoord;
        Weights = 255;
    }

    public Vector3 Normal
    {
        readonly get => new Vector3((int)(_normal << 22) >> 22, (int)(_normal << 12) >> 22, (int)(_normal << 2) >> 22) / 511;
        set
        {
            static uint Pack(float v) => (uint)(int)MathF.Round(Math.Clamp(v, -1, 1) * 511) & 1023;
            _normal = Pack(value.X) | Pack(value.Y) << 10 | Pack(value.Z) << 20;
        }
    }

    /// <summary>
    /// Strength of the highlight, 0 to 1. A surface with a negative value has neither a highlight nor an outline. For foliage, it is the
    /// distance by which the wind moves the vertex.
    /// </summary>
    public float Shine
    {
        readonly get => (float)_shine;
        set => _shine = (Half)value;
    }

    /// <summary>Light that the surface emits; 0 for none, 1 and above for bright lights.</summary>
    public float Glow
    {
        readonly get => (float)_glow;
        set => _glow = (Half)value;
    }

    /// <summary>Binds the vertex to up to four bones. The weights need not add up to one.</summary>
    public void Bind(ReadOnlySpan<int> bones, ReadOnlySpan<float> shares)
    {
        var sum = 0f;
        for (var i = 0; i < bones.Length; i++)
            sum += shares[i];
        Bones = 0;
        Weights = 0;
        var rest = 255;
        for (var i = bones.Length - 1; i >= 0; i--)
        {
            var share = i == 0 ? rest : Math.Min(rest, (int)MathF.Round(shares[i] / sum * 255));
            rest -= share;
            Bones |= (uint)bones[i] << i * 8;
            Weights |= (uint)share << i * 8;
        }
    }

    /// <summary>Packs a colour and its ambient light, each 0 to 1, into one integer.</summary>
    public static uint Pack(Vector3 color, float openness = 1)
    {
        static uint Byte(float v) => (uint)MathF.Round(Math.Clamp(v, 0, 1) * 255);
        return Byte(color.X) | Byte(color.Y) << 8 | Byte(color.Z) << 16 | Byte(openness) << 24;
    }
}
