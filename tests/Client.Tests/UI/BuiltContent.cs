using System.Runtime.CompilerServices;

/// <summary>Texts and pictures that the content tool has built, as the game itself shows them.</summary>
public static class BuiltContent
{
    public static string Folder { get; } = Path.Combine(Repository(), "artifacts/content");

    public static void LoadTexts(LanguageType language)
    {
        Assert.True(Directory.Exists(Folder), $"{Folder} has to be built first: ./play does that.");
        ProgramFiles.Folder = Path.Combine(Folder, "program");
        WindowPreview.LoadTexts(Folder, language);
        // Translations for the built tables are removed, since tests fill tables of their own.
        StringTable.XlsDataDictionary.Clear();
    }

    static string Repository([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "../../.."));
}
