using Morvik.Context.PlayerPrefsService;

namespace Config;

public class AutoPlayConfig : ConfigBase
{
    public virtual bool isSkipViewConfig { get; set; }
    public virtual bool isAutoExntendContinue { get; set; }
    public virtual bool isAutoRevival { get; set; }
    public virtual bool isUsePotionInBag { get; set; }
    public virtual int useHpPotionThreshold { get; set; }
    public virtual int useSpPotionThreshold { get; set; }
    public virtual bool enableAllyCoop { get; set; }
    public virtual bool enableShortcutAutoChange { get; set; }
    public virtual int allyCheckDistance { get; set; }
    public virtual int allyApproachDistance { get; set; }
    public virtual int defenseTargetCheckDistance { get; set; }

    public override void Default()
    {
        isSkipViewConfig = false;
        isAutoExntendContinue = false;
        isAutoRevival = false;
        isUsePotionInBag = false;
        useHpPotionThreshold = 50;
        useSpPotionThreshold = 50;
        enableAllyCoop = true;
        enableShortcutAutoChange = true;
    }

    public override void Load()
    {
        isSkipViewConfig = AutoPlaySetting.isSkipViewConfig;
        isAutoRevival = AutoPlaySetting.isAutoRevival;
        isAutoExntendContinue = AutoPlaySetting.isAutoExntendContinue;
        isUsePotionInBag = AutoPlaySetting.isUsePotionInBag;
        useHpPotionThreshold = AutoPlaySetting.useHpPotionThreshold;
        useSpPotionThreshold = AutoPlaySetting.useSpPotionThreshold;
        enableAllyCoop = AutoPlaySetting.enableAllyCoop;
        enableShortcutAutoChange = AutoPlaySetting.enableShortcutAutoChange;
        allyCheckDistance = AutoPlaySetting.allyCheckDistance;
        allyApproachDistance = AutoPlaySetting.allyApproachDistance;
        defenseTargetCheckDistance = AutoPlaySetting.defenseTargetCheckDistance;
    }

    public override void Save()
    {
        AutoPlaySetting.isSkipViewConfig = isSkipViewConfig;
        AutoPlaySetting.isAutoRevival = isAutoRevival;
        AutoPlaySetting.isAutoExntendContinue = isAutoExntendContinue;
        AutoPlaySetting.isUsePotionInBag = isUsePotionInBag;
        AutoPlaySetting.enableAllyCoop = enableAllyCoop;
        AutoPlaySetting.enableShortcutAutoChange = enableShortcutAutoChange;
        // The following defaults come from the world's tables, and those of other people's worlds must not stay. So thresholds are only stored if
        // the player has changed them. Distances cannot be edited.
        if (useHpPotionThreshold != AutoPlaySetting.useHpPotionThreshold)
            AutoPlaySetting.useHpPotionThreshold = useHpPotionThreshold;
        if (useSpPotionThreshold != AutoPlaySetting.useSpPotionThreshold)
            AutoPlaySetting.useSpPotionThreshold = useSpPotionThreshold;
        if (UserFolders.IsVisit)
            return;
        AutoPlaySetting.allyCheckDistance = allyCheckDistance;
        AutoPlaySetting.allyApproachDistance = allyApproachDistance;
        AutoPlaySetting.defenseTargetCheckDistance = defenseTargetCheckDistance;
    }

    /// <summary>Copies the auto-play settings that the player can edit. Distances cannot be edited, so they are not copied.</summary>
    public override void Replace(ConfigBase config)
    {
        var other = (AutoPlayConfig)config;
        isSkipViewConfig = other.isSkipViewConfig;
        isAutoExntendContinue = other.isAutoExntendContinue;
        isAutoRevival = other.isAutoRevival;
        isUsePotionInBag = other.isUsePotionInBag;
        useHpPotionThreshold = other.useHpPotionThreshold;
        useSpPotionThreshold = other.useSpPotionThreshold;
        enableAllyCoop = other.enableAllyCoop;
        enableShortcutAutoChange = other.enableShortcutAutoChange;
    }
}
