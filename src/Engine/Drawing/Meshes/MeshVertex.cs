using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One corner of a mesh as the graphics card reads it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MeshVertex
{
    public const int Size = 40;

    public Vector3 Position;
    uint _normal;

    /// <summary>Red in the lowest byte; the highest byte is the light that reaches the place from all around, 255 in the open.</summary>
    public uint Color;

    Half _shine, _glow;
    public Vector2 TexCoord;

    /// <summary>Four numbers of bones, the first in the lowest byte.</summary>
    public uint Bones;

    /// <summary>The four bones' shares, 255 together.</summary>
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

    /// <summary>Strength of the highlight, 0 to 1; below zero also keeps the outline away. For foliage: how far the wind moves it.</summary>
    public float Shine
    {
        readonly get => (float)_shine;
        set => _shine = (Half)value;
    }

    /// <summary>Light of its own, 0 to 1 and above.</summary>
    public float Glow
    {
        readonly get => (float)_glow;
        set => _glow = (Half)value;
    }

    /// <summary>Binds the corner to up to four bones; the shares need not add up to one.</summary>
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

    /// <summary>A colour and the light from all around, each 0 to 1, as one number.</summary>
    public static uint Pack(Vector3 color, float openness = 1)
    {
        static uint Byte(float v) => (uint)MathF.Round(Math.Clamp(v, 0, 1) * 255);
        return Byte(color.X) | Byte(color.Y) << 8 | Byte(color.Z) << 16 | Byte(openness) << 24;
    }
}
