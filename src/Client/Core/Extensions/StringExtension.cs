namespace SystemExtension.String;

public static class Extension
{
    /// <summary>Replaces spaces by non-breaking ones, so that a label does not wrap within the text.</summary>
    public static string ToNonBreak(this string text) => text.Replace(" ", GameConstants.nonBreakSpace);

    public static string ToFlatText(this string text, bool nonBreak) => text.Replace("\n", nonBreak ? GameConstants.nonBreakSpace : " ");
}
