/// <summary>
/// All texts of the interface that are not part of a table. They are empty until the texts of the language have been loaded.
/// </summary>
public static partial class StringTable
{
    public static readonly Dictionary<TableData, string> WordingDataDictionary = [];

    static readonly Dictionary<string, TableData> ConvertTable =
        Enum.GetValues<TableData>().Where(key => key != TableData.NONE_DATA).ToDictionary(key => key.ToString());

    /// <summary>Version number that increases whenever texts have been loaded. Visible texts are updated when it changes.</summary>
    public static int TextVersion { get; private set; }

    public static string GetStringTable(TableData tableData) => WordingDataDictionary.GetValueOrDefault(tableData, "");

    public static string GetStringTable(TableData tableData, params object?[] args) => Compose(() =>
    {
        try
        {
            return string.Format(GetStringTable(tableData), [.. args.Select(arg => arg is string text ? Renewed(text) : arg)]);
        }
        catch (FormatException e)
        {
            throw new FormatException($"The {uiLanguageType} text {tableData} does not fit its {args.Length} arguments: {e.Message}", e);
        }
    });

    public static string GetStringTable(TableData tableData, TableData defaultTableData)
    {
        var text = GetStringTable(tableData);
        return text.Length > 0 ? text : GetStringTable(defaultTableData);
    }

    public static string GetStringTable(string keyStr) => GetStringTable(GetDefined(keyStr));

    public static string StringTableGetValue(string name) => GetStringTable(name);

    public static TableData GetDefined(string tableData) => ConvertTable.GetValueOrDefault(tableData, TableData.NONE_DATA);

    public static void SetStringTable(TableData tableData, string text) => WordingDataDictionary[tableData] = text;

    public static string TrimDoubleQuotes(string text)
    {
        if (text.StartsWith('"'))
            text = text[1..];
        var end = text.EndsWith('\n') ? text.Length - 1 : text.Length;
        return end > 0 && text[end - 1] == '"' ? text.Remove(end - 1, 1) : text;
    }
}
