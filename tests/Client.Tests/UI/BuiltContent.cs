using System.Runtime.CompilerServices;

/// <summary>What the content tool made: the texts and pictures that the game itself would show.</summary>
public static class BuiltContent
{
    public static string Folder { get; } = Path.Combine(Repository(), "artifacts/content");

    public static void LoadTexts(LanguageType language)
    {
        Assert.True(Directory.Exists(Folder), $"{Folder} has to be built first: ./play does that.");
        ProgramFiles.Folder = Path.Combine(Folder, "program");
        WindowPreview.LoadTexts(Folder, language);
        // They are for the tables of the content, and tests fill their own.
        StringTable.XlsDataDictionary.Clear();
    }

    static string Repository([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "../../.."));
}
