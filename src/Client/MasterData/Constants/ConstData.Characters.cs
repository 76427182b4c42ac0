// New characters, jobs and status points.
public sealed partial class ConstData
{
    public bool enablePenaltyNpc => GetValue("EnablePenaltyNpc", false);
    public int createCharaFirstJobNo => GetValue("CreateCharaFirstJobNo", 0);
    public bool enableAutoCreateFirstChara => GetValue("EnableAutoCreateFirstChara", false);
    public bool enableCharaIntegrityCheck => GetValue("EnableCharaIntegrityCheck", true);

    /// <summary>How many characters an account may ever make; 0 for any number. The local server sells none beyond that, so it has no <see cref="chrCreateAddItemNo"/>.</summary>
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

    /// <summary>Where somebody begins whose place is lost.</summary>
    public int recoveryFieldNo => GetValue("RecoveryFieldNo", 10002);
    /// <summary>The field that is everybody's home, if there is one.</summary>
    public int forceMakingHome => GetValue("ForceMakingHome", 0);
    public int defaultItemsSetNo => GetValue("DefaultItemsSetNo", 0);

    /// <summary>Places for characters that an account can have in the end.</summary>
    public int characterFrameMaxCount => GetValue("CharacterFrameMaxCount", 5);
    public int chrFrameExtensionItemNo => GetValue("ChrFrameExtensionItemNo", 0);
    public int chrDeleteItemNo => GetValue("ChrDeleteItemNo", 0);
    /// <summary>Characters that can be deleted on one day.</summary>
    public int characterDailyDelete => GetValue("CharacterDailyDelete", 0);
    public int maxPlayerNameChar => GetValue("MaxPlayerNameChar", 16);
    /// <summary>Seconds between two changes of a name.</summary>
    public int characterNameChangeInterval => GetValue("CharacterNameChangeInterval", 2592000);
    /// <summary>Pays for any new look.</summary>
    public int hairSalonMakeupStoneNo => GetValue("HairSalonMakeupStoneNo", 0);
    /// <summary>The usual voice of men, and of women.</summary>
    public string[] defaultVoicePacks =>
        [GetValue("DefaultVoicePack", VoiceSoundManager.NONE_VOICEPACK), GetValue("DefaultVoicePack", index: 1, VoiceSoundManager.NONE_VOICEPACK)];

    /// <summary>Percent: how much smaller than usual somebody can be, and how much larger.</summary>
    public float avatarScaleLowerLimit => GetValue("AvatarScaleLowerLimit", 0f);
    public float avatarScaleUpperLimit => GetValue("AvatarScaleUpperLimit", 0f);
    /// <summary>The aura of those who have reached the last level.</summary>
    public int lvCounterStopAuraId => GetValue("LvCounterStopAuraID", 5041853);

    /// <summary>How much bonuses can add to a basic value, for each level.</summary>
    public int statusLimitByLevel => GetValue("StatusFinalLimit_Base5Rate_ByLevel", 100);
    public Color statusComplementColor => GetValue("StatusComplementColor", new Color(1, 235 / 255f, 4 / 255f));
    public Color statusLimitOverColor => GetValue("StatusLimitOverColor", new Color(1, 0, 0));
    public Color statusAddColorPlus => GetValue("StatusAddColorPlus", new Color(0, 1, 0));
    public Color statusAddColorMinus => GetValue("StatusAddColorMinus", new Color(1, 0, 0));
    public bool enableShowAllCorrectEffect => GetValue("EnableShowAllCorrectEffect", false);

    /// <summary>Job experience that opens the second jobs.</summary>
    public int secondJobChangeNeedJexp => GetValue("SecondJobChangeNeedJEXP", 0);
    /// <summary>Job experience that boosted skills cost.</summary>
    public int skillBoostConsumeJexpPerSec => GetValue("SkillBoost_ConsumeJexp_PerSec", 0);
    /// <summary>Seconds that skills with a time of their own can gather, and how long they need for that from nothing.</summary>
    public int refreshSkillRestTimeMax => GetValue("RefreshSkillRestTimeMax", 7200);
    public int refreshSkillChargeTimeMax => GetValue("RefreshSkillChargeTimeMax", 14400);
}
