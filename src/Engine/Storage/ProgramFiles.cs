namespace Engine;

/// <summary>Files that are installed with the program. Their names are paths without a file name extension, such as "data/Names".</summary>
public static class ProgramFiles
{
    /// <summary>Folder with the files that are installed with the program. The program sets it when it starts.</summary>
    public static string Folder { get; set; } = AppContext.BaseDirectory;

    /// <summary>Returns the bytes of a file; null if there is none with this name.</summary>
    public static byte[]? Read(string path)
    {
        var file = Path.Combine(Folder, path + ".bytes");
        return FileNames.StayInside(path) && File.Exists(file) ? File.ReadAllBytes(file) : null;
    }
}
