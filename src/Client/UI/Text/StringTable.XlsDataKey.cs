public static partial class StringTable
{
    /// <summary>Translations of the tables' texts. Japanese needs none, since the tables are written in it.</summary>
    public static readonly Dictionary<XlsDataKey, string> XlsDataDictionary = [];

    /// <summary>Key of a translated text: a table, a record and one of its text columns (1 to 5).</summary>
    public readonly record struct XlsDataKey(string xlsName, int id, int offset);
}
