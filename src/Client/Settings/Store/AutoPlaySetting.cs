/*
 * Keeps the auto-play choices in one block of the device's preferences, "AutoPlaySetting", whose
 * path names no character, so characters on this device share them. The properties cache nothing:
 * a read asks the block, and a set passes the value straight to it. Yes/no choices have fixed
 * defaults, while thresholds and distances depend on the constants table, which must be loaded
 * before they are read.
 */
namespace Morvik.Context.PlayerPrefsService;

public static class AutoPlaySetting
{
    static readonly RecordStorageService.RecordBlock _recordBlock = PrefsBlocks.Get("AutoPlaySetting");

    /// <summary>
    /// Looked up anew at each use; a static field would hold on to whatever table was loaded when
    /// the class was first touched.
    /// </summary>
    static ConstData Constants => GlobalResources.instance.constData;

    public static bool isSkipViewConfig
    {
        get => _recordBlock.Get("IsSkipViewConfig", false);
        set => _recordBlock.Set("IsSkipViewConfig", value);
    }

    public static bool isAutoRevival
    {
        get => _recordBlock.Get("IsAutoRevival", false);
        set => _recordBlock.Set("IsAutoRevival", value);
    }

    /// <summary>
    /// The spelling is part of the saved key. With another spelling, a saved true would no longer
    /// be found and the default false would be returned.
    /// </summary>
    public static bool isAutoExntendContinue
    {
        get => _recordBlock.Get("IsAutoExntendContinue", false);
        set => _recordBlock.Set("IsAutoExntendContinue", value);
    }

    public static bool isUsePotionInBag
    {
        get => _recordBlock.Get("IsUsePotionInBag", false);
        set => _recordBlock.Set("IsUsePotionInBag", value);
    }

    /// <summary>
    /// The constant is fetched before the block is asked, so the table is needed even when a value
    /// is saved. Once one is saved, a changed constant has no effect here.
    /// </summary>
    public static int useHpPotionThreshold
    {
        get => _recordBlock.Get("UseHpPotionThreshold", Constants.autoPlayHpRecoverThreshold);
        set => _recordBlock.Set("UseHpPotionThreshold", value);
    }

    public static int useSpPotionThreshold
    {
        get => _recordBlock.Get("UseSpPotionThreshold", Constants.autoPlaySpRecoverThreshold);
        set => _recordBlock.Set("UseSpPotionThreshold", value);
    }

    public static bool enableAllyCoop
    {
        get => _recordBlock.Get("EnableAllyCoop", true);
        set => _recordBlock.Set("EnableAllyCoop", value);
    }

    public static bool enableShortcutAutoChange
    {
        get => _recordBlock.Get("EnableShortcutAutoChange", true);
        set => _recordBlock.Set("EnableShortcutAutoChange", value);
    }

    public static int allyCheckDistance
    {
        get => _recordBlock.Get("AllyCheckDistance", Constants.autoPlayAllyCheckRange);
        set => _recordBlock.Set("AllyCheckDistance", value);
    }

    /// <summary>
    /// Distance in metres to which auto-play approaches companions. The value always comes from the constants table; a saved value is
    /// ignored.
    /// </summary>
    public static int allyApproachDistance
    {
        get => Constants.allyApproachDistanceKey;
        set => _recordBlock.Set("AllyApproachDistance", value);
    }

    public static int defenseTargetCheckDistance
    {
        get => _recordBlock.Get("DefenseTargetCheckDistance", Constants.defenseTargetCheckDistance);
        set => _recordBlock.Set("DefenseTargetCheckDistance", value);
    }
}
