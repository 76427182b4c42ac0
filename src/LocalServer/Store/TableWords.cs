using System.Globalization;
using System.IO.Compression;

namespace LocalServer;

/// <summary>
/// Texts from the tables, for web pages and letters. The tables contain Japanese texts; English texts are stored with the other languages.
/// </summary>
public sealed class TableWords
{
    readonly GlobalResources _tables;
    readonly Dictionary<(string Table, int Key, int Column), string> _english = [];

    public TableWords(GlobalResources tables, string content)
    {
        _tables = tables;
        var archive = Path.Combine(content, StringTable.GetLanguageZipName(LanguageType.English));
        if (!File.Exists(archive))
            return;
        using var zip = ZipFile.OpenRead(archive);
        using var reader = new BinaryStreamReader(GlobalResourceLoader.BundleResourceLoadBin(zip, StringTable.TableTextsPath(LanguageType.English)!)!);
        foreach (var offset in DataAbstract.ReadHeader(reader).elementOffsets)
        {
            reader.Seek(offset, SeekOrigin.Begin);
            if (reader.ReadShortString() is not { } table || !int.TryParse(reader.ReadShortString(), CultureInfo.InvariantCulture, out var key))
                continue;
            for (var column = 1; column <= StringTable.OverrideColumns; column++)
            {
                if (reader.ReadString() is { Length: > 0 } text)
                    _english[(table, key, column)] = text;
            }
        }
    }

    /// <summary>Name of an item.</summary>
    /// <param name="itemNo">ID of the item.</param>
    /// <param name="language">Languages in the form that <see cref="Words"/> expects.</param>
    public string Of(int itemNo, string language) => Of("Items", itemNo, 1, _tables.itemData.Find(itemNo)?.jpName ?? "").In(language);

    /// <param name="table">Name of the table.</param>
    /// <param name="key">Key of the row.</param>
    /// <param name="column">ID of the text in <see cref="RecordCodec.Str8(ref string, int, int, string)"/>.</param>
    /// <param name="text">Japanese text from the row.</param>
    public Words Of(string table, int key, int column, string text) => new(_english.GetValueOrDefault((table, key, column), text), text);
}
