public static partial class StringTable
{
    /// <summary>Translated columns of master tables. Japanese does without them and shows the tables as they are written.</summary>
    public static readonly Dictionary<XlsDataKey, string> XlsDataDictionary = [];

    /// <summary>One text column (1 to 5) of one record.</summary>
    public readonly record struct XlsDataKey(string xlsName, int id, int offset);
}
