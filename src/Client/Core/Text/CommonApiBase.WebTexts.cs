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
            // A response that was not escaped may contain a single backslash; it is shown unchanged.
        }
        return UIUtil.GetModifiedMessage(text.Replace("(br)", "\n"));
    }
}
