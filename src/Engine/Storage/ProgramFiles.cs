namespace Engine;

/// <summary>Files that come with the program, named by a path without ending such as "data/Names".</summary>
public static class ProgramFiles
{
    /// <summary>The folder in which they lie; the program sets it at its start.</summary>
    public static string Folder { get; set; } = AppContext.BaseDirectory;

    /// <summary>The bytes of a file, or null when the program has none of that name.</summary>
    public static byte[]? Read(string path)
    {
        var file = Path.Combine(Folder, path + ".bytes");
        return File.Exists(file) ? File.ReadAllBytes(file) : null;
    }
}
