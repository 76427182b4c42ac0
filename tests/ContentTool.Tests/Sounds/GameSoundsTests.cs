using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using ContentTool.Sounds;

namespace ContentTool.Tests.Sounds;

/// <summary>All sounds that the game's code requests by name exist. A missing one would cause no error, only silence.</summary>
public sealed partial class GameSoundsTests
{
    static string Root([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "../../.."));

    // Finds the paths of sounds in the code. A path that the code composes at run time is cut off at its first brace.
    [GeneratedRegex(@"\b(?:Sound|bgm|voice)/\w[\w/]*(?![\w/{*])")]
    private static partial Regex SoundPath();

    [Fact]
    public void EverySoundUsedByGameExists()
    {
        var content = Path.Combine(Root(), "content");
        string[] files =
        [
            .. Directory.GetFiles(content, "*.*", SearchOption.AllDirectories).Where(file => Path.GetExtension(file) is ".tsv" or ".xml" or ".map"),
            .. new[] { "src/Client", "src/Windows" }.SelectMany(folder => Directory.GetFiles(Path.Combine(Root(), folder), "*.cs", SearchOption.AllDirectories))
            .Where(file => !file.Contains("/obj/")),
        ];
        var asked = files.SelectMany(File.ReadLines).Where(line => !line.TrimStart().StartsWith('/'))
            .SelectMany(line => SoundPath().Matches(line)).Select(match => match.Value)
            .Append("bgm/001_BGM_TITLE").Except(["Sound/AudioSourcePrefab"]).Distinct().ToArray();
        Assert.True(asked.Length > 60);
        Assert.All(asked, path => Assert.True(File.Exists(Path.Combine(content, ScoreReader.FileOf(path))), path));
    }

    [Fact]
    public void EveryMonsterPetAndMountHasSounds()
    {
        // Guild guardians need no sounds here, because they cannot be attacked in their dens.
        var monsters = Column("Monsters", "msh_name", except: "guardians.tsv")
            .SelectMany(name => (string[])[$"monster/{name}_voice", $"monster/{name}_damage", $"monster/{name}_dead"]);
        var guardians = Column("Monsters", "msh_name").Select(name => $"monster/{name}_voice");
        var pets = Column("Pets", "model_path", row => row["pet_no"] == row["base_pet_no"]).Select(name => $"pet/{name}");
        var rides = Column("Mounts", "modelPath").Select(path => $"ride/{Path.GetFileName(path)}");
        Assert.All([.. monsters, .. guardians, .. pets, .. rides], path => Assert.True(File.Exists(Path.Combine(Root(), "content", ScoreReader.FileOf("Sound/" + path))), path));
    }

    /// <summary>Returns the values in a column of a table, from all files of the table.</summary>
    static IEnumerable<string> Column(string table, string column, Func<Dictionary<string, string>, bool>? where = null, string except = "")
    {
        var tables = Path.Combine(Root(), "content/tables");
        string[] more = Directory.Exists(Path.Combine(tables, table)) ? Directory.GetFiles(Path.Combine(tables, table), "*.tsv") : [];
        foreach (var file in more.Where(file => Path.GetFileName(file) != except).Prepend(Path.Combine(tables, table + ".tsv")))
        {
            var lines = File.ReadLines(file).Where(line => line.Length > 0 && line[0] != '#').Select(line => line.Split('\t')).ToArray();
            foreach (var row in lines.Skip(1).Select(cells => lines[0].Zip(cells).ToDictionary(cell => cell.First, cell => cell.Second)))
            {
                if (where?.Invoke(row) ?? true)
                    yield return row[column];
            }
        }
    }
}
