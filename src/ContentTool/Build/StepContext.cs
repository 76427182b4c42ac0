using System.IO.Compression;

namespace ContentTool.Build;

/// <summary>What a step works with.</summary>
public sealed class StepContext(string content, string output, string inputHash, TextWriter log)
{
    /// <summary>Everything below this folder of the output is packed under its own path, without the ending.</summary>
    public const string Assets = "assets";

    public string Content => content;
    public string Output => output;

    /// <summary>Changes whenever one of the step's inputs does.</summary>
    public string InputHash => inputHash;

    public int ErrorCount { get; private set; }

    /// <summary>The path of an output, with its folder made.</summary>
    public string OutputPath(string name)
    {
        var path = Path.Combine(output, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return path;
    }

    /// <summary>The files of a kind below a folder of the content, by their paths there without the ending.</summary>
    public HashSet<string> Paths(string folder, string ending)
    {
        var root = Path.Combine(content, folder);
        return Directory.Exists(root)
            ? [.. Directory.GetFiles(root, "*" + ending, SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(root, file)[..^ending.Length].Replace('\\', '/'))
                .Order(StringComparer.Ordinal)]
            : [];
    }

    /// <summary>Says how far the step is.</summary>
    public void Tell(string message) => log.WriteLine(message);

    /// <summary>Tells of something that is missing, although the game goes without it.</summary>
    public void Note(string file, int line, string message) => log.WriteLine($"{file}({line}): note: {message}");

    /// <summary>Reports a fault in a file of the content folder. Line 0 means the file as a whole.</summary>
    public void Error(string file, int line, string message)
    {
        ErrorCount++;
        log.WriteLine($"{file}{(line > 0 ? $"({line})" : "")}: error: {message}");
    }

    /// <summary>Writes a zip archive that depends on its content only.</summary>
    public void WriteArchive(string name, IEnumerable<(string Name, byte[] Bytes)> files)
    {
        using var zip = new ZipArchive(File.Create(OutputPath(name)), ZipArchiveMode.Create);
        foreach (var (file, bytes) in files)
        {
            var entry = zip.CreateEntry(file);
            // The time of the build would make every archive another one.
            entry.LastWriteTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
            using var stream = entry.Open();
            stream.Write(bytes);
        }
    }
}
