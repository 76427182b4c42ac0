namespace Engine;

/// <summary>Files that are installed with the program. Their names are paths without an ending, such as "data/Names".</summary>
public static class ProgramFiles
{
    /// <summary>Folder with the files that are installed with the program, which sets it when it starts.</summary>
    public static string Folder { get; set; } = AppContext.BaseDirectory;

    /// <summary>The bytes of a file, or null when the program has none of that name.</summary>
    public static byte[]? Read(string path)
    {
        var file = Path.Combine(Folder, path + ".bytes");
        return File.Exists(file) ? File.ReadAllBytes(file) : null;
    }
}
