public static partial class StringTable
{
    // Translated columns of master tables; empty for Japanese, the language in which the tables are written.
    public static readonly Dictionary<XlsDataKey, string> XlsDataDictionary = [];

    // One text column (1 to 5) of one record.
    public readonly record struct XlsDataKey(string xlsName, int id, int offset);
}
