/*
 * Builds text tables with TextStep and reads them back through the game's own StringTable. Write
 * puts files under texts, Build runs the step alone, and Load opens the archive of one language.
 * Language and texts are static in StringTable, so a loaded language stays active until the next
 * Load; TableNamesAreTranslatedIntoOtherLanguages relies on that. The error tests check only that
 * the build fails and that the log names the cause.
 */
using System.Collections;
using System.IO.Compression;
using ContentTool.Build;
using ContentTool.Texts;

namespace ContentTool.Tests.Texts;

/// <summary>
/// Shares its collection with other tests that use static engine state, so that they run one after
/// another.
/// </summary>
[Collection("engine")]
public sealed class TextStepTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("texts").FullName;
    readonly StringWriter _log = new();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    void Write(string file, string text)
    {
        var path = Path.Combine(_folder, "texts", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    bool Build() => new ContentBuild(_folder, Path.Combine(_folder, "baked"), _log).Run([new TextStep()]);

    string Load(LanguageType language, string key)
    {
        // The language must be set first, because the name of the archive depends on it.
        StringTable.uiLanguageType = language;
        using var archive = ZipFile.OpenRead(Path.Combine(_folder, "baked", StringTable.GetLanguageZipName()));
        Run(GlobalResourceLoader.LoadMultilingualData(archive, null));
        return StringTable.GetStringTable(key);
    }

    /// <summary>
    /// Steps an iterator to its end and does the same with any iterator it yields. Calling MoveNext
    /// alone would skip the work of the inner ones.
    /// </summary>
    static void Run(IEnumerator steps)
    {
        while (steps.MoveNext())
        {
            if (steps.Current is IEnumerator inner)
                Run(inner);
        }
    }

    [Fact]
    public void GameReadsTranslatedTextsWithEnglishFallback()
    {
        // The file holds a backslash and an n, since a real line break would end the row; the game
        // must receive a line break. BackUI1 has no Japanese cell.
        Write("a.tsv", "key\tEnglish\tJapanese\nCloseUI1\tClose\\nit\t閉じる\nBackUI1\tBack\n");
        // Files may have different language columns. Vietnamese stands in none of them, so BackUI1
        // must fall back to English there.
        Write("b.tsv", "key\tEnglish\tThai\nEnterUI1\t{0} goes\tไป {0}\n");
        Write("system/w.tsv", "key\tEnglish\tJapanese\nOkUI1\tOK\t了解\nLoginUI20\tStop\n");
        Assert.True(Build(), _log.ToString());

        Assert.Equal("Close\nit", Load(LanguageType.English, "CloseUI1"));
        Assert.Equal("閉じる", Load(LanguageType.Japanese, "CloseUI1"));
        Assert.Equal("Back", Load(LanguageType.Japanese, "BackUI1"));
        Assert.Equal("ไป {0}", Load(LanguageType.Thai, "EnterUI1"));
        Assert.Equal("Back", Load(LanguageType.Vietnamese, "BackUI1"));

        // The texts under system are found through ProgramFiles.Folder instead of an archive. The
        // static folder is put back before the assertion, so a failed comparison does not leave it
        // changed.
        var programFolder = ProgramFiles.Folder;
        ProgramFiles.Folder = Path.Combine(_folder, "baked", TextStep.ProgramFolder);
        StringTable.uiLanguageType = LanguageType.Japanese;
        StringTable.SystemWordingDataLoad();
        ProgramFiles.Folder = programFolder;
        Assert.Equal(("了解", "Stop"), (StringTable.OkUI1, StringTable.GetSystemString("LoginUI20", "")));
    }

    [Fact]
    public void TableNamesAreTranslatedIntoOtherLanguages()
    {
        Write("tables/HelpBook.tsv", "key\tEnglish\tThai\nHelpBook/3/1\tSkills\tทักษะ\n");
        Assert.True(Build(), _log.ToString());
        var table = new HelpBookData();
        // The table has no records, so the names below can only come from the texts or from the
        // third argument of ReadLanguageString.
        table.Create(TableFile.Write([]));
        string Name(LanguageType language)
        {
            // Called only to make the language active; the returned text does not matter.
            Load(language, "CloseUI1");
            return table.ReadLanguageString(3, 1, "スキル");
        }
        // Japanese has no column in the file, so the name passed in is kept. The other two come
        // from the key HelpBook/3/1: table, record, column.
        Assert.Equal(("スキル", "Skills", "ทักษะ"), (Name(LanguageType.Japanese), Name(LanguageType.English), Name(LanguageType.Thai)));
    }

    /// <summary>
    /// Keys are compared with regard to case, and system has its own set: BackUI1 is valid in a.tsv
    /// but unknown there. Placeholders must agree between languages, so {1} against {0} and {1} is
    /// refused.
    /// </summary>
    [Theory]
    [InlineData("a.tsv", "closeui1\tx", "a.tsv(2): error: The game knows no text closeui1.")]
    [InlineData("tables/a.tsv", "HelpBook/3\tx", "tables/a.tsv(2): error: HelpBook/3 names no text of a table.")]
    [InlineData("system/a.tsv", "BackUI1\tx", "system/a.tsv(2): error: The game knows no text BackUI1.")]
    [InlineData("a.tsv", "CloseUI1\tx\nCloseUI1\ty", "a.tsv(3): error: CloseUI1 stands in texts/a.tsv(2) already.")]
    [InlineData("a.tsv", "CloseUI1\t{0} of {1}\t{1}", "The Japanese text of CloseUI1 has the placeholders {1}, but the English one has {0} {1}.")]
    [InlineData("a.tsv", "CloseUI1\tbrace }", "a brace without its partner")]
    [InlineData("a.tsv", "QuestDirectClearUI3\t{{0}}", "must be without braces")]
    [InlineData("a.tsv", "CloseUI1\t\tx", "CloseUI1 has no English text")]
    [InlineData("a.tsv", "SortName1\tName\tA\nSortName2\tname\tA", "SortName1 and SortName2 must differ in Japanese")]
    public void TextErrorsReportFileLineAndCause(string file, string lines, string message)
    {
        Write(file, "key\tEnglish\tJapanese\n" + lines);
        Assert.False(Build());
        Assert.Contains(message, _log.ToString());
    }

    /// <summary>
    /// One case each for a missing English column, an unknown language and a language given twice.
    /// </summary>
    [Theory]
    [InlineData("key\tLatin", "The columns are key, English")]
    [InlineData("key\tEnglish\tBengali", "Bengali is not one of the languages")]
    [InlineData("key\tEnglish\tThai\tThai", "Thai stands over two columns")]
    public void TextFileWithWrongColumnsIsRefused(string header, string message)
    {
        Write("a.tsv", header + "\nCloseUI1\tx");
        Assert.False(Build());
        Assert.Contains(message, _log.ToString());
    }

    [Fact]
    public void TooLongTextIsRefused()
    {
        // This character takes three bytes in UTF-8, so 11,000 of them make 33,000 bytes.
        Write("a.tsv", $"key\tEnglish\nCloseUI1\t{new string('あ', 11_000)}");
        Assert.False(Build());
        Assert.Contains("is longer than", _log.ToString());
    }
}
