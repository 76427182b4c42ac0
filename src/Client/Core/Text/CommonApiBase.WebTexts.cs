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
            // Keeps a text unchanged if it cannot be unescaped. Such a text was never escaped, but contains a backslash.
        }
        return UIUtil.GetModifiedMessage(text.Replace("(br)", "\n"));
    }
}
