namespace Config;

public class EtcConfig : ConfigBase
{
    public const bool defaultEnableSleepStop = true;

    public bool enableScreenshotFPCName, enableScreenshotLog, enableScreenshotSE, enableBlackListPlayerDisp;
    public int targetFramerate;

    /// <summary>
    /// Whether vertical sync and full screen are on. These values are not saved together with the other settings of this group.
    /// </summary>
    public bool isVSync, isFullScreen;
    public bool enableSleepStop;

    public override void Default()
    {
        base.Default();
        isVSync = Screen.Main.VerticalSync;
    }

    public override void Load()
    {
        base.Load();
        isVSync = Screen.Main.VerticalSync;
    }

    public override void Replace(ConfigBase config)
    {
        base.Replace(config);
        isVSync = ((EtcConfig)config).isVSync;
    }

    protected override void Fields(SettingRows rows)
    {
        rows.Flag(ref enableScreenshotFPCName, "OptionControlScreenshotNPCMonsterNameEnable", false);
        rows.Flag(ref enableScreenshotLog, "OptionControlScreenshotLogEnable", true);
        rows.Flag(ref enableScreenshotSE, "OptionControlScreenshotShutterSoundEnable", true);
        rows.Flag(ref enableBlackListPlayerDisp, "OptionControlBlackListDispSettingEnable", false);
        rows.Whole(ref targetFramerate, "OptionControlTargetFramerate", 60);
        rows.Flag(ref enableSleepStop, "OptionControlSleepStop", defaultEnableSleepStop);
    }
}
