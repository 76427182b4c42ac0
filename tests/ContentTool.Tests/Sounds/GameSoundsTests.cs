using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using ContentTool.Sounds;

namespace ContentTool.Tests.Sounds;

/// <summary>The game asks for sounds by name; a missing one would only be silent.</summary>
public sealed partial class GameSoundsTests
{
    static string Root([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "../../.."));

    // Ends where the name does; names that are put together in the code end with a brace.
    [GeneratedRegex(@"\b(?:Sound|bgm|voice)/\w[\w/]*(?![\w/{*])")]
    private static partial Regex SoundPath();

    [Fact]
    public void EverySoundThatIsAskedForIsThere()
    {
        var content = Path.Combine(Root(), "content");
        string[] files =
        [
            .. Directory.GetFiles(content, "*.*", SearchOption.AllDirectories).Where(file => Path.GetExtension(file) is ".tsv" or ".xml" or ".map"),
            .. new[] { "src/Client", "src/Windows" }.SelectMany(folder => Directory.GetFiles(Path.Combine(Root(), folder), "*.cs", SearchOption.AllDirectories)).Where(file => !file.Contains("/obj/")),
        ];
        var asked = files.SelectMany(File.ReadLines).Where(line => !line.TrimStart().StartsWith('/')).SelectMany(line => SoundPath().Matches(line)).Select(match => match.Value)
            .Append("bgm/001_BGM_TITLE").Except(["Sound/AudioSourcePrefab"]).Distinct().ToArray();
        Assert.True(asked.Length > 60);
        Assert.All(asked, path => Assert.True(File.Exists(Path.Combine(content, ScoreReader.FileOf(path))), path));
    }
}
