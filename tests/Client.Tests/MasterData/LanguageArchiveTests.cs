using System.Collections;
using System.IO.Compression;

[Collection("engine")]
public sealed class LanguageArchiveTests : IDisposable
{
    readonly List<float> _progress = [];
    readonly MemoryStream _stream = new();

    public void Dispose() => _stream.Dispose();

    ZipArchive Archive(params string[] names)
    {
        using (var zip = new ZipArchive(_stream, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var name in names)
            {
                using var entry = zip.CreateEntry(name + ".bytes").Open();
                entry.Write(TableFile.Write([name.EndsWith("Texts") ? Element(name, "Items", "7") : Element(name, "CloseUI1")]));
            }
        }
        return new(_stream);
    }

    static byte[] Element(string text, params string[] names)
    {
        using var writer = new BinaryStreamWriter();
        foreach (var name in names)
            writer.WriteString(name, isLongLen: false);
        writer.WriteString(text, isLongLen: true);
        return writer.ToBytes();
    }

    static void Run(IEnumerator steps)
    {
        while (steps.MoveNext())
        {
            if (steps.Current is IEnumerator inner)
                Run(inner);
        }
    }

    [Theory]
    [InlineData(LanguageType.Korean, "HangulTexts", "KoreanWordings")]
    [InlineData(LanguageType.Bengali, "EnglishTexts", "EnglishWordings")]
    [InlineData(LanguageType.Thai, "ThaiTexts", "ThaiWordings")]
    public void TranslatedTablesAreLoadedBeforeInterfaceTexts(LanguageType language, string texts, string wordings)
    {
        StringTable.uiLanguageType = language;
        using var zip = Archive(texts, wordings);
        Run(GlobalResourceLoader.LoadMultilingualData(zip, _progress.Add));
        Assert.Equal(texts, StringTable.XlsDataDictionary[new("Items", 7, 1)]);
        Assert.Equal(wordings, StringTable.GetStringTable("CloseUI1"));
        Assert.Equal([0.5f, 1f], _progress);
    }

    [Fact]
    public void JapaneseLoadsOnlyInterfaceTexts()
    {
        StringTable.uiLanguageType = LanguageType.Japanese;
        using var zip = Archive("JapaneseTexts", "JapaneseWordings");
        Run(GlobalResourceLoader.LoadMultilingualData(zip, _progress.Add));
        Assert.Equal("JapaneseWordings", StringTable.GetStringTable("CloseUI1"));
        Assert.Equal([1f], _progress);
    }

    [Fact]
    public void LanguageArchiveWithoutInterfaceTextsKeepsPreviousTexts()
    {
        StringTable.SetStringTable(StringTable.TableData.CloseUI1, "kept");
        using var zip = Archive("ThaiTexts");
        var error = Assert.Throws<InvalidDataException>(() => Run(GlobalResourceLoader.LoadMultilingualData(LanguageType.Thai, zip, null)));
        Assert.Contains("ThaiWordings.bytes", error.Message);
        Assert.Equal("kept", StringTable.GetStringTable("CloseUI1"));
    }
}
