using Config.Window;
using static Config.GraphicConfig;

public class SettingsWindowTests : SettingsTest
{
    [Fact]
    public void ChangedSettingsApplyOnClosingAndAfterRestart()
    {
        var isBack = false;
        var visit = Open(back: () => isBack = true);
        var pages = visit.setting!;
        Slide(Row<ConfigComponent_StepSlider>(visit, pages.graphicPage, 0), 0);
        Slide(Row<ConfigComponent_StepSlider>(visit, pages.graphicPage, 19), 0);
        Slide(Row<ConfigComponent_Slider>(visit, pages.soundPage, 5), 1);
        Slide(Row<ConfigComponent_Slider>(visit, pages.controlPage, 2), 0.25f);
        Switch(Row<ConfigComponent_Toggle>(visit, pages.minimapPage, 0));
        Slide(Row<ConfigComponent_StepSlider>(visit, pages.systemPage, 4), 0);
        Switch(Row<ConfigComponent_Toggle>(visit, pages.systemPage, 3));
        Assert.Equal((1, 60, false), (Graphics.RenderScale, Clock.TargetFrameRate, Screen.Main.VerticalSync));

        Close(visit);
        Assert.True(isBack);
        Assert.Equal((0.5f, 30, true), (Graphics.RenderScale, Clock.TargetFrameRate, Screen.Main.VerticalSync));
        Assert.Equal(0, Graphics.Quality.ShadowMap);
        Assert.Equal((1, 50, true), (Live.soundConfig.seVolume, Live.controlConfig.cameraSensitivity, Live.mainUIConfig.minimapDisable));

        Screen.Main.VerticalSync = false;
        ScreenSettings.Restore();
        Assert.Equal((PresetType.Low, ScreenResolution.ScreenSizeType.LOW), (new GraphicConfig().preset, new GraphicConfig().screenSize));
        Assert.Equal((1, 50, true), (new SoundConfig().seVolume, new ControlConfig().cameraSensitivity, new MainUIConfig().minimapDisable));
        Assert.Equal((30, true), (new EtcConfig().targetFramerate, new EtcConfig().isVSync));
    }

    [Fact]
    public void SettingsWindowCanBeClosedImmediatelyAfterOpening()
    {
        var visit = ConfigEditManager.Create(null, fromTitle: false);
        while (!visit.windowMain.Exists() || visit.isBusy)
            Step();
        visit.OnClickClose();
        Step(40);
        Assert.Equal((false, false), (visit.Exists(), visit.windowMain.Exists()));
    }

    // The character's death, a lost connection or tapping a notification removes all windows; quitting the game removes everything. Changed
    // settings are saved in each case.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ChangedSettingsAreSavedHoweverWindowCloses(bool isGameOver)
    {
        var visit = Open(fromTitle: false);
        Slide(Row<ConfigComponent_Slider>(visit, visit.setting!.soundPage, 5), 1);
        var page = visit.setting.chatPage;
        Click(Row<ConfigComponent_InputText>(visit, page, page.elements.Length - FixedChatMessageList.FixedChatCount).Object.GetBelow<InputField>()!);
        Input.Type("Over here!");
        PadInput.RemoveAssign(PadInput.ActionType.Pause, 0);
        Step();
        if (isGameOver)
            GameLoop.Reset();
        else
        {
            UIManager.inst.AllUIDelete();
            Step();
        }
        Assert.Equal((1, "Over here!"), (new SoundConfig().seVolume, Preferences.GetText("FixedChat0")));
        // The player did not edit the other texts. They are not saved, so that they still follow the game's language.
        Assert.False(Preferences.Has("FixedChat1"));
        Assert.Equal(1, Preferences.GetInt("KEYCFG0COUNT:Pause"));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0.5f)]
    public void MusicVolumeChangesImmediatelyAndIsRestoredOnCancel(bool save, float after)
    {
        var visit = Open();
        Slide(Row<ConfigComponent_Slider>(visit, visit.setting!.soundPage, 2), 1);
        Assert.Equal(1, Live.soundConfig.bgmVolume);
        if (save)
            visit.OnClickClose();
        else
            visit.OnClickCancel();
        Step(40);
        Assert.Equal(after, Live.soundConfig.bgmVolume);
    }

    [Fact]
    public void VolumeOfMutedSoundCannotBeChanged()
    {
        var visit = Open();
        Switch(Row<ConfigComponent_Toggle>(visit, visit.setting!.soundPage, 4));
        var volume = Row<ConfigComponent_Slider>(visit, visit.setting.soundPage, 5);
        Assert.Equal(ConfigEditableType.Grayout, volume.editableType);
        Slide(volume, 1);
        Close(visit);
        Assert.Equal((true, 0.35f), (Live.soundConfig.isMuteSe, Live.soundConfig.seVolume));
    }

    [Fact]
    public void OnlyCustomPresetAllowsIndividualGraphicsSettings()
    {
        var visit = Open();
        var page = visit.setting!.graphicPage;
        var friends = Row<ConfigComponent_StepSlider>(visit, page, 2);
        Assert.Equal(ConfigEditableType.Grayout, friends.editableType);
        Slide(Row<ConfigComponent_StepSlider>(visit, page, 0), 1);
        Assert.Equal(ConfigEditableType.Ok, friends.editableType);
        Slide(Row<ConfigComponent_StepSlider>(visit, page, 2), 1);
        Slide(Row<ConfigComponent_StepSlider>(visit, page, 6), 1);
        Close(visit);
        Assert.Equal((QualityType.High, QualityType.High, QualityType.Middle),
            (Live.graphicConfig.quality_Friend, Live.graphicConfig.quality_Pet, Live.graphicConfig.quality_Npc));
    }

    [Fact]
    public void FullScreenAppliesImmediatelyAndWindowSizeIsRestored()
    {
        Screen.Main.Resize(1280, 720);
        Step(2);
        var visit = Open();
        var row = Row<ConfigComponent_Toggle>(visit, visit.setting!.systemPage, 2);
        Switch(row);
        Assert.True(Screen.Main.IsFullScreen);
        Screen.Main.Resize(1920, 1080);
        Step(2);
        Switch(row);
        Assert.Equal((false, 1280, 720), (Screen.Main.IsFullScreen, Screen.Main.Width, Screen.Main.Height));
    }

    [Fact]
    public void ResetSettingsAreSavedOnlyWhenWindowCloses()
    {
        Live.etcConfig.targetFramerate = 30;
        Live.etcConfig.Save();
        var visit = Open();
        Click(Row<ConfigComponent_Button>(visit, visit.setting!.systemPage, 6).Object.GetBelow<Button>()!);
        Settle();
        Click(Part<Button>(Scenes.FindComponent<YesNoDialog>()!, "yesButton"));
        Step(40);
        Assert.Equal(1, Row<ConfigComponent_StepSlider>(visit, visit.setting.systemPage, 4).Object.GetBelow<Slider>()!.Value);
        Assert.Equal(30, new EtcConfig().targetFramerate);
        Close(visit);
        Assert.Equal(60, new EtcConfig().targetFramerate);
    }

    [Fact]
    public void DecliningReloginKeepsPreviousGraphicsPreset()
    {
        var visit = Open(fromTitle: false);
        Slide(Row<ConfigComponent_StepSlider>(visit, visit.setting!.graphicPage, 0), 0);
        Switch(Row<ConfigComponent_Toggle>(visit, visit.setting.graphicPage, 12));
        Click(visit.windowMain!.frameWindow.backButton);
        Settle();
        Click(Part<Button>(Scenes.FindComponent<YesNoDialog>()!, "noButton"));
        Step(60);
        Assert.False(visit.Exists());
        Assert.Equal((PresetType.Middle, false), (new GraphicConfig().preset, new GraphicConfig().dispDamageEffect));
    }

    [Fact]
    public void BestGraphicsQualityAppliesWithoutRelogin()
    {
        var monster = SceneManager.mobManager.AddNewMob(2, summonerCharaNo: 0, default);
        monster.ResetAliveTime();
        var model = new SceneObject("owl");
        var mesh = model.Add<MeshRenderer>();
        monster.SetAvatar(model, null, QualityType.Middle);
        Assert.Equal(0, mesh.Detail);
        var visit = Open(fromTitle: false);
        Slide(Row<ConfigComponent_StepSlider>(visit, visit.setting!.graphicPage, 0), 2 / 3f);
        Close(visit);
        Assert.Equal((PresetType.High, true), (new GraphicConfig().preset, mesh.Detail > 1));
    }

    [Fact]
    public void AdditionalShortcutSlotRequiresAllSubscriptions()
    {
        var visit = Open();
        Assert.Equal(ConfigEditableType.Hide, Row<ConfigComponent_StepSlider>(visit, visit.setting!.controlPage, 7).editableType);
        Close(visit);

        AccountInfo.inst.user_course_types = 1 | 4 | 8;
        try
        {
            visit = Open();
            Slide(Row<ConfigComponent_StepSlider>(visit, visit.setting!.controlPage, 7), 1);
            Close(visit);
        }
        finally
        {
            AccountInfo.inst.user_course_types = 0;
        }
        Assert.Equal(7, Live.controlConfig.shortcutSlotNum);
    }

    [Fact]
    public void HidingSummonedMonstersRemovesThoseOfOtherPlayers()
    {
        var called = new SceneObject("owl").Add<FieldPlayerController>();
        called.playerType = GameConstants.PlayerType.Mob;
        called.summonMobInfo = new SummonMobInfo(2);
        called.ResetAliveTime();
        SceneManager.mobManager.spownMonsterList.Add(called);
        var visit = Open(fromTitle: false);
        Switch(Row<ConfigComponent_RadioBox>(visit, visit.setting!.graphicPage, 17));
        Close(visit);
        Assert.False(called.isPermitDispSummon);
    }

    [Fact]
    public void EnterKeyConfirmsDialogAfterMouseChangesSwitch()
    {
        var settings = AutoPlayConfigControl.Create(null);
        Settle();
        var turned = settings.Object.GetBelow<Toggle>()!;
        var before = turned.IsOn;
        Click(turned);
        Tap(KeyCode.Return);
        Settle();
        Assert.False(settings.Exists());
        Assert.NotEqual(before, turned.IsOn);
    }

    [Fact]
    public void QuickChatPhraseIsCleanedBeforeSaving()
    {
        var visit = Open();
        var page = visit.setting!.chatPage;
        var field = Row<ConfigComponent_InputText>(visit, page, page.elements.Length - FixedChatMessageList.FixedChatCount).Object.GetBelow<InputField>()!;
        Click(field);
        Input.Type("Hi <color=#ff0000>you</color>");
        Step();
        Tap(KeyCode.Return);
        Assert.Equal("Hi you", field.Text);
        Assert.NotEqual("Hi you", GameSystem.inst.fixedChatMessageList.data[0]);
        Close(visit);
        Assert.Equal("Hi you", GameSystem.inst.fixedChatMessageList.data[0]);
    }

    // The owner of a visited world can change the default phrases at any time, also to one that the player has written.
    [Fact]
    public void UneditedQuickChatPhrasesAreNeitherSavedNorDeleted()
    {
        StringTable.SetStringTable(StringTable.TableData.OptionChatSettingUI17, "I hate you");
        Preferences.Set("FixedChat1", "Over here!");
        GameSystem.inst.fixedChatMessageList.LoadAll();
        StringTable.SetStringTable(StringTable.TableData.OptionChatSettingUI17, "Hello!");
        StringTable.SetStringTable(StringTable.TableData.OptionChatSettingUI18, "Over here!");
        Close(Open());
        Assert.Equal((false, "Over here!"), (Preferences.Has("FixedChat0"), Preferences.GetText("FixedChat1")));
    }

    [Fact]
    public void LanguageChangeClosesSettingsAndSavesChanges()
    {
        var region = StringTable.languageType;
        var language = StringTable.uiLanguageType;
        try
        {
            StringTable.languageType = LanguageType.English;
            StringTable.uiLanguageType = LanguageType.English;
            var visit = Open();
            Switch(Row<ConfigComponent_Toggle>(visit, visit.setting!.notifyPage, 0));
            Click(Row<ConfigComponent_Button>(visit, visit.setting.uiPage, 0).Object.GetBelow<Button>()!);
            Settle();
            var dialog = Scenes.FindComponent<SelectValueDialog>()!;
            Assert.Equal(Array.IndexOf(GameConstants.GetEnableUiLanguageTypes(false, LanguageType.English), LanguageType.English), dialog.GetSelectIndex());
            Click(dialog.Object.GetAllBelow<Toggle>().First(toggle => toggle.Object.ActiveInHierarchy));
            Click(Part<Button>(dialog, "yesButton"));
            Step(5);
            Assert.Equal((LanguageType.Korean, false), (StringTable.uiLanguageType, new NotifyConfig().enableRaidNotify));
        }
        finally
        {
            StringTable.languageType = region;
            StringTable.uiLanguageType = language;
            // A change of language logs the player in again. This blocks input until the test resets it here.
            SceneManager.invalidGamePlay = false;
        }
    }
}
