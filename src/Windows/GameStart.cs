/// <summary>Starts the game once the program has opened its window.</summary>
public static class GameStart
{
    // Windows that even an error message needs. Without them the game does not start.
    static readonly string[] Essential = ["GELM/GELM", "GELM/GameLogo/GameLogoPanel", "GELM/Loading/LoadingWindow", "GELM/Dialog/OkDialog"];

    // Advice when files are missing. Players can download the game again, developers can build it.
    const string WayOut = "Get the whole game again, or build it as README.md in its sources says.";

    /// <summary>
    /// Opens the first scene, or only a single window of the interface. Without a server address, the game looks for a server at the usual
    /// port.
    /// </summary>
    public static void Begin(string content, Uri? server, string? window)
    {
        if (!Directory.Exists(content))
            throw new DeviceException($"The game's content is missing in {content}. {WayOut}");
        ProgramFiles.Folder = Path.Combine(content, "program");
        GameWindows.Load();
        DefineTagColors();
        StringTable.ServeInterface();
        try
        {
            Sprites.Load(Path.Combine(content, "sprites"));
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            throw new DeviceException($"The game's pictures cannot be read: {e.Message} {WayOut}");
        }
        if (window is not null)
        {
            WindowPreview.Open(window, content);
            return;
        }
        if (Array.Find(Essential, path => Templates.Find(path) is null) is { } lost)
            throw new DeviceException($"The window {lost}.xml in {Templates.Folder} is missing or damaged. {WayOut}");
        if (server is not null)
            ServiceHosts.LocalServer = server.Authority;
        ServiceHosts.Load(Path.Combine(UserFolders.Data, ServiceHosts.FileName));
        HttpHosts.Visited = UserFolders.IsVisit && !ServiceHosts.HasOthers ? new($"http://{ServiceHosts.LocalServer}") : null;
        GameSystemScene.Define();
        GameLogoScene.Define();
        SceneChange.Define();
        FieldScene.Define();
        SceneStart.Define();
        Scenes.Load(nameof(SceneStart));
    }

    // Game texts colour their words in plain red, green or yellow. These colours are drawn in shades that can be read on dark cloth and on
    // light linen.
    static void DefineTagColors()
    {
        TagColor.Define(0xFF0000, onDark: 0xFF9A8C, onLight: 0xAD2C24);
        TagColor.Define(0x00FF00, onDark: 0x7FD1C7, onLight: 0x12625D);
        TagColor.Define(0x77FF77, onDark: 0x7FD1C7, onLight: 0x12625D);
        TagColor.Define(0xFFFF00, onDark: 0xFFDD8F, onLight: 0x875300);
        TagColor.Define(0x00FFFF, onDark: 0x9CCBFF, onLight: 0x1F5C9E);
    }
}
