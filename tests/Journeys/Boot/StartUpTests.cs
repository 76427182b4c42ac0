/*
 * Runs the client from its start to the title screen, both undisturbed and with a failure at one
 * step. The failure test takes a row from Failures, breaks something while the logo is shown,
 * checks the message, calls _repair and then presses the button that fits the expected way on. The
 * helpers at the end cause the failures by replacing web answers, damaging served files or
 * changing the machine, and those that replace an answer or a file store the way back in _repair.
 * Other tests cover the download of maps, early key and pad presses, and settings that come from a
 * visited world.
 */
using System.Net;
using System.Net.Sockets;

public sealed class StartUpTests : Journey
{
    const string Content = "game_resourses_pub/";

    /// <summary>
    /// Port 0 lets the system choose a free port. Nothing listens until Silence calls Start, so the
    /// other tests can create this object at no cost.
    /// </summary>
    readonly TcpListener _silent = new(IPAddress.Loopback, 0);

    public StartUpTests() : base(hasOwnContent: true)
    {
    }

    /// <summary>
    /// Title and Message search anew at each read, so conditions passed to Until see the current
    /// state and not the one at the start of the wait.
    /// </summary>
    static Scene? Title => Scenes.All.FirstOrDefault(scene => scene.Name == "SceneTitle");
    static TextDialogBase? Message => Scenes.FindComponent<TextDialogBase>();

    [Fact]
    public void FirstStartReachesTitleScreenWithoutErrors()
    {
        Begin();
        Until(() => Title is not null, "the title");
        // Reaching the title is not enough, because a step of the start can fail, log an error and
        // still let the game go on.
        Assert.DoesNotContain(Logged, line => line.Level == LogLevel.Error);
        Assert.True(AssetBundleManager.isInitialized);
        Assert.NotNull(AtlasResources.inst.GetSkillSpriteAtlas("act-fireball"));
        Assert.Equal(("001_BGM_TITLE", true), (SoundManager.instance.bgmAudioSource.Clip?.Name, SoundManager.instance.bgmAudioSource.IsPlaying));
        Assert.Equal("Close", StringTable.GetStringTable(StringTable.TableData.CloseUI1));
    }

    [Fact]
    public void AllMapsCanBeDownloadedFromTitleScreen()
    {
        Begin();
        Until(() => Scenes.FindComponent<TitleControl>() is { isBusy: false } && FadeView.instance.isIdle, "the title");
        var map = GlobalResources.instance.fieldData.FindAll(field => field.landscape.Length > 0)[0].landscape;
        // Shows that the map is missing beforehand. Otherwise the same check after the download
        // would prove nothing.
        Assert.False(AssetBundleManager.instance.CheckExistAtLocal(map));

        var download = ResourceDownload.Create();
        Answer("yesButton");
        Until(() => Message is OkDialog, "the end of the download");
        Assert.Equal(StringTable.GetStringTable(StringTable.TableData.DataDownloadUI6), Message!.messageText.Value);
        Assert.True(AssetBundleManager.instance.CheckExistAtLocal(map));
        Answer("button");
        Until(() => !download.Exists(), "the title again");
    }

    /// <summary>
    /// Retry presses "yesButton", the other two press "button". Quit expects the game to end, while
    /// Retry and GoOn expect the title screen.
    /// </summary>
    enum WayOn { Quit, Retry, GoOn }

    /// <summary>Failures at each step of the game's start, each with the expected message to the player and the way to continue.</summary>
    static readonly Dictionary<string, (Action<StartUpTests> Break, string Message, WayOn WayOn)> Failures = new()
    {
        ["no network"] = (t => t.GoOffline(), "No connection", WayOn.Quit),
        ["no servers"] = (_ => ServiceHosts.LocalServer = "127.0.0.1:1", "No connection", WayOn.Quit),
        ["emergency"] = (t => t.Maintain("<isEmergency>true</isEmergency><EmergencyInfos><MaintenanceInfo><Text>Fire!</Text></MaintenanceInfo></EmergencyInfos>"),
            "Fire!", WayOn.Quit),
        ["damaged settings"] = (t => t.Answer(Content + "MorvikSettingEn.xml", WebAnswer.Xml("<Morvik")), "code:60", WayOn.Retry),
        ["no planner file"] = (t => t.Answer(Content + "PlannerSettingEn.xml", WebAnswer.NotFound), "code:30", WayOn.Retry),
        ["old version"] = (t => t.Maintain("<AptitudeVersions><AptitudeVersion><DistributionCode>Windows</DistributionCode>"
            + "<Version>99.0.0</Version><Text>Too old</Text></AptitudeVersion></AptitudeVersions>"), "Too old", WayOn.Quit),
        ["newer than its server"] = (t => t.RefuseVersion(), "different versions", WayOn.Quit),
        ["no account"] = (t => t.Answer("account/login", WebAnswer.NotFound), "No account", WayOn.Quit),
        ["no room for an account"] = (t => t.Answer("account/login", new(507, "text/plain", [])), "disk is full", WayOn.Quit),
        ["maintenance"] = (t => t.Close(), "Back at noon", WayOn.Quit),
        ["silent game server"] = (t => t.Silence(), "No answer from the server", WayOn.Quit),
        ["no bundle list"] = (t => t.Damage("win1/RevisionInfo.zip", null), "code:43", WayOn.Retry),
        ["damaged bundle"] = (t => t.Damage("win1/commonassetbundle.kiln3d", [1, 2, 3]), "code:43", WayOn.Retry),
        ["full disk"] = (t => t.Machine.Storage = 5, "hardly any space", WayOn.GoOn),
        ["no revision"] = (t => t.Answer(Content + "XlsDatRevisionInfo.txt", WebAnswer.Text("")), "code:31", WayOn.Retry),
        ["damaged texts"] = (t => t.Damage("EnglishLanguage.zip", [1, 2, 3]), "code:32", WayOn.Retry),
        ["damaged tables"] = (t => t.Answer(Content + "dat.zip", new(200, "application/zip", [1, 2, 3])), "code:33", WayOn.Retry),
        ["no icons"] = (t => t.Damage("win1/ui/SpriteAtlas/EmotionAtlas.kiln3d", null), "code:36", WayOn.GoOn),
    };

    /// <summary>
    /// Hands only the names to the theory, because the rows hold delegates. The test looks up its
    /// row by name, so a new entry in Failures becomes a new test case by itself.
    /// </summary>
    public static TheoryData<string> Steps => [.. Failures.Keys];

    [Theory]
    [MemberData(nameof(Steps))]
    public void StartupFailureShowsMessageThenQuitsRetriesOrContinues(string step)
    {
        var (breakIt, text, wayOn) = Failures[step];
        Begin();
        // The failure is put in place only now, when the start-up object exists but may not show
        // dialogs yet. Steps that the game has already passed by this moment could not be made to
        // fail.
        Until(() => Scenes.FindComponent<InitGameSystem>() is { AllowShowDialog: false }, "the logo");
        breakIt(this);
        Until(() => Message is not null, "a message");
        Assert.Contains(text, Message!.messageText.Value);
        // Must come before the click, because a retry would otherwise meet the same failure again
        // and never reach the title. For failures that store no repair, this does nothing.
        _repair();
        Answer(wayOn == WayOn.Retry ? "yesButton" : "button");
        if (wayOn == WayOn.Quit)
            Until(() => GameLoop.IsQuitting, "its end");
        else
            Until(() => Title is not null, "the title");
    }

    [Theory]
    [InlineData(KeyCode.Return)]
    [InlineData(KeyCode.Escape)]
    public void KeysDoNotCloseMessageBeforeItIsVisible(KeyCode key)
    {
        Begin();
        Until(() => Scenes.FindComponent<InitGameSystem>() is { AllowShowDialog: false }, "the logo");
        GoOffline();
        Until(() => Message is not null, "a message");
        // Presses the key in one frame and releases it in the next, so that the game sees many
        // separate presses during the fade and not a single long one.
        while (!FadeView.instance.isIdle)
        {
            Input.SetKey(key, true);
            Step();
            Input.SetKey(key, false);
            Step();
        }
        // Gives a wrongly accepted key press time to take effect before the checks. Closing this
        // message would quit the game, as the "no network" row in Failures shows.
        for (var frame = 0; frame < 30; frame++)
            Step();
        Assert.False(GameLoop.IsQuitting);
        Assert.NotNull(Message);
    }

    [Fact]
    public void ImpatientPressesOfGamepadBeginGameAtTitle()
    {
        Input.AttachPad(0);
        Begin();
        for (var frame = 0; frame < 2000 && Scenes.FindComponent<GELM.CharacterCreateWindow>() is null; frame++)
        {
            // Holds the button for 5 frames and releases it for 7: frames 0 to 4 are down, 5 to 11
            // are up, and 12 is down again. The limit of 2000 frames leaves room for 167 presses.
            Input.SetPad(0, PadButton.South, frame % 12 < 5);
            Step();
        }
        Assert.NotNull(Scenes.FindComponent<GELM.CharacterCreateWindow>());
    }

    [Fact]
    public void SettingsOfVisitedWorldChangeNothingForGood()
    {
        UserFolders.IsVisit = true;
        Preferences.Set("Draft", "Dear Suli");
        // This answer replaces the whole settings file, so it also has to name the port of the
        // running server. The rest asks for lasting changes: deleting the draft, forcing low
        // quality and keeping cached bundles for 0 days.
        Answer(Content + "MorvikSettingEn.xml", WebAnswer.Xml($"""
            <MorvikSetting>
              <ServerInfoList>
                <ServerInfo><serverGroupNo>140</serverGroupNo><host>127.0.0.1</host><port>{Server.GamePort}</port></ServerInfo>
              </ServerInfoList>
              <CachingExpirationDelayDay>0</CachingExpirationDelayDay>
              <ForWindows>
                <IgnoreFirstOpenBrowser>true</IgnoreFirstOpenBrowser>
                <PlayerPrefsDelKey><string>Draft</string></PlayerPrefsDelKey>
                <ChangeLowQualityOptionDeviceModels><string>Desktop</string></ChangeLowQualityOptionDeviceModels>
              </ForWindows>
            </MorvikSetting>
            """));
        Begin();
        Until(() => Title is not null, "the title");
        // Proves that the settings were read and matched this machine. Without it, the checks
        // below would also pass if the file had been ignored.
        Assert.True(MorvikSetting.Instance.NeedForceOptionSetting);
        Assert.Equal(("Dear Suli", 0), (Preferences.GetText("Draft"), Preferences.GetInt("OptionGraphicForceLow")));
        Assert.True(BundleCache.KeptFor > TimeSpan.Zero);
    }

    /// <summary>
    /// Undoes the latest damage. Each helper that sets it overwrites the former value, so after two
    /// replacements, as in Close, only the second is undone; that is enough there, because that row
    /// ends in Quit.
    /// </summary>
    Action _repair = () => { };

    public override void Dispose()
    {
        base.Dispose();
        _silent.Dispose();
    }

    // Waits until the message has faded in and the logo is over, because earlier clicks are ignored.
    void Answer(string button)
    {
        Until(() => FadeView.instance.isIdle, "an open curtain");
        for (var frame = 0; frame < 30; frame++)
            Step();
        Click(Message!.Object.FindDeep(button)!.Get<Button>()!);
    }

    void Answer(string path, WebAnswer answer)
    {
        // Replace returns the handler that was in use, which the repair puts back.
        var usual = Server.WebCalls.Replace(path, _ => answer);
        _repair = () => Server.WebCalls.Replace(path, usual);
    }

    void Maintain(string notice) => Answer(Content + "Maintenance_PC.xml", WebAnswer.Xml($"<Maintenance>{notice}</Maintenance>"));

    void Close()
    {
        // The notice supplies the text that the player sees, and the web answer below reports the
        // maintenance itself.
        Maintain("<MaintenanceInfos><MaintenanceInfo><Text>Back at noon</Text></MaintenanceInfo></MaintenanceInfos>");
        Answer("torvane/gamemaintenance", WebAnswer.Json(new { is_game_maintenance = true }));
    }

    void GoOffline()
    {
        var hosts = Path.Combine(UserFolders.Data, ServiceHosts.FileName);
        File.WriteAllText(hosts, """{ "morvikSettingXmlHostEn": "settings.example.com" }""");
        ServiceHosts.Load(hosts);
        Machine.IsOnline = false;
    }

    void RefuseVersion() => Server.Requests.Swallows = (session, request) =>
    {
        // Sends the refusal here and returns true, which keeps the server from answering the same
        // request as well. Other requests return false and are handled as usual.
        if (request is AuthRequest)
            session.Send(new AuthResponse { inResult = AuthResponse.RESULT_NOT_ENOUGH_VERSION });
        return request is AuthRequest;
    };

    // Replaces the server by one that accepts connections and never answers.
    void Silence()
    {
        // Has to start before the port is read, because the number is chosen only then. No code
        // accepts the connections; the system completes them in the listener's queue, so the
        // client connects and then waits in vain.
        _silent.Start();
        var port = ((IPEndPoint)_silent.LocalEndpoint).Port;
        Answer(Content + "MorvikSettingEn.xml", WebAnswer.Xml($"""
            <MorvikSetting><ServerInfoList><ServerInfo>
              <serverGroupNo>140</serverGroupNo><host>127.0.0.1</host><port>{port}</port>
            </ServerInfo></ServerInfoList><ForWindows/></MorvikSetting>
            """));
    }

    void Damage(string file, byte[]? bytes)
    {
        var path = Path.Combine(Served, file);
        // Read before the damage, so that the repair can write the file back even if it was
        // deleted.
        var whole = File.ReadAllBytes(path);
        if (bytes is null)
            File.Delete(path);
        else
            File.WriteAllBytes(path, bytes);
        _repair = () => File.WriteAllBytes(path, whole);
    }
}
