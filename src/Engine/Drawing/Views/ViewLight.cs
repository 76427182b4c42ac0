using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Light, fog and camera data that all meshes of a view share, in the layout that the shaders read.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct ViewLight
{
    public const int MostLamps = 8;

    public Matrix4x4 ToPicture, ToShadow;

    /// <summary>The camera's place; the last number is the time in seconds.</summary>
    public Vector4 Eye;

    /// <summary>
    /// Axes of the camera, right and up scaled to half of the view at a distance of one. Their last numbers are: one divided by the
    /// distance of the character who must stay visible; the least radius of a string at that distance of one; and the share of colour that
    /// moonlight takes away.
    /// </summary>
    public Vector4 Right, Up, Forward;

    /// <summary>Direction towards the sun; the last number is the exposure.</summary>
    public Vector4 SunDirection;

    /// <summary>
    /// Colours of the light from sun, sky and ground. Their last numbers are the strength of the sun's glow, that of the stars, and the
    /// number of lamps.
    /// </summary>
    public Vector4 Sun, Sky, Ground;

    public Vector4 Zenith, Horizon, Glow;

    /// <summary>Fog: its mode (0 for the natural haze), density, start and end.</summary>
    public Vector4 Fog;
    public Vector4 FogColor;

    /// <summary>
    /// Shadow settings: the size of one pixel of the map (0 without shadows), whether edges are soft, and the distance in front of a
    /// surface at which its light is looked up, so that it does not shade itself.
    /// </summary>
    public Vector4 Shadow;

    /// <summary>Middle of the character who must stay visible, and the share by which rock in front of them has sunk.</summary>
    public Vector4 Sight;

    /// <summary>Place and reach of each lamp, then their colours.</summary>
    public Lamps LampPlaces, LampColors;

    [System.Runtime.CompilerServices.InlineArray(MostLamps)]
    public struct Lamps
    {
        Vector4 _first;
    }
}
