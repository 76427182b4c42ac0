using System.IO.Compression;

namespace ContentTool.Build;

/// <summary>Gives a build step its folders, and methods to report messages and write files.</summary>
public sealed class StepContext(string content, string output, string inputHash, TextWriter log)
{
    /// <summary>
    /// Folder for baked files, below the output folder. Each file is packed into a bundle that is named after the file's path below this
    /// folder, without the extension.
    /// </summary>
    public const string Assets = "assets";

    public string Content => content;
    public string Output => output;

    /// <summary>Hash of all input files of the step.</summary>
    public string InputHash => inputHash;

    public int ErrorCount { get; private set; }

    /// <summary>Returns the full path of an output file, and creates its folder if needed.</summary>
    public string OutputPath(string name)
    {
        var path = Path.Combine(output, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return path;
    }

    /// <summary>
    /// Returns the paths of all files with an extension below a content folder. The paths are relative to that folder and have no
    /// extension.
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

    /// <summary>Prints a warning about something missing that the game can do without.</summary>
    public void Note(string file, int line, string message) => log.WriteLine($"{file}({line}): note: {message}");

    /// <summary>Reports a fault in a file of the content folder. Line 0 means the file as a whole.</summary>
    public void Error(string file, int line, string message)
    {
        ErrorCount++;
        log.WriteLine($"{file}{(line > 0 ? $"({line})" : "")}: error: {message}");
    }

    /// <summary>Writes a zip archive. The same content always gives the same bytes.</summary>
    public void WriteArchive(string name, IEnumerable<(string Name, byte[] Bytes)> files)
    {
        using var zip = new ZipArchive(File.Create(OutputPath(name)), ZipArchiveMode.Create);
        foreach (var (file, bytes) in files)
        {
            var entry = zip.CreateEntry(file);
            // Uses a fixed file time, because the time of the build would make every archive different.
            entry.LastWriteTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
            using var stream = entry.Open();
            stream.Write(bytes);
        }
    }
}
