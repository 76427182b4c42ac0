using System.IO.Compression;

namespace ContentTool.Build;

public sealed partial class StepContext
{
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
