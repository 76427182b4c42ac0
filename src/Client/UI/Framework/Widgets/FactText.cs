using System.Text;
using System.Text.RegularExpressions;

/// <summary>
/// Shows lines such as "Weight:10" in two columns. In texts without columns, a colon before a number is replaced by a space. A line in
/// which a space follows the colon is a normal sentence and stays unchanged.
/// </summary>
public sealed class FactText : EmojiText
{
    static readonly Regex Colon = new(@":(?=\S)"), ColonBeforeNumber = new(@":(?=[\d+-])");

    [Bound] string _labelColor = "#4F546B";
    [Bound] bool _hasColumns = true;
    string given = "", columns = "";

    protected override string Shown
    {
        get
        {
            if (!ReferenceEquals(given, base.Shown))
            {
                given = base.Shown;
                columns = InColumns(base.Shown);
            }
            return columns;
        }
    }

    string InColumns(string text)
    {
        if (!text.Contains(':'))
            return text;
        if (!_hasColumns)
            return Colon.Replace(ColonBeforeNumber.Replace(text, " "), ": ");
        var result = new StringBuilder(text.Length * 2);
        foreach (var line in text.AsSpan().TrimEnd().EnumerateLines())
        {
            var colon = line.IndexOf(':');
            if (result.Length > 0)
                result.Append('\n');
            if (colon <= 0 || colon == line.Length - 1 || char.IsWhiteSpace(line[colon + 1]))
                result.Append(line);
            else
            {
                // Keeps colour tags at the start of the line outside the label (the text before the colon), because they apply to the value
                // and may continue on the next lines.
                var label = TagsBefore(line[..colon]);
                result.Append($"{line[..label]}<color={_labelColor}>{line[label..colon]}</color>\t<b>{line[(colon + 1)..]}</b>");
            }
        }
        return result.ToString();
    }

    // Length of the colour tags before a label; 0 if the label itself is coloured, because its colour must be kept.
    static int TagsBefore(ReadOnlySpan<char> label)
    {
        var end = 0;
        while (label[end..] is ['<', ..] && label[end..].IndexOf('>') is > 0 and var length)
            end += length + 1;
        return label[end..].Contains("</", StringComparison.Ordinal) ? 0 : end;
    }
}
