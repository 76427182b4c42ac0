namespace KilnEngineExtension.Color;

public static class Extension
{
    public static string ToHtmlCode(this Engine.Color color) =>
        string.Format("#{0:X2}{1:X2}{2:X2}", ToByte(color.R), ToByte(color.G), ToByte(color.B));

    private static byte ToByte(float channel) => (byte)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}
