using System.IO.Compression;

namespace ContentTool.Build;

/// <summary>Folders, messages and helpers for a step of the build.</summary>
public sealed class StepContext(string content, string output, string inputHash, TextWriter log)
{
    /// <summary>
    /// Folder of the output for baked files. Each is packed into a bundle with its path below this folder, without the ending.
    /// </summary>
    public const string Assets = "assets";

    public string Content => content;
    public string Output => output;

    /// <summary>Hash that changes with every change of the step's inputs.</summary>
    public string InputHash => inputHash;

    public int ErrorCount { get; private set; }

    /// <summary>Path of an output file. Its folder is created if needed.</summary>
    public string OutputPath(string name)
    {
        var path = Path.Combine(output, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return path;
    }

    /// <summary>
    /// Paths of all files with an ending below a folder of the content. They begin at that folder and leave out the ending.
    /// </summary>
    public HashSet<string> Paths(string folder, string ending)
    {
        var root = Path.Combine(content, folder);
        return Directory.Exists(root)
            ? [.. Directory.GetFiles(root, "*" + ending, SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(root, file)[..^ending.Length].Replace('\\', '/'))
                .Order(StringComparer.Ordinal)]
            : [];
    }

    /// <summary>Reports the progress of the step.</summary>
    public void Tell(string message) => log.WriteLine(message);

    /// <summary>Reports something missing that the game can do without.</summary>
    public void Note(string file, int line, string message) => log.WriteLine($"{file}({line}): note: {message}");

    /// <summary>Reports a fault in a file of the content folder. Line 0 means the file as a whole.</summary>
    public void Error(string file, int line, string message)
    {
        ErrorCount++;
        log.WriteLine($"{file}{(line > 0 ? $"({line})" : "")}: error: {message}");
    }

    /// <summary>Writes a zip archive, whose bytes depend only on its content.</summary>
    public void WriteArchive(string name, IEnumerable<(string Name, byte[] Bytes)> files)
    {
        using var zip = new ZipArchive(File.Create(OutputPath(name)), ZipArchiveMode.Create);
        foreach (var (file, bytes) in files)
        {
            var entry = zip.CreateEntry(file);
            // With the time of the build, every archive would be different.
            entry.LastWriteTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
            using var stream = entry.Open();
            stream.Write(bytes);
        }
    }
}
