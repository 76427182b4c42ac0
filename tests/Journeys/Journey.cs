using System.Globalization;
using Morvik.Context.PlayerPrefsService;

/// <summary>
/// Base class for end-to-end tests ("journeys"): the real client plays without a window against the real local server. Both use the same
/// clock, run frame by frame, and get the same random numbers each time.
/// </summary>
public abstract class Journey : EngineTest
{
    const double FrameTime = 1 / 60.0;

    protected internal static readonly string Built = ContentFiles.UsualFolder;

    readonly string _folder = Directory.CreateTempSubdirectory("journey").FullName;

    /// <param name="hasOwnContent">Whether the test changes the built content. If so, it gets its own copy, which takes a while to
    /// create.</param>
    protected Journey(bool hasOwnContent = false)
    {
        Assert.True(Directory.Exists(Path.Combine(Built, "win1")), $"{Built} has to be built first: ./play does that.");
        Served = hasOwnContent ? CopyServed() : Built;
        UserFolders.Use(Path.Combine(_folder, "player"));
        Preferences.Load(Path.Combine(UserFolders.Data, "preferences.json"));
        ApplicationConfig.isInherited = true;
        Screen.Main.Resize(1920, 1080);
        CultureInfo.CurrentCulture = Culture;
        Machine.Language = Culture.Name;
        Device.Main = Machine;
        Clock.SetLocalTime(new(Beginning));
        Server = new(() => Clock.LocalTime, World, Served) { Random = new(1) };
    }

    protected Server Server { get; private set; }

    /// <summary>Local time at which the game starts, in the time zone of this machine.</summary>
    protected virtual DateTime Beginning => new(2027, 1, 1, 12, 0, 0);

    /// <summary>Language and formats of the machine, which hold until the player has chosen a language.</summary>
    protected virtual CultureInfo Culture => CultureInfo.CurrentCulture;

    /// <summary>Folder in which the server stores its data.</summary>
    protected string World => Path.Combine(_folder, "server");

    /// <summary>Address at which the client connects to the server.</summary>
    protected virtual Uri Address => Server.Address;

    protected TestMachine Machine { get; } = new();

    /// <summary>Folder with the built content that the server offers for download.</summary>
    protected string Served { get; }

    /// <summary>Ends the server and starts it again with the same ports and data.</summary>
    protected void BeginServerAnew()
    {
        var (port, gamePort) = (Server.Address.Port, Server.GamePort);
        Server.Dispose();
        Server = new(() => Clock.LocalTime, World, Served, port, gamePort) { Random = new(1) };
    }

    /// <summary>Starts the game as the program does.</summary>
    protected void Begin()
    {
        GameLoop.Add(Phase.Input, Input.Sample);
        GameLoop.Add(Phase.Draw, AudioMixer.Update);
        Graphics.Start(MakeDevice());
        Templates.Folder = Path.Combine(Built, "ui");
        GameStart.Begin(Built, Address, null);
    }

    /// <summary>
    /// Creates the device that draws the game. By default it only counts draw calls; tests that take screenshots use a real one.
    /// </summary>
    protected virtual IDrawDevice MakeDevice() => new CountingDevice();

    /// <summary>Plays until a condition is met, and fails after a number of seconds of game time.</summary>
    protected void Until(Func<bool> isSo, string what, double seconds = 180)
    {
        for (var frame = 0; !isSo(); frame++)
        {
            Assert.True(frame < seconds / FrameTime, $"The game does not come to {what}.\n{string.Join('\n', Logged.TakeLast(12).Select(line => line.Text))}");
            Step();
        }
    }

    /// <summary>Number of web requests that the test delays on purpose.</summary>
    protected virtual int DelayedRequests => 0;

    /// <summary>Runs one frame, after all earlier requests have been answered.</summary>
    protected virtual void Step()
    {
        // Waits for running requests, so that each answer arrives in the frame after its request, even on slow machines. The game's server
        // stands still meanwhile, because its steps must not depend on the speed of the machine either.
        for (var waits = 0; (HttpRequest.Running > DelayedRequests || BackgroundWork.Running > 0) && waits < 10_000; waits++)
        {
            System.Threading.Thread.Sleep(waits < 50 ? 0 : 1);
            Server.WebCalls.Step(Server.Database);
        }
        var answered = Server.Requests.Count;
        Serve(FrameTime);
        // If a client sends many messages in one frame, the network holds some back until the server has read the first ones.
        while (answered != Server.Requests.Count)
        {
            answered = Server.Requests.Count;
            Serve(0);
        }
        GameLoop.Step(FrameTime);
        if (Scenes.Active.Name == "SceneGameLogo")
            AgreeToTerms();
    }

    /// <summary>Runs the server for some seconds of the game's time.</summary>
    protected virtual void Serve(double seconds) => Server.Step(seconds);

    // Accepts the terms of use, which every new account has to confirm.
    static void AgreeToTerms() => Scenes.FindComponent<YesNoCancelDialog>()?.Object.FindDeep("yesButton")!.Get<Button>()!.OnClick.Raise();

    protected void Click(Component on) => Click(PlaceOf(on));

    /// <summary>Clicks a pixel of the screen.</summary>
    protected virtual void Click(Vector2 place)
    {
        Input.MoveMouse(place);
        Step();
        Input.SetKey(KeyCode.Mouse0, true);
        Step();
        Input.SetKey(KeyCode.Mouse0, false);
        Step();
    }

    /// <summary>Pixel in the middle of a control.</summary>
    protected static Vector2 PlaceOf(Component part)
    {
        var rect = part.Object.Rect;
        return ScreenSpace.FromWorld(rect.ToWorld(new(rect.Area.Center, 0)), part.Object.GetAbove<Canvas>()!.Camera);
    }

    public override void Dispose()
    {
        base.Dispose();
        Server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    string CopyServed()
    {
        var served = Path.Combine(_folder, "content");
        foreach (var file in Directory.GetFiles(Built).Concat(Directory.GetFiles(Path.Combine(Built, "win1"), "*", SearchOption.AllDirectories)))
        {
            var copy = Path.Combine(served, Path.GetRelativePath(Built, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        return served;
    }
}
