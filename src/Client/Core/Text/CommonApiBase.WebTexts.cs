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
            // An answer that was not escaped may hold a lone backslash; it is shown as it came.
        }
        return UIUtil.GetModifiedMessage(text.Replace("(br)", "\n"));
    }
}
