using System.Collections;

/// <summary>Base class for tests with a local web server that replaces all online services, and with temporary folders.</summary>
public abstract class ServicesTest : WindowTest
{
    readonly string _folder = Directory.CreateTempSubdirectory("morvik").FullName;
    OkDialog? _message;

    protected ServicesTest()
    {
        UserFolders.Use(_folder);
        ServiceHosts.LocalServer = Server.Host;
        ServerInfo.currentServerInfo = GameConstants.PublicServerInfo;
        MorvikSetting.Instance = new();
        Device.Main = Machine;
    }

    protected WebServer Server { get; } = new();
    protected TestMachine Machine { get; } = new();

    /// <summary>Texts of all messages that the player has seen.</summary>
    protected List<string> Messages { get; } = [];

    public override void Dispose()
    {
        base.Dispose();
        Server.Dispose();
        Directory.Delete(_folder, true);
    }

    /// <summary>
    /// Runs a coroutine to its end, or until the game quits. Every frame lasts a second and waits for all answers that can still arrive.
    /// </summary>
    protected void Run(IEnumerator steps)
    {
        var task = Services.instance.StartTask(steps);
        for (var frame = 0; !task.IsDone && !GameLoop.IsQuitting; frame++)
        {
            Assert.True(frame < 1000, "The task does not end.");
            Assert.True(SpinWait.SpinUntil(() => HttpRequest.Running <= Server.Silent && BackgroundWork.Running == 0, 10_000),
                "A request hangs: " + string.Join("; ", Server.Requests));
            GameLoop.Step(1);
            CloseMessage();
        }
        Assert.Null(task.Error);
    }

    void CloseMessage()
    {
        if (Scenes.FindComponent<OkDialog>() is not { } open)
            return;
        if (open != _message)
            Messages.Add(open.messageText.Value);
        _message = open;
        open.OnBackKey();
    }
}
