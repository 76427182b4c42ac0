using System.Collections;
using System.Globalization;

public static partial class StringTable
{
    const int SliceMilliseconds = 10;

    /// <summary>Number of text columns in a table that can be translated.</summary>
    public const int OverrideColumns = 5;

    static LanguageType _xlsDataLanguage;

    /// <summary>Loads the texts of the interface over several frames. Texts that have not been read yet are empty.</summary>
    public static IEnumerator WordingDataLoad(byte[] bytes, Action<float>? dst) => LoadElements(bytes, dst, EmptyWordings, ReadWording);

    /// <summary>Loads the translations of the table texts. The tables must be read again afterwards.</summary>
    public static IEnumerator StringTableLoad(byte[] bytes, Action<float>? dst) => LoadElements(bytes, dst, EmptyOverrides, ReadOverrides);

    public static void StringTableSetValue2(string name, string val)
    {
        var key = GetDefined(name);
        if (key == TableData.NONE_DATA)
            return;
        WordingDataDictionary.Add(key, val);
        Compose(() => GetStringTable(key));
    }

    static IEnumerator LoadElements(byte[] bytes, Action<float>? progress, Action empty, Func<BinaryStreamReader, bool> read)
    {
        empty();
        var watch = Stopwatch.StartNew();
        using var reader = new BinaryStreamReader(bytes);
        var offsets = DataAbstract.ReadHeader(reader).elementOffsets;
        for (var i = 0; i < offsets.Length; i++)
        {
            reader.Seek(offsets[i], SeekOrigin.Begin);
            if (!read(reader) || watch.ElapsedMilliseconds <= SliceMilliseconds)
                continue;
            progress?.Invoke((float)i / offsets.Length);
            yield return null;
            watch.Restart();
        }
        TellNewTexts();
        progress?.Invoke(1);
    }

    static void EmptyWordings()
    {
        WordingDataDictionary.Clear();
        // Clears the translations of the previous language if there are no translated tables for the new one.
        if (uiLanguageType != LanguageType.Japanese && uiLanguageType != _xlsDataLanguage)
            XlsDataDictionary.Clear();
    }

    static void EmptyOverrides()
    {
        XlsDataDictionary.Clear();
        _xlsDataLanguage = uiLanguageType;
    }

    static bool ReadWording(BinaryStreamReader reader)
    {
        var (name, text) = ReadNameAndText(reader);
        StringTableSetValue2(name, text);
        return true;
    }

    static (string Name, string Text) ReadNameAndText(BinaryStreamReader reader)
    {
        var name = reader.ReadShortString() ?? throw new InvalidDataException("The wordings end within a name.");
        return (name, UIUtil.GetModifiedMessage(reader.ReadString()) ?? "");
    }

    static bool ReadOverrides(BinaryStreamReader reader)
    {
        var table = reader.ReadShortString();
        if (table is null || !int.TryParse(reader.ReadShortString(), CultureInfo.InvariantCulture, out var id))
            return false;
        for (var column = 1; column <= OverrideColumns; column++)
        {
            var text = UIUtil.GetModifiedMessage(reader.ReadString());
            if (!string.IsNullOrEmpty(text))
                XlsDataDictionary[new(table, id, column)] = text;
        }
        return true;
    }
}
