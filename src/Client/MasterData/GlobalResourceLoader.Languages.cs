using System.Collections;
using System.IO.Compression;

public static partial class GlobalResourceLoader
{
    public static IEnumerator LoadMultilingualData(ZipArchive zip, Action<float>? dst) =>
        LoadMultilingualData(StringTable.uiLanguageType, zip, dst);

    /// <summary>Loads the translated texts of tables, if the language has any, and then the texts of the interface.</summary>
    public static IEnumerator LoadMultilingualData(LanguageType languageType, ZipArchive zip, Action<float>? dst)
    {
        var path = StringTable.WordingsPath(languageType);
        var wordings = LoadIntact(zip, path) ?? throw new InvalidDataException($"The language archive has no {EntryName(path)}.");
        // Waits for the next frame, because unpacking alone takes a whole frame.
        yield return null;
        if (StringTable.TableTextsPath(languageType) is { } textsPath && LoadIntact(zip, textsPath) is { } texts)
        {
            yield return StringTable.StringTableLoad(texts, progress => dst?.Invoke(progress * 0.5f));
            yield return StringTable.WordingDataLoad(wordings, progress => dst?.Invoke(0.5f + progress * 0.5f));
        }
        else
            yield return StringTable.WordingDataLoad(wordings, dst);
    }
}
