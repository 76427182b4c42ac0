using System.Runtime.CompilerServices;

/// <summary>Loads the texts and pictures that the content tool has built, in the same way as the game.</summary>
public static class BuiltContent
{
    public static string Folder { get; } = Path.Combine(Repository(), "artifacts/content");

    public static void LoadTexts(LanguageType language)
    {
        Assert.True(Directory.Exists(Folder), $"{Folder} has to be built first: ./play does that.");
        ProgramFiles.Folder = Path.Combine(Folder, "program");
        WindowPreview.LoadTexts(Folder, language);
        // Removes the translations for the built tables, because tests fill the tables with their own records.
        StringTable.XlsDataDictionary.Clear();
    }

    static string Repository([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "../../.."));
}
