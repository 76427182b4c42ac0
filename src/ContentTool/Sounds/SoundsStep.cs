using ContentTool.Build;

namespace ContentTool.Sounds;

/// <summary>Renders the scores to sound files, one for each path that the game loads.</summary>
public sealed class SoundsStep : IContentStep
{
    /// <summary>Folder of scores that are only used by other scores.</summary>
    const string Shared = "parts/";

    public string Name => "sounds";
    public IReadOnlyList<string> Inputs => ["sounds"];
    public IReadOnlyList<string> Outputs => [StepContext.Assets];

    public void Run(StepContext context)
    {
        var paths = context.Paths("sounds", ScoreReader.Ending);
        string[] shared = [.. paths.Where(IsShared).Select(ScoreReader.FileOf)];
        // Starts with the music, because it takes the longest.
        var jobs = paths.Where(path => !IsShared(path)).OrderByDescending(path => new FileInfo(Path.Combine(context.Content, ScoreReader.FileOf(path))).Length)
            .Select(path => Job(context.Content, path, shared));
        new BakeCache(context, "sounds", "synthesis/").Bake([.. jobs]);
    }

    static bool IsShared(string path) => path.StartsWith(Shared, StringComparison.Ordinal);

    static BakeJob Job(string content, string path, string[] shared)
    {
        var isLoop = ScoreReader.KindOf(content, path) != ScoreKind.Effect;
        return new($"{StepContext.Assets}/{path}{(isLoop ? ".ogg" : ".wav")}", [ScoreReader.FileOf(path), .. shared], report =>
        {
            var isSound = true;
            var score = ScoreReader.Read(content, path, fault =>
            {
                isSound = false;
                report(fault);
            });
            if (!isSound)
                return [];
            var (left, right) = Studio.Record(score);
            if (score.Kind == ScoreKind.Effect)
                return WaveWriter.Write(Middle(left, right), Studio.Rate);
            // Writes the same samples to both channels of a sound that has a position in the game. The second channel needs no space after
            // compression.
            if (score.Kind == ScoreKind.Surround)
                left = right = Middle(left, right);
            return VorbisWriter.WriteLoop(left, right, Studio.Rate);
        });
    }

    static float[] Middle(float[] left, float[] right) => [.. left.Zip(right, (l, r) => (l + r) / 2)];
}
