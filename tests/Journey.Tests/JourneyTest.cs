using System.Collections;
using System.Runtime.CompilerServices;
using System.Threading;
using Engine.Tests;
using Morvik.Context;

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
        (Services.instance, AssetBundleManager.instance, EffectManager.instance, MotionManager.instance) = (null, null, null, null);
        Screen.Main = new();
        Screen.Main.Resize(1920, 1080);
        GameLoop.Add(Phase.Input, Input.Sample);
        if (IsLoud) Log.Written += line => Console.WriteLine($"{Clock.Now:0.00} {line}");

        Server = new(() => Clock.LocalTime, Path.Combine(folder, "server"), Content);
        ProgramFiles.Folder = Path.Combine(Content, "program");
        Templates.AddComponents(typeof(GameStart).Assembly);
        Templates.Folder = Path.Combine(Repository(), "content/ui");
        Templates.TextOf = StringTable.GetStringTable;
        Sprites.Load(Path.Combine(Content, "sprites"));
        ServiceHosts.LocalServer = Server.Address.Authority;
        StringTable.languageType = StringTable.uiLanguageType = LanguageType.English;
        StringTable.SystemWordingDataLoad();
        ServerInfo.currentServerInfo = GameConstants.PublicServerInfo;
        GameSystemScene.Define();
        FieldScene.Define();
        Scenes.Define("SceneCharaSelect", () => { });
        Run(StartUp());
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
            return HttpRequest.Running == 0;
        }, 10_000), "A web request hangs.");
        CloseMessages();
    }

    static readonly bool IsLoud = System.Environment.GetEnvironmentVariable("LOUD") != null;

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

    /// <summary>Makes a character and lets it enter its field.</summary>
    protected void EnterField(string name = "Juniper")
    {
        Run(MakeCharacter(name));
        Net.packetSendEvent += p => { if (IsLoud) Console.WriteLine($"{Clock.Now:0.00} > {p.GetType().Name}"); };
        Net.packetRecieveEvent += (_, p) => { if (IsLoud) Console.WriteLine($"{Clock.Now:0.00} < {p.GetType().Name}"); };
        if (IsLoud) { Console.WriteLine($"{Clock.Now:0.00} LOGIN"); Log.Info("x", "hello"); }
        Net.StartLogin(Chosen, isLogin: true, isTitleLogin: true, channel: 0, mapNo: 0);
        Until(() => IsPlaying, "field");
    }

    protected PlayerInfo Chosen { get; private set; }

    IEnumerator MakeCharacter(string name)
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

    // What start-up does, without its pictures.
    static IEnumerator StartUp()
    {
        var connection = new SceneObject("connection").Add<NetManager>();
        yield return CommonUtil.CheckMorvikSettingTask();
        yield return ZovAuthService.Login((_, _) => { });
        AccountInfo.SetDravonoId(ZovAuthService.dravonoID);
        AccountInfo.SetDravonoToken(ZovAuthService.dravonoToken);
        connection.Remove();
        yield return null;
        yield return Scenes.Load(GameSystemScene.Name, onTop: true);
        UIManager.inst.CreateMainUI();
        var managers = new SceneObject("managers");
        managers.Add<PartyManager>();
        managers.Add<FriendManager>();
        managers.Add<GuildManager>();
        managers.KeepAcrossScenes();
    }

    void CloseMessages()
    {
        foreach (var dialog in Scenes.FindComponents<OkDialog>())
            if (seen.Add(dialog))
            {
                Messages.Add(dialog.messageText.Value);
                if (IsLoud) { Console.WriteLine($"{Clock.Now:0.00} MESSAGE {dialog.messageText.Value}"); }
                dialog.OnBackKey();
            }
    }

    static string Repository([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "../.."));
}
