using System.Text.RegularExpressions;

public partial class CommonApiBase : CommonUtilBase
{
    public static string GetWebAPIResponseText(string text)
    {
        try
        {
            text = Regex.Unescape(text);
        }
        catch (ArgumentException)
        {
            // Keeps the text unchanged if it cannot be unescaped, because it was not escaped and contains a single backslash.
        }
        return UIUtil.GetModifiedMessage(text.Replace("(br)", "\n"));
    }
}
