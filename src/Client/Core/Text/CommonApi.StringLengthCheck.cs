using System.Globalization;

public partial class CommonApi
{
    /// <summary>Cuts a text to the given number of visible characters.</summary>
    public static string StringLengthCheck(string? in_text, int textMax)
    {
        var info = new StringInfo(in_text ?? "");
        if (textMax <= 0)
            return "";
        return info.LengthInTextElements > textMax ? info.SubstringByTextElements(0, textMax) : info.String;
    }
}
