/// <summary>The main screen shows what happens in the game world.</summary>
public sealed class MainScreenTests : FieldJourney
{
    const int Meadow = 10101;

    static SceneObject Screen => UIManager.inst.mainUI!.gameObject!;

    static string Reads(string part, string panel = "status") => Screen.FindDeep(panel)!.FindDeep(part)!.Get<Text>()!.Value;

    static int Marks => Screen.FindDeep("iconLayerRoot")!.GetAllBelow<Image>(withInactive: false).Count;

    static Texture? Face => Screen.GetBelow<Portrait>()!.Object.Get<RawImage>()!.Texture;

    [Fact]
    public void MainScreenShowsCurrentHealthLevelMapAndChat()
    {
        EnterField();
        Assert.Equal(("Wren", "Low Loom", $"{OnServer!.Hp}"), (Reads("nameText"), Reads("mapNameText", "minimap"), Reads("hpText")));
        OnServer.Hurt(30, Clock.Now);
        OnServer.ShowStatus();
        Until(() => Reads("hpText") == $"{OnServer.Hp}", "the lost hit points", seconds: 2);

        var guest = new Guest(Server, "Suli", (condition, what) => Until(condition, what));
        var lines = Screen.FindDeep("Lines")!.Get<ScrollView>()!.Content!.Object;
        Until(() => SceneManager.opcManager.opcList.Count == 1, "the guest", seconds: 10);
        guest.Send(new ChatRequestPacket(0, " ", "Two more for the harbour run?", ChatType.SAY));
        Until(() => lines.GetAllBelow<ChatLogCell>(withInactive: false).Exists(line => line.chatElement!.name == "Suli"), "a line of the guest", seconds: 5);
        guest.Leave();
        Until(() => SceneManager.opcManager.opcList.Count == 0, "farewell", seconds: 10);

        Own.goal = SceneManager.portalManager.Portal[0].Transform.Position;
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        Until(() => Marks > 3, "marks on the map", seconds: 10);
        Assert.Equal(SceneManager.inst.currentField!.field_jname, Reads("mapNameText", "minimap"));
        Growth.Gain(OnServer!, OnServer!.Field.Actors.OfType<Monster>().First(), exp: 60, jobExp: 0);
        Until(() => Reads("lvText") == "2", "the new level", seconds: 10);
        Assert.Contains(Screen.GetAllBelow<MainMenuButton>(), entry => entry is { menuType: MainMenuExec.UIManagerKind.BORNUS, Object.Active: true });
        Assert.InRange(UIManager.inst.mainUI!.gameObject!.GetAbove<Canvas>()!.DrawList.Runs.Count, 1, 40);
    }

    [Fact]
    public void PortraitIsNotTakenWhileMapIsLoading()
    {
        EnterField();
        CommonUtil.VisitNpc(Server.Tables.npcData.FindAll(Meadow)[0]);
        Texture? early = null;
        Until(() =>
        {
            // Events lead players away and show the main screen at once.
            UIManager.MainUIVisible = true;
            if (SceneManager.inst.currentField is null)
                early = Face ?? early;
            return Net.channelFieldNo == Meadow && IsPlaying && SceneManager.inst.currentField is not null;
        }, "the meadow");
        Pass(2);
        Assert.NotNull(Face);
        Assert.NotSame(early, Face);
    }

    // Sounds that are not in memory need several frames to load.
    [Fact]
    public void LevelUpSoundIsPlayedAtLowFrameRate()
    {
        EnterField();
        Pass(3);
        UISoundManager.PlaySound(UISoundManager.SoundType.LevelUp);
        for (var frame = 0; frame < 10 && !UISoundManager.isPlaying; frame++)
        {
            GameLoop.Step(0.12);
            while (HttpRequest.Running > 0 || BackgroundWork.Running > 0)
            {
                System.Threading.Thread.Sleep(1);
                Serve(0);
            }
        }
        Assert.True(UISoundManager.isPlaying);
    }

    [Fact]
    public void LanguageChangeReturnsPlayerToSameMap()
    {
        EnterField();
        GameSystem.inst.ShowUiLanguageChangeSelect(null);
        var dialog = Dialog<SelectValueDialog>();
        dialog.Select(0);
        Click(dialog.Object.FindDeep("yesButton")!.Get<Button>()!);
        Until(() => !IsPlaying, "the new login");
        Until(() => IsPlaying, "the field again");
        Assert.Equal((LanguageType.Korean, "Low Loom"), (StringTable.uiLanguageType, Reads("mapNameText", "minimap")));
        Assert.Empty(Messages);
    }

    [Theory]
    [InlineData(MainMenuExec.UIManagerKind.WEB_SHOP)]
    [InlineData(MainMenuExec.UIManagerKind.EQUIP)]
    public void GameEndsWithoutErrorsWhileWindowIsOpen(MainMenuExec.UIManagerKind window)
    {
        EnterField();
        GrowTo(10);
        MainMenuExec.CreateUIManager(window);
        Pass(3);
        GameLoop.Reset();
        Assert.DoesNotContain(Logged, line => line.Level == LogLevel.Error);
    }
}
