public static partial class StringTable
{
    /// <summary>Translations of the table texts. For Japanese this is empty, because the tables are written in Japanese.</summary>
    public static readonly Dictionary<XlsDataKey, string> XlsDataDictionary = [];

    /// <summary>Key of a translated text: the table, the record's ID, and the number of the text column (1 to 5).</summary>
    public readonly record struct XlsDataKey(string xlsName, int id, int offset);
}
