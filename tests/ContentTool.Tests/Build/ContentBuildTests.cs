/*
 * Checks when ContentBuild runs a step again and what it writes to its log. CopyStep is a small
 * step that copies one text file, counts its runs and reports an error for the text "bad". The
 * tests change files between builds in the same folder and then look at the count, the output or
 * the log.
 */
using ContentTool.Build;

namespace ContentTool.Tests.Build;

public sealed class ContentBuildTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("content").FullName;
    readonly StringWriter _log = new();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    sealed class CopyStep : IContentStep
    {
        public int Runs { get; private set; }
        public string Name => "copy";
        /// <summary>
        /// Run does not read the folder "in", and it does not exist at first. A new file in it must
        /// still cause another run.
        /// </summary>
        public IReadOnlyList<string> Inputs => ["in", "one.txt"];
        public IReadOnlyList<string> Outputs => ["out/all.txt"];

        public void Run(StepContext context)
        {
            // Counted before the file is read, so failed runs count too.
            Runs++;
            var text = File.ReadAllText(Path.Combine(context.Content, "one.txt"));
            if (text == "bad")
                context.Error("one.txt", 1, "It is bad.");
            else
                File.WriteAllText(context.OutputPath("out/all.txt"), text);
        }
    }

    /// <summary>
    /// Each call creates a new ContentBuild, so what it knows about earlier runs has to come from
    /// the folder.
    /// </summary>
    bool Build(IContentStep step) => new ContentBuild(_folder, Path.Combine(_folder, "baked"), _log).Run([step]);

    [Fact]
    public void BuildStepRunsOnlyWhenItsFilesHaveChanged()
    {
        var step = new CopyStep();
        var one = Path.Combine(_folder, "one.txt");
        var result = Path.Combine(_folder, "baked/out/all.txt");
        File.WriteAllText(one, "a");
        Assert.True(Build(step) && Build(step));
        Assert.Equal(1, step.Runs);

        // Three changes follow, and each needs one more run: a changed file, a new file in an
        // input folder and a deleted output. With the first run this makes 4.
        File.WriteAllText(one, "b");
        Assert.True(Build(step));
        Directory.CreateDirectory(Path.Combine(_folder, "in"));
        File.WriteAllText(Path.Combine(_folder, "in/new.txt"), "");
        Assert.True(Build(step));
        File.Delete(result);
        Assert.True(Build(step));
        Assert.Equal(4, step.Runs);
        Assert.Equal("b", File.ReadAllText(result));
    }

    [Fact]
    public void ContentFileThatNoStepReadsIsReported()
    {
        File.WriteAllText(Path.Combine(_folder, "one.txt"), "a");
        File.WriteAllText(Path.Combine(_folder, "song.ogg"), "");
        File.WriteAllText(Path.Combine(_folder, ".one.txt.swp"), "");
        Assert.True(Build(new CopyStep()));
        // The file name is the text before the first colon of the note. There must be exactly one
        // note: one.txt is an input, and the file whose name starts with a dot is passed over.
        Assert.Equal("song.ogg", Assert.Single(_log.ToString().Split('\n'), line => line.Contains("note")).Split(':')[0]);
    }

    [Fact]
    public void FailedStepRunsAgainAndReportsFileAndLine()
    {
        var step = new CopyStep();
        File.WriteAllText(Path.Combine(_folder, "one.txt"), "bad");
        // The second build runs only if the first one fails, so two runs also show that a failure
        // is not remembered as done.
        Assert.False(Build(step) || Build(step));
        Assert.Equal(2, step.Runs);
        Assert.Contains("one.txt(1): error: It is bad.", _log.ToString());
    }
}
