using System.Runtime.CompilerServices;
using ContentTool.Build;
using ContentTool.Texts;

namespace ContentTool.Tests.Texts;

public sealed class WordingRulesTests : IDisposable
{
    static readonly string Root = Path.GetFullPath(Path.Combine(SourceFolder(), "../../.."));

    readonly string _folder = Directory.CreateTempSubdirectory("words").FullName;
    readonly StringWriter _log = new();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    static string SourceFolder([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;

    StepContext Write(params (string File, string Text)[] files)
    {
        foreach (var (file, text) in files)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(_folder, file))!);
            File.WriteAllText(Path.Combine(_folder, file), text);
        }
        return new(_folder, _folder, "", _log);
    }

    [Fact]
    public void ForbiddenWordsAreReportedWithFileAndReplacement()
    {
        var context = Write(
            ("texts/words/avoid.tsv", "language\tnot\tbut\nEnglish\t\\bcar\\b\tcart\nboth\t\\d %\t12%\n"),
            ("texts/a.tsv", "key\tEnglish\tJapanese\nCloseUI1\tMy car\t車 5 %\nBackUI1\tA carpet\t車\n"),
            ("tables/Tips.tsv", "id\ttext\ticon\n1\tA car\tcar\n"),
            ("texts/japanese/Tips.tsv", "id\ttext\n1\t車\n"));
        WordingRules.Read(context).Run(context, TextSource.Read(context, "texts"));
        Assert.Equal("""
            texts/a.tsv(2): note: The English text says 'car'. Write cart.
            texts/a.tsv(2): note: The Japanese text says '5 %'. Write 12%.
            tables/Tips.tsv(2): note: The English text says 'car'. Write cart.

            """, _log.ToString(), ignoreLineEndingDifferences: true);
    }

    [Theory]
    [InlineData("English\t(\tx")]
    [InlineData("French\tx\ty")]
    [InlineData("both\tx")]
    public void InvalidWordingRuleIsReported(string rule)
    {
        var context = Write(("texts/words/avoid.tsv", "language\tnot\tbut\n" + rule));
        WordingRules.Read(context);
        Assert.Contains("texts/words/avoid.tsv(2): error: ", _log.ToString());
    }

    [Fact]
    public void GameTextsFollowWordingRules()
    {
        var context = new StepContext(Path.Combine(Root, "content"), _folder, "", _log);
        var rules = WordingRules.Read(context);
        rules.Run(context, [.. TextSource.Read(context, "texts"), .. TextSource.Read(context, "texts/system"), .. TextSource.Read(context, "texts/server")]);
        foreach (var (folder, language) in ((string, LanguageType)[])[("en", LanguageType.English), ("ja", LanguageType.Japanese)])
        {
            foreach (var page in Directory.GetFiles(Path.Combine(Root, "src/LocalServer/Web/Help", folder)))
                foreach (var slip in rules.Slips(language, File.ReadAllText(page)))
                    _log.WriteLine($"{page}: {slip}");
        }
        Assert.Equal("", _log.ToString());
    }
}
