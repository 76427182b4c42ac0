/*
 * Checks how StringTable loads its texts: wordings, translations of tables, and the built-in texts
 * that are read from the program folder. Container and Element build table files in memory, and
 * Run drives a loader, which works in steps, to its end. StringTable and ProgramFiles hold static
 * state, so the constructor sets the language and a temporary program folder before a test, and
 * Dispose puts the previous folder back.
 */
using System.Collections;

/// <summary>
/// Test classes of the same collection do not run in parallel. Otherwise they could change the
/// static texts, language and program folder during each other's tests.
/// </summary>
[Collection("engine")]
public sealed class WordingLoadTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("wordings").FullName;
    /// <summary>
    /// Field initializers run before the constructor's body, so this still gets the folder from
    /// before the test.
    /// </summary>
    readonly string _programFolder = ProgramFiles.Folder;
    readonly List<float> _progress = [];

    public WordingLoadTests()
    {
        ProgramFiles.Folder = _folder;
        // The language is static, and some tests here switch it to French, Japanese or Thai.
        // Without this line, the next test would start with that language.
        StringTable.uiLanguageType = LanguageType.English;
    }

    public void Dispose()
    {
        GameLoop.Reset();
        ProgramFiles.Folder = _programFolder;
        Directory.Delete(_folder, recursive: true);
    }

    static byte[] Container(params string[][] elements) => TableFile.Write([.. elements.Select(Element)]);

    // Returns the bytes of an element with its texts. In files of wordings, the first text has a short length field; in files of overrides,
    // the first two have one.
    static byte[] Element(string[] texts)
    {
        using var writer = new BinaryStreamWriter();
        // The number of texts decides between the two kinds of file: with two texts only the first
        // gets the short length field, with seven, as in the rows for "Skills", the first two do.
        for (var i = 0; i < texts.Length; i++)
            writer.WriteString(texts[i], isLongLen: i >= (texts.Length == 2 ? 1 : 2));
        return writer.ToBytes();
    }

    /// <summary>
    /// Runs a loader to its end and returns how often it paused. An exception in the loader comes
    /// out of this method, not out of the call that created the steps.
    /// </summary>
    static int Run(IEnumerator steps)
    {
        var pauses = 0;
        while (steps.MoveNext())
            pauses++;
        return pauses;
    }

    /// <summary>
    /// The name of the enum value is part of the file name, for example data/EnglishWordings.bytes.
    /// </summary>
    void WriteSystemWordings(LanguageType language, params string[][] texts)
    {
        Directory.CreateDirectory(Path.Combine(_folder, "data"));
        File.WriteAllBytes(Path.Combine(_folder, $"data/{language}Wordings.bytes"), Container(texts));
    }

    [Fact]
    public void LoadingTextsReplacesAllPreviousOnes()
    {
        StringTable.SetStringTable(StringTable.TableData.BackUI1, "old");
        var version = StringTable.TextVersion;
        // The call only creates the steps. Nothing is loaded before Run, so the old text is still
        // there in the next assertion. The unknown name "NoSuchText" must not stop the loading.
        var steps = StringTable.WordingDataLoad(Container(["CloseUI1", @"a\n[FF0000]b[-]"], ["NoSuchText", "x"], ["EnterUI1", ""]), _progress.Add);
        Assert.Equal("old", StringTable.GetStringTable("BackUI1"));

        Assert.Equal(0, Run(steps));
        Assert.Equal("a\n<color=#FF0000>b</color>", StringTable.GetStringTable("CloseUI1"));
        // BackUI1 is not in the file, so its old text is emptied instead of kept.
        Assert.Equal("", StringTable.GetStringTable("BackUI1"));
        Assert.Equal([1f], _progress);
        Assert.NotEqual(version, StringTable.TextVersion);
    }

    [Fact]
    public void TextLoadingPausesWhenFrameTakesTooLong()
    {
        var time = 0.0;
        // Each reading of the clock moves the time on by 0.04 seconds, so the loader finds its
        // frame too long at both elements without any real waiting.
        Clock.Follow(() => time += 0.04, new(2027, 1, 1, 0, 0, 0, TimeSpan.Zero));
        Assert.Equal(2, Run(StringTable.WordingDataLoad(Container(["CloseUI1", "a"], ["BackUI1", "b"]), _progress.Add)));
        // The values are the parts of two elements: 0/2 and 1/2 at the pauses, then 1 at the end.
        Assert.Equal([0f, 0.5f, 1f], _progress);
    }

    [Fact]
    public void DuplicateTextNameStopsLoadingWithError()
    {
        // Elements are handled in their order: the first text stays, the second one throws, and
        // BackUI1 behind it is not reached.
        var steps = StringTable.WordingDataLoad(Container(["CloseUI1", "first"], ["CloseUI1", "second"], ["BackUI1", "b"]), _progress.Add);
        Assert.Contains("CloseUI1", Assert.Throws<ArgumentException>(() => Run(steps)).Message);
        Assert.Equal("first", StringTable.GetStringTable("CloseUI1"));
        Assert.Equal("", StringTable.GetStringTable("BackUI1"));
        Assert.Empty(_progress);
    }

    [Fact]
    public void TruncatedTextFileNeverProducesNullTexts()
    {
        var file = Container(["CloseUI1", "Close"], ["BackUI1", "Back"]);
        // Cuts the file at every length below its full one. A cut may be reported with
        // InvalidDataException or load some of the texts; any other exception fails the test.
        for (var length = 0; length < file.Length; length++)
        {
            try
            {
                Run(StringTable.WordingDataLoad(file[..length], null));
            }
            catch (InvalidDataException)
            {
            }
            Assert.DoesNotContain(null, StringTable.WordingDataDictionary.Values);
        }
    }

    [Fact]
    public void TableTranslationsAreLoadedAndRemovedOnLanguageChange()
    {
        // The five texts after the number get the offsets 1 to 5. The number may have spaces
        // around it, but "12x" drops its row. In the third row, "D" replaces "B" at offset 5,
        // while the empty text at offset 1 leaves "A" in place.
        Run(StringTable.StringTableLoad(Container(
            ["Skills", " 12 ", "A", "", "", "", "B"],
            ["Skills", "12x", "bad", "", "", "", ""],
            ["Skills", "12", "", "C", "", "", "D"]), null));
        Assert.Equal(
            [(new("Skills", 12, 1), "A"), (new("Skills", 12, 2), "C"), (new("Skills", 12, 5), "D")],
            StringTable.XlsDataDictionary.OrderBy(entry => entry.Key.offset).Select(entry => (entry.Key, entry.Value)));

        // French has no translated tables here. After the switch to French, the English translations must not be shown.
        StringTable.uiLanguageType = LanguageType.French;
        // Loading wordings also removes the table translations, even if the file has no elements.
        Run(StringTable.WordingDataLoad(Container(), null));
        Assert.Empty(StringTable.XlsDataDictionary);
    }

    [Fact]
    public void BuiltInTextsFollowLanguageAndIgnoreInvalidNames()
    {
        // Names must match exactly, so "okui1" does not change OkUI1. LoginUI20 comes twice, which
        // is no error here: the later, empty text wins.
        WriteSystemWordings(LanguageType.English,
            ["OkUI1", @"O\nK"], ["okui1", "small"], ["LoginUI20", "x"], ["LoginUI20", ""], ["chatLanguageType", "3"], ["@CloseUI1", "x"], ["SystemUI12", "cut"]);
        StringTable.SystemWordingDataLoad();
        // Unlike in the loaded wordings, a backslash with n is not turned into a line break in
        // built-in texts.
        Assert.Equal("O\nK", StringTable.OkUI1);
        Assert.Equal("O\nK", StringTable.GetSystemString("OkUI1", "-"));
        // An empty text counts as present, so the given default is not returned.
        Assert.Equal("", StringTable.GetSystemString("LoginUI20", "-"));
        Assert.Equal("-", StringTable.GetSystemString("chatLanguageType", "-"));
        Assert.Equal("-", StringTable.GetSystemString("@CloseUI1", "-"));

        WriteSystemWordings(LanguageType.Japanese, ["OkUI1", "はい"]);
        StringTable.uiLanguageType = LanguageType.Japanese;
        StringTable.SystemWordingDataLoad();
        // The Japanese file has no SystemUI12. The field keeps its English text, but
        // GetSystemString knows only the names of the file loaded last and returns the default.
        Assert.Equal(("はい", "cut"), (StringTable.OkUI1, StringTable.SystemUI12));
        Assert.Equal("-", StringTable.GetSystemString("SystemUI12", "-"));
    }

    [Fact]
    public void AMissingBuiltInLanguageFallsBackToEnglish()
    {
        StringTable.uiLanguageType = LanguageType.Thai;
        // Neither a Thai nor an English file exists yet, so there is nothing to fall back to. Once
        // the English file is written, the same call succeeds.
        Assert.Throws<FileNotFoundException>(StringTable.SystemWordingDataLoad);
        WriteSystemWordings(LanguageType.English, ["RetryUI1", "Try again"]);
        StringTable.SystemWordingDataLoad();
        Assert.Equal("Try again", StringTable.RetryUI1);
    }
}
