using Morvik.Context.PlayerPrefsService;
using static Config.GraphicConfig;

public class ConfigTests : SettingsTest
{
    public ConfigTests() => Preferences.Unload();

    [Fact]
    public void VolumesAreSavedAsWholePercentages()
    {
        Assert.Equal((0.5f, 0.35f), (new SoundConfig().bgmVolume, new SoundConfig().seVolume));
        Assert.Equal((50, 35), (Preferences.GetInt("OptionSoundBGMVol"), Preferences.GetInt("OptionSoundSEVol")));
        Preferences.Delete("OptionSoundSEVol");
        Assert.Equal(0, new SoundConfig().seVolume);

        new SoundConfig { bgmVolume = 0.567f }.Save();
        Assert.Equal(0.56f, new SoundConfig().bgmVolume, 0.0001f);
    }

    [Fact]
    public void VisitedWorldDoesNotChangeAutoPlay()
    {
        UserFolders.IsVisit = true;
        GlobalResources.instance.constData.Fill(["ClientConst_AutoPlayAllyCheckRange", "0"], ["DefenseTargetCheckDistance", "0"],
            ["ClientConst_AutoPlayHpRecoverThreshold", "0"]);
        new AutoPlayConfig { useSpPotionThreshold = 30 }.Save();
        UserFolders.IsVisit = false;
        GlobalResources.instance.constData.Clear();
        var own = new AutoPlayConfig();
        Assert.Equal((10, 20, 50, 30), (own.allyCheckDistance, own.defenseTargetCheckDistance, own.useHpPotionThreshold, own.useSpPotionThreshold));
    }

    [Fact]
    public void VisitedWorldWithFewerPagesDoesNotShortenOwnShortcutBar()
    {
        var own = new ControlConfig().skillShortcutPage;
        GlobalResources.instance.constData.Fill(["ShortcutPageMax", "1"]);
        new ControlConfig().Save();
        GlobalResources.instance.constData.Clear();
        var config = new ControlConfig { skillShortcutPage = 1 };
        config.Load();
        Assert.Equal(own, config.skillShortcutPage);
    }

    [Fact]
    public void InvalidControlSettingsUseDefaults()
    {
        new ControlConfig().Save();
        Preferences.Set("OptionControlCameraType", -1);
        Preferences.Set("OptionControlStyle", int.MaxValue);
        var control = new ControlConfig();
        Assert.True(Enum.IsDefined(control.cameraControlType) && Enum.IsDefined(control.battleStyle));
    }

    [Fact]
    public void InvalidShortcutBarSettingsUseDefaults()
    {
        var standard = new ControlConfig();
        Preferences.Set("OptionControlShortcutSlotNum", -4);
        Preferences.Set("OptionControlShortcutPage", 0);
        var control = new ControlConfig();
        Assert.Equal((standard.shortcutSlotNum, standard.skillShortcutPage), (control.shortcutSlotNum, control.skillShortcutPage));
    }

    [Fact]
    public void CustomGraphicsSettingsAreKeptAfterUsingPreset()
    {
        new GraphicConfig { preset = PresetType.Custom, quality_Npc = QualityType.High, quality_Pet = QualityType.Low }.Save();
        var config = new GraphicConfig { preset = PresetType.Low };
        config.Save();
        Assert.Equal(QualityType.Low, config.quality_Npc);
        config.preset = PresetType.Custom;
        Assert.Equal((QualityType.High, QualityType.Middle), (config.quality_Npc, config.quality_Pet));
    }

    [Fact]
    public void CameraDistanceSettingIsKeptForNewAndExistingPlayers()
    {
        Assert.Equal(CameraDistanceType.Long, new GraphicConfig().cameraDistanceType);
        ApplicationConfig.isFirstCharaCreate = true;
        Assert.Equal(CameraDistanceType.Long, new GraphicConfig().cameraDistanceType);

        ApplicationConfig.isFirstCharaCreate = false;
        new GraphicConfig { cameraDistanceType = CameraDistanceType.Short }.Save();
        Assert.Equal(CameraDistanceType.Short, new GraphicConfig().cameraDistanceType);
    }

    [Fact]
    public void SettingsCanOnlyBeReplacedBySameType()
    {
        var config = new UIConfig();
        Assert.Throws<InvalidCastException>(() => config.Replace(new NotifyConfig()));
        Assert.Throws<InvalidCastException>(() => new GraphicConfig().Replace(config));
        var forced = new GraphicConfig();
        forced.SetForceLowSetting();
        config.Replace(new UIConfig { dispOwnIcon = false });
        var live = new GraphicConfig();
        live.Replace(forced);
        Assert.Equal((false, PresetType.Low, false), (config.dispOwnIcon, live.preset, live.forceLowApplied));
    }

    enum Who { Self, Party, Guild, Stranger, OwnSummon, PartySummon, Monster, Villager }

    static FieldPlayerController Character(Who who)
    {
        var player = PlayerController.inst;
        player.playerType = GameConstants.PlayerType.Pc;
        player.playerNo = 1;
        player.guildNo = 7;
        if (who == Who.Self)
            return player;
        var other = new SceneObject(who.ToString()).Add<FieldPlayerController>();
        other.playerNo = 2;
        (other.playerType, other.isPartyMember, other.guildNo) = who switch
        {
            Who.Party => (GameConstants.PlayerType.Opc, true, 0),
            Who.Guild => (GameConstants.PlayerType.Opc, false, 7),
            Who.Stranger => (GameConstants.PlayerType.Opc, false, 8),
            Who.Villager => (GameConstants.PlayerType.Npc, false, 0),
            _ => (GameConstants.PlayerType.Mob, false, 0),
        };
        if (who == Who.OwnSummon)
            other.summonMobInfo = new SummonMobInfo(1);
        else if (who == Who.PartySummon)
            other.summonMobInfo = new Summoned(Character(Who.Party));
        return other;
    }

    sealed record Summoned(FieldPlayerController Owner) : ISummonMobInfo
    {
        public bool isSummonMob => true;
        public bool isOwnSummonMob => false;
        public int ownerCharaNo => Owner.playerNo;
        public FieldPlayerController? ownerFPC => Owner;
    }

    // For each setting from "nobody" to "everyone", each row holds whether a character's visual effects, damage numbers and guild emblem
    // are shown.
    [Theory]
    [InlineData("Self", "01111", "01111", "01111")]
    [InlineData("Party", "00111", "00111", "00000")]
    [InlineData("Guild", "00011", "00011", "00011")]
    [InlineData("Stranger", "00001", "00001", "00001")]
    [InlineData("PartySummon", "00111", "00001", "00000")]
    [InlineData("Monster", "00001", "00001", "00000")]
    [InlineData("Villager", "01111", "00001", "00000")]
    public void DisplaySettingsDetermineWhoseEffectsAreShown(string who, string effects, string damage, string sign)
    {
        var fpc = Character(Enum.Parse<Who>(who));
        var config = new GraphicConfig();
        string Shown(Action<DrawScopeType> choose, Func<bool> isShown) => string.Concat(Enum.GetValues<DrawScopeType>().Select(scope =>
        {
            choose(scope);
            return isShown() ? '1' : '0';
        }));
        Assert.Equal(effects, Shown(scope => config.drawScope_Effect = scope, () => config.GetEffectQualityType(fpc) != QualityType.None));
        Assert.Equal(damage, Shown(scope => config.drawScope_DamageValue = scope, () => config.GetDamageValueDraw(fpc, atk_pl_no: 99)));
        Assert.Equal(sign, Shown(scope => config.drawScope_GuildIcon = scope, () => config.GetGuildIconDraw(fpc)));
    }

    [Theory]
    [InlineData(QualityType.High, 1024, 10, "")]
    [InlineData(QualityType.Middle, 768, 8, "_mid")]
    [InlineData(QualityType.Low, 512, 4, "_low")]
    public void ImageSizeFollowsQualitySetting(QualityType quality, int large, int small, string suffix)
    {
        var config = new GraphicConfig { quality_Image = quality };
        Assert.Equal((large, small, suffix), (config.GetImageSize(1024), config.GetImageSize(10), config.LowImageSuffix));
    }

    [Theory]
    [InlineData("2024/3/5 9:00", "2024-03-05 09:00")]
    [InlineData("2024-03-05 09:00", "1986-01-01 00:00")]
    [InlineData("", "1986-01-01 00:00")]
    public void InvalidStartDateOfWebStreamIsReplacedByDefault(string written, string read)
    {
        var setting = CommonUtilBase.LoadFromXmlBinThrowsException<PlannerSetting>(System.Text.Encoding.UTF8.GetBytes(
            $"<PlannerSetting><WvWCopyMode>2</WvWCopyMode><InGameWebStream><StartDate>{written}</StartDate></InGameWebStream></PlannerSetting>"));
        Assert.Equal(read, setting.inGameWebStream.startDate.ToString("yyyy-MM-dd HH:mm"));
        Assert.Equal((true, "", "0.0.0"), (setting.isEventCopyMode, setting.inGameWebStream.url, setting.version));
    }
}
