using System.Globalization;
using System.Text.RegularExpressions;

// Texts for the guild's bulletin board.
public static partial class GuildUtil
{
    public static string GetGuildMessageNameString(GuildMessageElement ele) =>
        ele.update_date.Ticks > 0 ? $"{ele.name}({ele.update_date.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture)})" : ele.name ?? "";

    /// <summary>Returns the text of an entry on the guild's bulletin board, with colour codes removed.</summary>
    /// <param name="ele">Entry to show.</param>
    /// <param name="chrsPerLine">Characters per line; 0 for no line breaks.</param>
    /// <param name="textMax">Highest number of characters to show; 0 for all.</param>
    public static string GetGuildMessageCommentString(GuildMessageElement ele, int chrsPerLine, int textMax)
    {
        var text = ele.message ?? "";
        while (ColorCode.IsMatch(text))
            text = ColorCode.Replace(text, "*");
        if (textMax >= 1 && text.Length > textMax)
            text = text[..textMax];
        return chrsPerLine < 1 || text.Length <= chrsPerLine ? text : string.Join('\n', text.Chunk(chrsPerLine).Select(line => new string(line)));
    }

    static Regex ColorCode { get; } = new(@"\[(?:[0-9a-fA-F]{6}|-)\]");
}
