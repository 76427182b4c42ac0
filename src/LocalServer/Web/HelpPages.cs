namespace LocalServer;

/// <summary>The pages that explain the game. They lie in the folder Help, once for each language.</summary>
public sealed class HelpPages : Feature
{
    public const string Folder = "help/";

    const string Usual = "en";

    // They link to each other without a form.
    public HelpPages(Server server) : base(server) => OnWeb(Folder + "*", request => Find(request.Path, request.Language));

    /// <summary>A page in the player's language, or else in English.</summary>
    public static WebAnswer Find(string path, string language)
    {
        var page = path[Folder.Length..];
        return (Read(language.Split('-', ',', ';')[0], page) ?? Read(Usual, page)) is { } text ? WebAnswer.Page(text) : WebAnswer.NotFound;
    }

    static string? Read(string language, string page)
    {
        using var file = typeof(HelpPages).Assembly.GetManifestResourceStream($"{Folder}{language}/{page}.html");
        if (file is null)
            return null;
        using var reader = new StreamReader(file);
        return reader.ReadToEnd();
    }
}
