/*
 * Turns the texts of models and motions into one baked output per path. Run pairs the two kinds of
 * text by path and hands one job for each to the cache. A job carries the set of content files it
 * depends on, which Gather collects by following references from text to text, and a function that
 * reads the texts, bakes them and returns the bytes.
 */
using ContentTool.Build;
using ContentTool.Motions;
using Engine;

namespace ContentTool.Models;

/// <summary>Bakes models and animations, one file for each path that the game loads.</summary>
public sealed class ModelsStep : IContentStep
{
    public const string Ending = ".model";

    /// <summary>Folder of models that are only used by others, and not baked themselves.</summary>
    const string Shared = "parts/";

    public string Name => "models";
    public IReadOnlyList<string> Inputs => ["models", "motions"];
    public IReadOnlyList<string> Outputs => [StepContext.Assets];

    public void Run(StepContext context)
    {
        // Models under the shared folder get no job, but Gather still lists them as inputs of the
        // models that refer to them.
        var models = context.Paths("models", ModelReader.Ending).Where(p => !p.StartsWith(Shared, StringComparison.Ordinal)).ToHashSet();
        var motions = context.Paths("motions", MotionReader.Ending);
        // A path with both texts gets a single job: models a and b with motions b and c give a, b
        // with its motions, and c with motions alone.
        var jobs = models.Select(path => ModelJob(context.Content, path, motions.Contains(path)))
            .Concat(motions.Except(models).Select(path => MotionsJob(context.Content, path)));
        new BakeCache(context, "models", "baking/models/").Bake([.. jobs]);
    }

    static BakeJob ModelJob(string content, string path, bool hasMotions)
    {
        var inputs = new HashSet<string>();
        Gather(content, ModelReader.FileOf(path), inputs);
        if (hasMotions)
            Gather(content, MotionReader.FileOf(path), inputs);
        return new(OutputOf(path), inputs, report =>
        {
            // Set by Report during reading. After a fault nothing is baked, and the job returns no
            // bytes.
            var isSound = true;
            void Report(TextFault fault)
            {
                isSound = false;
                report(fault);
            }

            var plan = ModelReader.Read(content, path, Report);
            var clips = new List<MotionClip>(hasMotions ? MotionReader.Read(content, path, Report) : []);
            foreach (var (file, names) in plan.Motions)
                clips.AddRange(MotionReader.Read(content, file, Report).Where(c => names.Length == 0 || names.Contains(c.Name)));
            return isSound ? Write(ModelBaker.Bake(plan, [.. clips])) : [];
        });
    }

    static BakeJob MotionsJob(string content, string path)
    {
        var inputs = new HashSet<string>();
        Gather(content, MotionReader.FileOf(path), inputs);
        // The name is what follows the last slash; without one, LastIndexOf gives -1 and the whole
        // path is kept.
        return new(OutputOf(path), inputs, report => Write(new(path[(path.LastIndexOf('/') + 1)..]) { Motions = MotionReader.Read(content, path, report) }));
    }

    static byte[] Write(Model model)
    {
        using var bytes = new MemoryStream();
        // Disposing the writer flushes it before the bytes are copied. ToArray also works on the
        // closed stream.
        using (var writer = new BinaryWriter(bytes))
            model.Write(writer);
        return bytes.ToArray();
    }

    static string OutputOf(string path) => $"{StepContext.Assets}/{path}{Ending}";

    /// <summary>Adds a file and all files that it uses.</summary>
    static void Gather(string content, string file, HashSet<string> files)
    {
        // Add returns false for a file already listed, which ends the recursion when texts refer
        // to each other in a circle.
        if (!File.Exists(Path.Combine(content, file)) || !files.Add(file))
            return;
        foreach (var line in SourceLine.Read(content, file))
        {
            var word = line.Word("");
            // The check for the line's end applies to all four words.
            if (word is "use" or "beside" or "bones" or "hold" && !line.IsEnd)
                Gather(content, ModelReader.FileOf(line.Word("")), files);
            else if (word == "motions" && !line.IsEnd)
                Gather(content, MotionReader.FileOf(line.Word("")), files);
        }
    }
}
