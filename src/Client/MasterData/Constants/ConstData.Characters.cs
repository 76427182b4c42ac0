// New characters, jobs and status points.
public sealed partial class ConstData
{
    public bool enablePenaltyNpc => GetValue("EnablePenaltyNpc", false);
    public int createCharaFirstJobNo => GetValue("CreateCharaFirstJobNo", 0);
    public bool enableAutoCreateFirstChara => GetValue("EnableAutoCreateFirstChara", false);
    public bool enableCharaIntegrityCheck => GetValue("EnableCharaIntegrityCheck", true);
    public int characterCreateMaxCount => GetValue("CharacterCreateMaxCount", 0);
    public int chrCreateAddItemNo => GetValue("ChrCreateAddItemNo", 0);
    public bool enableTutorialCharaMakeLock => GetValue("EnableTutorialCharaMakeLock", false);
    public bool enableGoogleAchieve => GetValue("EnableGoogleAchieve", false);
    public int reJobChangeLv => GetValue("ReChangeJobMaxLevel", 5);
    public int reJobChangeRank => GetValue("ReChangeJobMaxRank", 4);
    public bool enableRemakeJobChange => GetValue("EnableRemakeJobChange", false);
    public int beginnerStatusResetLv => enableRemakeJobChange ? GetValue("BeginnerStatusReset_MaxLevel", 5) : reJobChangeLv;
    public bool enableForceJobQuestClear => GetValue("EnableForceJobQuestClear", false);
    public int firstJobChangeLevel => GetValue("FirstJobChangeLevel", 5);
    public int jobChangeGuidShowMaxJobRank => GetValue("JobChangeGuidShowMaxJobRank", 4);
    public int jobChangeRecommendNpcNo => GetValue("JobChangeRecommendNpcNo", 224);
    public int statusAllocMax => GetValue("StatusAllocMax", 99999);
    public bool enableStatusPointCost => GetValue("EnableStatusPointCost", false);
    public int maxReincarnation => GetValue("MaxReincarnation", -1);
    public Version adjustmentListViewVer => GetValue("AdjustmentListViewVer", new Version(0, 0, 0));
    public ConstElement? tutorialAfterHomeElement => Find("TutorialAfterHome");
    public int homeFieldNo => FromRow(tutorialAfterHomeElement, 0, 10002);
    public int homeEntranceNo => FromRow(tutorialAfterHomeElement, 1, 9);
}
