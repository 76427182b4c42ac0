/// <summary>Where the program hands over to the game.</summary>
public static class GameStart
{
    // Without these windows nobody could be told what else is wrong.
    static readonly string[] Essential = ["GELM/GELM", "GELM/GameLogo/GameLogoPanel", "GELM/Loading/LoadingWindow", "GELM/Dialog/OkDialog"];

    /// <summary>Opens the first scene, or one window of the interface alone. Without a server of its own the game looks for one at the usual port.</summary>
    public static void Begin(string content, Uri? server, string? window)
    {
        if (!Directory.Exists(content))
            throw new DeviceException($"The game's content is missing in {content}. ./play builds it.");
        ProgramFiles.Folder = Path.Combine(content, "program");
        GameWindows.Load();
        // Names are written in it, on dark cloth.
        ColorText.Define("yellow", 0xFFDD8F);
        StringTable.ServeInterface();
        try
        {
            Sprites.Load(Path.Combine(content, "sprites"));
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            throw new DeviceException($"The game's pictures cannot be read: {e.Message} ./play builds the content anew.");
        }
        if (window is not null)
        {
            WindowPreview.Open(window, content);
            return;
        }
        if (Array.Find(Essential, path => Templates.Find(path) is null) is { } lost)
            throw new DeviceException($"The window {lost}.xml in {Templates.Folder} is missing or damaged. ./play builds the content anew.");
        if (server is not null)
            ServiceHosts.LocalServer = server.Authority;
        ServiceHosts.Load(Path.Combine(UserFolders.Data, ServiceHosts.FileName));
        GameSystemScene.Define();
        GameLogoScene.Define();
        SceneChange.Define();
        FieldScene.Define();
        SceneStart.Define();
        Scenes.Load(nameof(SceneStart));
    }
}
