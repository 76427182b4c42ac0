using System.Security.Cryptography;
using System.Text;

namespace ContentTool.Build;

/// <summary>Runs the steps whose inputs have changed since their last success.</summary>
public sealed class ContentBuild(string content, string output, TextWriter log)
{
    /// <summary>File extensions of all files that some build step reads.</summary>
    static readonly HashSet<string> Kinds = [".atlas", ".clay", ".json", ".map", ".motion", ".score", ".svg", ".tsv", ".txt", ".webp", ".xml"];

    /// <summary>Runs the outdated steps. Returns true if every step is up to date afterwards.</summary>
    public bool Run(IEnumerable<IContentStep> steps)
    {
        var errors = 0;
        // Leaves out hidden files, because they belong to editors or to the operating system.
        foreach (var file in FilesOf("").Where(file => !Kinds.Contains(Path.GetExtension(file)) && !Path.GetFileName(file).StartsWith('.')))
            log.WriteLine($"{file}: note: No step reads files of this kind, so the game goes without it.");
        foreach (var step in steps)
            errors += Run(step);
        if (errors > 0)
            log.WriteLine($"{errors} errors; what they concern was not built.");
        return errors == 0;
    }

    int Run(IContentStep step)
    {
        var hash = Hash(step);
        var context = new StepContext(content, output, hash, log);
        var marker = context.OutputPath(Path.Combine(".built", step.Name));
        if (File.Exists(marker) && File.ReadAllText(marker) == hash && step.Outputs.All(name => Path.Exists(Path.Combine(output, name))))
            return 0;

        File.Delete(marker);
        step.Run(context);
        if (context.ErrorCount == 0)
        {
            File.WriteAllText(marker, hash);
            log.WriteLine($"{step.Name}: built");
        }
        return context.ErrorCount;
    }

    string Hash(IContentStep step)
    {
        using var sha = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        // Includes the tool's own code in the hash, because a changed tool may write different files from the same content.
        foreach (var type in (Type[])[typeof(ContentBuild), typeof(DataAbstract), .. step.Code])
            sha.AppendData(type.Module.ModuleVersionId.ToByteArray());
        foreach (var file in step.Inputs.SelectMany(FilesOf).Order(StringComparer.Ordinal))
        {
            var bytes = File.ReadAllBytes(Path.Combine(content, file));
            sha.AppendData(Encoding.UTF8.GetBytes($"{file}\n{bytes.Length}\n"));
            sha.AppendData(bytes);
        }
        return Convert.ToHexStringLower(sha.GetHashAndReset());
    }

    IEnumerable<string> FilesOf(string input)
    {
        var path = Path.Combine(content, input);
        if (File.Exists(path))
            return [input];
        return Directory.Exists(path)
            ? Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(content, file).Replace('\\', '/'))
            : [];
    }
}
