using System.Globalization;
using System.Text.RegularExpressions;

// What stands on the board.
public static partial class GuildUtil
{
    public static string GetGuildMessageNameString(GuildMessageElement ele) =>
        ele.update_date.Ticks > 0 ? $"{ele.name}({ele.update_date.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture)})" : ele.name ?? "";

    /// <summary>The text of an entry for a cell of a fixed width.</summary>
    /// <param name="ele">The entry.</param>
    /// <param name="chrsPerLine">After how many letters a line ends; 0 for none.</param>
    /// <param name="textMax">How many letters there are at most; 0 for all.</param>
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
