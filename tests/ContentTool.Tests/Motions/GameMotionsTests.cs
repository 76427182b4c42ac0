using System.Runtime.CompilerServices;
using ContentTool.Motions;

namespace ContentTool.Tests.Motions;

/// <summary>
/// All animations that the game's code requests by name exist. They are not listed in any table, so only this test would notice a missing
/// one.
/// </summary>
public sealed class GameMotionsTests
{
    static string Content([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "../../../content"));

    static string[] NamesIn(string path) => [.. MotionReader.Read(Content(), path, fault => Assert.Fail(fault.Message)).Select(c => c.Name)];

    [Fact]
    public void CharactersHaveAllRequiredAnimations()
    {
        string[] types = ["standby", "walk", "run", "jumpa", "jumpb", "jumpc", "stepf", "dead", "deaddown", "knockback", "revival", "close"];
        Assert.Empty(types.Select(t => "cm_" + t).Except(NamesIn("motion/cm_prefab")));
    }

    [Fact]
    public void MonstersHaveAllRequiredAnimations()
    {
        var monsters = Directory.GetDirectories(Path.Combine(Content(), "models/monster")).Select(f => Path.GetFileName(f)!).ToList();
        Assert.NotEmpty(monsters);
        Assert.All(monsters, name => Assert.Empty(new[] { "standby", "move", "damage", "dead" }.Except(NamesIn($"monster/{name}/{name}"))));
    }
}
