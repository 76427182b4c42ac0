/*
 * Plays one scripted run twice with equal arguments and expects equal results, then changes the
 * first argument from 1000 to 1001 and expects another state.
 */
using System.Runtime.CompilerServices;

[Collection("engine")]
public sealed class ScriptedRunTests
{
    [Fact]
    public void IdenticalInputAndSeedGiveIdenticalGameState()
    {
        var first = ScriptedRun.Play(1000, Windows());
        Assert.InRange(first.Answers, 10, 1000);
        Assert.Equal(first, ScriptedRun.Play(1000, Windows()));
        Assert.NotEqual(first.State, ScriptedRun.Play(1001, Windows()).State);
    }

    /// <summary>
    /// The compiler supplies this source file's path, so the folder is found from the source tree,
    /// whatever the working directory.
    /// </summary>
    static string Windows([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "../../../../content/ui"));
}
