using System.Globalization;
using System.IO.Compression;

namespace LocalServer;

/// <summary>What things are called, for pages and letters. The tables are Japanese; their English texts lie with the other languages.</summary>
public sealed class ItemNames
{
    readonly GlobalResources _tables;
    readonly Dictionary<int, string> _english = [];

    public ItemNames(GlobalResources tables, string content)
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
            if (reader.ReadShortString() == "Items" && int.TryParse(reader.ReadShortString(), CultureInfo.InvariantCulture, out var no)
                && reader.ReadString() is { Length: > 0 } name)
                _english[no] = name;
        }
    }

    /// <param name="itemNo">The thing.</param>
    /// <param name="language">As in <see cref="Words"/>.</param>
    public string Of(int itemNo, string language)
    {
        var name = _tables.itemData.Find(itemNo)?.jpName ?? "";
        return new Words(_english.GetValueOrDefault(itemNo, name), name).In(language);
    }
}
