public static partial class StringTable
{
    // Translated columns of master tables. Japanese does without them and shows the tables as they are written.
    public static readonly Dictionary<XlsDataKey, string> XlsDataDictionary = [];

    // One text column (1 to 5) of one record.
    public readonly record struct XlsDataKey(string xlsName, int id, int offset);
}
