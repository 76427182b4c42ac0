using System.Collections;

/// <summary>Base of tests with a web server for all services, and with folders of their own.</summary>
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
    /// Runs a task to its end, or until the game quits. Every frame is a second long and receives all answers that can come.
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
