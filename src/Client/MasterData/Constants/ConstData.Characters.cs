// Constants for new characters, jobs and status points.
public sealed partial class ConstData
{
    public bool enablePenaltyNpc => GetValue("EnablePenaltyNpc", false);
    public int createCharaFirstJobNo => GetValue("CreateCharaFirstJobNo", 0);
    public bool enableAutoCreateFirstChara => GetValue("EnableAutoCreateFirstChara", false);
    public bool enableCharaIntegrityCheck => GetValue("EnableCharaIntegrityCheck", true);

    /// <summary>
    /// Number of characters that an account may create in total (0 for no limit), and ID of the item with which it may create more. The
    /// local server does not sell this item.
    /// </summary>
    public int characterCreateMaxCount => GetValue("CharacterCreateMaxCount", 0);
    public int chrCreateAddItemNo => GetValue("ChrCreateAddItemNo", 0);
    public bool enableTutorialCharaMakeLock => GetValue("EnableTutorialCharaMakeLock", false);
    public bool enableGoogleAchieve => GetValue("EnableGoogleAchieve", false);
    public int reJobChangeLv => GetValue("ReChangeJobMaxLevel", 5);
    public int reJobChangeRank => GetValue("ReChangeJobMaxRank", 4);
    public bool enableRemakeJobChange => GetValue("EnableRemakeJobChange", false);
    int remadeStatusResetLv => GetValue("BeginnerStatusReset_MaxLevel", 5);
    public int beginnerStatusResetLv => enableRemakeJobChange ? remadeStatusResetLv : reJobChangeLv;
    public bool enableForceJobQuestClear => GetValue("EnableForceJobQuestClear", false);
    public int firstJobChangeLevel => GetValue("FirstJobChangeLevel", 5);
    public int jobChangeGuidShowMaxJobRank => GetValue("JobChangeGuidShowMaxJobRank", 4);
    public int jobChangeRecommendNpcNo => GetValue("JobChangeRecommendNpcNo", 224);
    public int statusAllocMax => GetValue("StatusAllocMax", 99999);
    public bool enableStatusPointCost => GetValue("EnableStatusPointCost", false);
    public int maxReincarnation => GetValue("MaxReincarnation", -1);
    public Version adjustmentListViewVer => GetValue("AdjustmentListViewVer", new Version(0, 0, 0));
    public ConstElement? tutorialAfterHomeElement => Find("TutorialAfterHome");
    public int homeFieldNo => GetFilled("TutorialAfterHome", 0, 10002);
    public int homeEntranceNo => GetFilled("TutorialAfterHome", 1, 9);

    /// <summary>ID of the map on which a character starts if its last position is lost.</summary>
    public int recoveryFieldNo => GetValue("RecoveryFieldNo", 10002);
    /// <summary>ID of the map that is the home town of all characters; 0 if there is none.</summary>
    public int forceMakingHome => GetValue("ForceMakingHome", 0);
    public int defaultItemsSetNo => GetValue("DefaultItemsSetNo", 0);

    /// <summary>Number of character slots that an account can have at most.</summary>
    public int characterFrameMaxCount => GetValue("CharacterFrameMaxCount", 5);
    public int chrFrameExtensionItemNo => GetValue("ChrFrameExtensionItemNo", 0);
    public int chrDeleteItemNo => GetValue("ChrDeleteItemNo", 0);
    /// <summary>Number of characters that can be deleted in a day.</summary>
    public int characterDailyDelete => GetValue("CharacterDailyDelete", 0);
    public int maxPlayerNameChar => GetValue("MaxPlayerNameChar", 16);
    /// <summary>Seconds that a player must wait between two changes of a character's name.</summary>
    public int characterNameChangeInterval => GetValue("CharacterNameChangeInterval", 2592000);
    /// <summary>ID of the item with which players pay the hairdresser for any change of their appearance.</summary>
    public int hairSalonMakeupStoneNo => GetValue("HairSalonMakeupStoneNo", 0);
    /// <summary>Default voices for male and for female characters.</summary>
    public string[] defaultVoicePacks =>
        [GetValue("DefaultVoicePack", VoiceSoundManager.NONE_VOICEPACK), GetValue("DefaultVoicePack", index: 1, VoiceSoundManager.NONE_VOICEPACK)];

    /// <summary>Percentages by which players can make a character smaller or larger than usual.</summary>
    public float avatarScaleLowerLimit => GetValue("AvatarScaleLowerLimit", 0f);
    public float avatarScaleUpperLimit => GetValue("AvatarScaleUpperLimit", 0f);
    /// <summary>ID of the aura that surrounds characters of the highest level.</summary>
    public int lvCounterStopAuraId => GetValue("LvCounterStopAuraID", 5041853);

    /// <summary>
    /// Limit for the total of all bonuses on a basic attribute, such as strength. It is multiplied by the character's level.
    /// </summary>
    public int statusLimitByLevel => GetValue("StatusFinalLimit_Base5Rate_ByLevel", 100);
    public Color statusComplementColor => GetValue("StatusComplementColor", new Color(1, 235 / 255f, 4 / 255f));
    public Color statusLimitOverColor => GetValue("StatusLimitOverColor", new Color(1, 0, 0));
    public Color statusAddColorPlus => GetValue("StatusAddColorPlus", new Color(0, 1, 0));
    public Color statusAddColorMinus => GetValue("StatusAddColorMinus", new Color(1, 0, 0));
    public bool enableShowAllCorrectEffect => GetValue("EnableShowAllCorrectEffect", false);

    /// <summary>Job experience that a character needs to unlock the second jobs.</summary>
    public int secondJobChangeNeedJexp => GetValue("SecondJobChangeNeedJEXP", 0);
    /// <summary>Job experience that boosted skills consume each second.</summary>
    public int skillBoostConsumeJexpPerSec => GetValue("SkillBoost_ConsumeJexp_PerSec", 0);
    /// <summary>
    /// Longest time in seconds for which a lasting skill can stay active, and seconds that it needs to recharge completely.
    /// </summary>
    public int refreshSkillRestTimeMax => GetValue("RefreshSkillRestTimeMax", 7200);
    public int refreshSkillChargeTimeMax => GetValue("RefreshSkillChargeTimeMax", 14400);
}
