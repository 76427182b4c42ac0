using Engine.Sdl;
using Microsoft.Data.Sqlite;
using Morvik;
using Morvik.Context.PlayerPrefsService;

Cultures.Prepare();
Options options;
string world, folder;
try
{
    options = Options.Parse(args);
    if (options.IsHelp)
    {
        Say(Console.Out, Options.Help);
        return 0;
    }
    UserFolders.Use(options.Data);
    // Games that run ahead of time (--ahead) use a separate data folder.
    if (options.Ahead is not null)
        UserFolders.Use(Path.Combine(UserFolders.Data, "ahead"));
    world = UserFolders.Data;
    if (options.IsSecond)
        UserFolders.Use(Path.Combine(world, "second"));
    folder = UserFolders.Data;
    UserFolders.IsVisit = !options.HasServer;
}
catch (ArgumentException e)
{
    Say(Console.Error, e.Message);
    return 2;
}
catch (Exception e) when (e is IOException or UnauthorizedAccessException)
{
    SdlDevice.Tell("Morvik cannot start", $"There is no place for settings and logs: {e.Message} Name another folder with --data.");
    return 2;
}
var watch = System.Diagnostics.Stopwatch.StartNew();
if (!options.IsStepped)
    Clock.FollowMachine(options.Ahead ?? TimeSpan.Zero);
using var logs = new LogFiles(Path.Combine(folder, "logs"));
AppDomain.CurrentDomain.UnhandledException += ReportCrash;
if (options.ListsCodes)
{
    try
    {
        string[] codes = [.. LocalServer.TransferCodes.Give(Path.Combine(world, "server"))];
        Say(Console.Out, codes.Length > 0 ? string.Join('\n', codes) : $"Nobody has played with the data in {world} yet.");
        return 0;
    }
    catch (SqliteException e) when (LocalServer.WorldCopy.IsDamage(e))
    {
        Say(Console.Error, $"The world in {world} is damaged. Close all games, wait two minutes, and start the game: "
            + "it goes on from the last good copy, if there is one.");
        return 1;
    }
}

try
{
    Foresight.Start();
    Preferences.Load(Path.Combine(folder, "preferences.json"));
    Templates.Folder = options.Ui ?? Path.Combine(options.Content, "ui");
    Templates.Prepare();
    // Starts the server first, because it takes as long to start as the window and the logo.
    using var server = options.HasServer && options.Window is null
        ? new LocalServerProcess(options.Port, options.Content, world, options.Ahead ?? TimeSpan.Zero)
        : null;
    using var desktop = new Desktop(options);
    if (server is not null)
    {
        ServiceHosts.LocalServer = "";
        GameLoop.Add(Phase.Events, Meet);
    }
    // The language given on the command line takes precedence over the one in the settings.
    if (options.Language is not null)
        ApplicationConfig.selectUILanguageType = CommonUtilBase.GetUITerminalLocale();
    UIManager.usesTouchLayout = options.IsTouch;
    ScreenSettings.hasGivenSize = options.Size is not null;
    Sprites.UnpacksAhead = true;
    GameStart.Begin(options.Content, !options.HasServer && options.Port > 0 ? new($"http://127.0.0.1:{options.Port}") : null, options.Window);
    FiguresOverlay.Listen(options.HasFigures);
    desktop.Run();
    if (!desktop.IsLost)
        return server is { IsSettled: true, Address: null } ? 1 : 0;

    void Meet()
    {
        if (!server.IsSettled)
            return;
        GameLoop.Remove(Phase.Events, Meet);
        if (server.News is { } news)
            Device.Main.ShowMessage("Morvik", news);
        if (server.Address is { } address)
        {
            ServiceHosts.LocalServer = address.Authority;
            // Updates the server's address, because the first scene may already have read the old one.
            ServerInfo.OverwriteCurrentServerInfo(GameConstants.PublicServerInfo, overriteModeFull: true);
            return;
        }
        // Writes the message only to the log file, because the window that is shown next also prints it to the console.
        Log.Info("server", server.Trouble);
        SdlDevice.Tell("Morvik cannot start", server.Trouble);
        GameLoop.Quit();
    }
}
catch (DeviceException e)
{
    SdlDevice.Tell("Morvik cannot start", e.Message);
    return 1;
}
return StartAgain();

static void Say(TextWriter console, string text)
{
    console.WriteLine(text);
    // Also shows the text in a window, because players on Windows have no console.
    if (OperatingSystem.IsWindows())
        SdlDevice.Tell("Morvik", text);
}

int StartAgain()
{
    if (watch.Elapsed < TimeSpan.FromMinutes(1))
    {
        SdlDevice.Tell("Morvik has stopped", "The graphics driver fails again and again. A newer one usually helps.");
        return 1;
    }
    logs.Dispose();
    System.Diagnostics.Process.Start(Programs.Named("Morvik", args));
    return 0;
}

void ReportCrash(object sender, UnhandledExceptionEventArgs crash)
{
    var error = (Exception)crash.ExceptionObject;
    var report = logs.WriteCrash(Device.Version, error);
    SdlDevice.Tell("Morvik has stopped", report is null
        ? $"An error ended the game: {error.Message}"
        : $"An error ended the game. The details are in {report}; please send this file with your report.");
    Environment.Exit(1);
}
