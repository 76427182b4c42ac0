using System.Runtime.CompilerServices;
using ContentTool.Sounds;

namespace ContentTool.Tests.Sounds;

/// <summary>The game asks for these sounds by name; a missing one would only be silent.</summary>
public sealed class GameSoundsTests
{
    private static string Content([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "../../../content"));

    [Fact]
    public void EverySoundThatIsAskedForIsThere()
    {
        var fields = File.ReadLines(Path.Combine(Content(), "tables/Fields.tsv")).Where(line => !line.StartsWith('#')).Select(line => line.Split('\t')).ToArray();
        var column = Array.IndexOf(fields[0], "bgm_name");
        var asked = UISoundManager.resourcePathDic.Values.Select(setting => setting.path)
            .Concat(fields.Skip(1).Select(row => row[column]))
            .Concat(Directory.GetFiles(Path.Combine(Content(), "maps"), "*.map", SearchOption.AllDirectories).SelectMany(File.ReadLines)
                .Select(line => line.Split(' ')).Where(words => words[0] is "sound" or "music").Select(words => words[1]))
            .Append("bgm/001_BGM_TITLE").Append("Sound/023_EFFECT_RECOVERY").Append("Sound/024_EFFECT_CHANT01");
        Assert.All(asked.Distinct(), path => Assert.True(File.Exists(Path.Combine(Content(), ScoreReader.FileOf(path))), path));
    }
}
