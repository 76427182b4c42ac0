using System.Collections;
using System.Runtime.CompilerServices;
using System.Threading;
using Engine.Tests;

/// <summary>The whole client, without a window, and a server of its own in the same process. Both move by the same clock.</summary>
public abstract class JourneyTest : EngineTest
{
    const double Frame = 1 / 60.0;

    static readonly string Content = Path.Combine(Repository(), "artifacts/content");

    readonly string folder = Directory.CreateTempSubdirectory("journey").FullName;
    readonly HashSet<object> seen = [];

    protected JourneyTest()
    {
        Assert.True(File.Exists(Path.Combine(Content, "dat.zip")), $"The game's content is missing in {Content}. ./test builds it.");
        UserFolders.Use(Path.Combine(folder, "player"));
        Preferences.Unload();
        ForgetSingletons();
        Screen.Main = new();
        Screen.Main.Resize(1920, 1080);
        GameLoop.Add(Phase.Input, Input.Sample);

        Server = new(() => Clock.LocalTime, Path.Combine(folder, "server"), Content);
        GameStart.Begin(Content, Server.Address, null);
        Templates.Folder = Path.Combine(Repository(), "content/ui");
        Scenes.Define("SceneTitle", () => { });
        Scenes.Define("SceneCharaSelect", () => { });
        Until(() => Scenes.Active.Name == "SceneTitle", "title");
    }

    protected LocalServer.Server Server { get; }

    /// <summary>What the player was told, in order.</summary>
    protected List<string> Messages { get; } = [];

    protected static PlayerController Player => PlayerController.inst;
    protected static NetManager Net => NetManager.inst;

    protected static bool IsPlaying => Net is { isLogin: true, isLoginWorking: false } && !SceneManager.invalidGamePlay;

    /// <summary>The player's one on the server.</summary>
    protected LocalServer.Player? OnServer => Server.World.Players.SingleOrDefault();

    public override void Dispose()
    {
        base.Dispose();
        Server.Dispose();
        Services.instance = null;
        Templates.Clear();
        Input.Reset();
        ServerInfo.currentServerInfo = null;
        Preferences.Unload();
        UserFolders.Use(null);
        Directory.Delete(folder, true);
    }

    /// <summary>One frame of both. What was sent has arrived before the next.</summary>
    protected void Step()
    {
        GameLoop.Step(Frame);
        Server.Step(Frame);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Server.Step(0);
            return HttpRequest.Running == 0 && BackgroundWork.Running == 0;
        }, 10_000), "A web request or a load hangs.");
        CloseMessages();
    }

    protected void Until(Func<bool> condition, string what, double seconds = 120)
    {
        for (var end = Clock.Now + seconds; !condition(); Step())
            Assert.True(Clock.Now < end, $"No {what} after {seconds} s. The player was told: {string.Join(" | ", Messages)}\n{string.Join('\n', Logged.TakeLast(20).Select(line => $"{line}"))}");
    }

    protected void Run(IEnumerator steps)
    {
        var task = CoroutineManager.Shared.StartTask(steps);
        Until(() => task.IsDone, "end of a task");
        Assert.Null(task.Error);
    }

    protected void Press(KeyCode key, double seconds)
    {
        Input.SetKey(key, true);
        for (var end = Clock.Now + seconds; Clock.Now < end;)
            Step();
        Input.SetKey(key, false);
        Step();
    }

    /// <summary>Chooses the character as the title does.</summary>
    protected void LogIn() => Net.StartLogin(Chosen, isLogin: true, isTitleLogin: true, channel: 0, mapNo: 0);

    protected void LogOut()
    {
        Run(Steps());

        static IEnumerator Steps()
        {
            yield return Net.LogoutStart();
        }
    }

    /// <summary>The character that was made last.</summary>
    protected PlayerInfo Chosen { get; private set; }

    protected IEnumerator MakeCharacter(string name)
    {
        yield return Net.StartAuth();
        yield return Net.ExchangePacket<ChrAddResponsePacket>(reply => Assert.Equal(ChrAddResponsePacket.ChrAddResult.SUCCESS, reply.inResult),
            new ChrAddRequestPacket(name, 1, 5, 0, 0, 1, 4, 0));
        ChrAvatar2ResponsePacket? look = null;
        PacketRecieveHandler take = (_, packet) => look = packet as ChrAvatar2ResponsePacket ?? look;
        Net.packetRecieveEvent += take;
        yield return Net.ExchangePacket<ChrListResponsePacket>(null, new ChrListRequestPacket());
        Net.packetRecieveEvent -= take;
        Net.EndAuth();
        Chosen = new()
        {
            PlayerNo = look!.inCharactorNumber, CharaName = name, SexNo = look.inSex_no, Face = look.inFace_no, HairStyle = look.inHair_no,
            BodyColor = look.inBody_color_no, HairColor = look.inHair_color_no,
            EquipTop = look.inTops_no, EquipBottom = look.inBottoms_no, EquipWeapon1 = look.inRightweapon_no, EquipWeapon2 = look.inLeftweapon_no,
        };
    }

    // As in a new process.
    static void ForgetSingletons()
    {
        (Services.instance, AssetBundleManager.instance, EffectManager.instance, MotionManager.instance) = (null, null, null, null);
        SetupLoginResourceManager.instance = null;
    }

    void CloseMessages()
    {
        foreach (var dialog in Scenes.FindComponents<OkDialog>())
        {
            if (seen.Add(dialog))
                Messages.Add(dialog.messageText.Value);
            dialog.OnBackKey();
        }
    }

    static string Repository([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "../.."));
}
