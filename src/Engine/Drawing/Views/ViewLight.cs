using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Everything that is the same for all that one camera draws, as the shaders read it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct ViewLight
{
    public const int MostLamps = 8;

    public Matrix4x4 ToPicture, ToShadow;

    /// <summary>The camera's place; the last number is the time in seconds.</summary>
    public Vector4 Eye;

    /// <summary>
    /// The camera's axes, as long as half of what it sees at a distance of one. Right ends with one by the distance of whom it
    /// keeps in view, up with the radius there of the thinnest string, forward with how much moonlight takes of the colours.
    /// </summary>
    public Vector4 Right, Up, Forward;

    /// <summary>Where the sun stands; the last number is the exposure.</summary>
    public Vector4 SunDirection;

    /// <summary>The last numbers are: strength of the sun's glow, stars, number of lamps.</summary>
    public Vector4 Sun, Sky, Ground;

    public Vector4 Zenith, Horizon, Glow;

    /// <summary>Mode (0 is the natural haze), density, start and end.</summary>
    public Vector4 Fog;
    public Vector4 FogColor;

    /// <summary>
    /// Size of one shadow pixel, or 0 without a shadow map; whether their edges are soft; how far before a surface its light
    /// is looked up, so that it does not shade itself.
    /// </summary>
    public Vector4 Shadow;

    /// <summary>The middle of whom the camera keeps in view, and how far the rock on the way to him has sunk.</summary>
    public Vector4 Sight;

    /// <summary>Place and reach of each lamp, then their colours.</summary>
    public Lamps LampPlaces, LampColors;

    [System.Runtime.CompilerServices.InlineArray(MostLamps)]
    public struct Lamps
    {
        Vector4 _first;
    }
}
