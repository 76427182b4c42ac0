using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Light, fog and camera data that all meshes of a view share, in the layout that the shaders read.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct ViewLight
{
    public const int MostLamps = 8;

    public Matrix4x4 ToPicture, ToShadow;

    /// <summary>Position of the camera; the fourth value is the time in seconds.</summary>
    public Vector4 Eye;

    /// <summary>
    /// Axes of the camera. Right and up are scaled to half of the visible area at a distance of one metre. The fourth values are: one
    /// divided by the distance of the character who must stay visible; the least radius at which cords are drawn at a distance of one
    /// metre; and the share of colour that moonlight takes away.
    /// </summary>
    public Vector4 Right, Up, Forward;

    /// <summary>Direction towards the sun; the fourth value is the exposure.</summary>
    public Vector4 SunDirection;

    /// <summary>
    /// Colours of the light from sun, sky and ground. The fourth values are the strength of the sun's glow, the brightness of the stars,
    /// and the number of lamps.
    /// </summary>
    public Vector4 Sun, Sky, Ground;

    public Vector4 Zenith, Horizon, Glow;

    /// <summary>Fog: its mode (0 for the natural haze), its density, and the distances at which it starts and ends.</summary>
    public Vector4 Fog;
    public Vector4 FogColor;

    /// <summary>
    /// Shadow settings: the size of one pixel of the shadow map (0 without shadows), whether edges are soft, and the distance in front of a
    /// surface at which its shadow is tested, so that the surface does not shade itself.
    /// </summary>
    public Vector4 Shadow;

    /// <summary>Middle of the character who must stay visible, and how far rock in front of the character has sunk, from 0 to 1.</summary>
    public Vector4 Sight;

    /// <summary>Position and range of each lamp, then the colour of each lamp.</summary>
    public Lamps LampPlaces, LampColors;

    [System.Runtime.CompilerServices.InlineArray(MostLamps)]
    public struct Lamps
    {
        Vector4 _first;
    }
}
