namespace LocalServer;

/// <summary>Help pages that explain the game. They are in the folder Help, in a subfolder for each language.</summary>
public sealed class HelpPages : Feature
{
    public const string Folder = "help/";

    const string Usual = "en";

    // Help pages require no sign-in, because links between them do not pass the player's token on.
    public HelpPages(Server server) : base(server) => OnWeb(Folder + "*", request => Find(request.Path, request.Language));

    /// <summary>Returns a help page in the player's language; if there is none, in English.</summary>
    public static WebAnswer Find(string path, string language)
    {
        var page = path[Folder.Length..];
        return ReadFor(language, page) is { } text ? WebAnswer.Page(text) : WebAnswer.NotFound;
    }

    /// <summary>Returns a list of all help pages by title, in the same order as in the game.</summary>
    public static WebAnswer Contents(string language, HelpBookData books)
    {
        var order = books.values.OrderByDescending(book => book.sortPriority).Select(book => book.url.Trim('/')[Folder.Length..]).ToList();
        const string start = $"{Folder}{Usual}/", end = ".html";
        var lines = typeof(HelpPages).Assembly.GetManifestResourceNames().Where(name => name.StartsWith(start, StringComparison.Ordinal))
            .Select(name => name[start.Length..^end.Length])
            .OrderBy(page => order.IndexOf(page) is >= 0 and var place ? place : order.Count).ThenBy(page => page, StringComparer.Ordinal)
            .Select(page => $"""<li><a href="/{Folder}{page}">{ReadFor(language, page)!.Split("<title>")[1].Split("</title>")[0]}</a></li>""");
        var title = new Words("Help", "ヘルプ").In(language);
        return WebAnswer.Page($"<!DOCTYPE html>\n<title>{title}</title>\n<h1>{title}</h1>\n<ul>{string.Concat(lines)}</ul>");
    }

    static string? ReadFor(string language, string page) => Read(language.Split('-', ',', ';')[0], page) ?? Read(Usual, page);

    static string? Read(string language, string page)
    {
        using var file = typeof(HelpPages).Assembly.GetManifestResourceStream($"{Folder}{language}/{page}.html");
        if (file is null)
            return null;
        using var reader = new StreamReader(file);
        return reader.ReadToEnd();
    }
}
