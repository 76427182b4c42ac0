using System.Text.Json;

public partial class CommonUtilBase
{
    public static bool WwwHasHttpErrorWithout404(IWebRequest result) =>
        result.Error is not null && IsPlainHttp(result) && !WwwHasHttpError404(result.Error);

    public static bool WwwHasHttpError404(IWebRequest result) =>
        result.Error is not null && IsPlainHttp(result) && WwwHasHttpError404(result.Error);

    public static bool WwwHasHttpError404(string error) =>
        error.StartsWith("404", StringComparison.Ordinal) || error.StartsWith("java.io.FileNotFoundException", StringComparison.Ordinal);

    public static bool HasTimeoutError(string? error) => error?.Contains("timeout", StringComparison.OrdinalIgnoreCase) == true;

    public static JsonElement[,]? GetJSONObjects(JsonElement objList, IReadOnlyList<string> fldNames)
    {
        var table = new JsonElement[objList.GetArrayLength(), fldNames.Count];
        for (var row = 0; row < table.GetLength(0); row++)
        {
            for (var column = 0; column < fldNames.Count; column++)
            {
                if (objList[row].ValueKind != JsonValueKind.Object ||
                    !objList[row].TryGetProperty(fldNames[column], out table[row, column]))
                    return null;
            }
        }
        return table;
    }

    static bool IsPlainHttp(IWebRequest result) => result.Url.StartsWith("http:", StringComparison.Ordinal);
}
