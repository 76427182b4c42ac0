/*
 * Writes colours as "#" and six upper-case hexadecimal digits, without alpha.
 */
namespace KilnEngineExtension.Color;

public static class Extension
{
    public static string ToHtmlCode(this Color32 color) => $"#{color.r:X2}{color.g:X2}{color.b:X2}";

    public static string ToHtmlCode(this Engine.Color color) =>
        new Color32(ToByte(color.R), ToByte(color.G), ToByte(color.B), ToByte(color.A)).ToHtmlCode();

    /// <summary>
    /// Clamping comes first so that the result fits into a byte: 1.5 gives 255, and 0.5 gives 128.
    /// </summary>
    static byte ToByte(float channel) => (byte)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}
