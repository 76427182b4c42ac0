namespace SystemExtension.String;

public static class Extension
{
    /// <summary>Keeps a label from wrapping inside the text.</summary>
    public static string ToNonBreak(this string text) => text.Replace(" ", GameConstants.nonBreakSpace);

    public static string ToFlatText(this string text, bool nonBreak) => text.Replace("\n", nonBreak ? GameConstants.nonBreakSpace : " ");
}
