public abstract partial class DataAbstract
{
    /// <summary>A text as the interface's language has it, if that language overrides the table's own.</summary>
    public string ReadLanguageString(int keyId, int offset, string defaultString)
    {
        if (fileName is not null
            && StringTable.uiLanguageType != LanguageType.Japanese
            && StringTable.XlsDataDictionary.TryGetValue(new(fileName, keyId, offset), out var text))
            defaultString = text;
        return UIUtil.GetModifiedMessage(defaultString) ?? "";
    }
}
