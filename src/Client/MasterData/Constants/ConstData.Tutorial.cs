// Constants for the tutorial and other guidance of new players.
public sealed partial class ConstData
{
    public int tutorialClearAchieveNo => GetValue("TuttorialClear_AchieveNo", 1017);
    public int tutorialGachaId => GetValue("TutorialGachaId", 8867);
    /// <summary>
    /// Because empty entries are removed, a column with empty text gives an empty array and "7,,9"
    /// gives 7 and 9. Without that option, int.Parse would throw on the empty entry.
    /// </summary>
    public int[] tutorialAutoUseExtendItemNos => Numbers("TutorialAutoUseExtendItemNos", "", StringSplitOptions.RemoveEmptyEntries);
    /// <summary>
    /// Empty entries are kept here, so a doubled or trailing comma in the table raises a
    /// FormatException. Numbers caches the array and hands out the same instance on each read, so
    /// callers must not change it.
    /// </summary>
    public int[] tutorialFieldNos => Numbers("TutorialFieldNos", "20100,20002");
    public bool enableTutorialAutoEquip => GetValue("EnableTutorialAutoEquip", false);
    public int menuQuestNpcNo => GetValue("MenuQuestNpcNo", 0);
    public int firstLoginTalkNpcNo => GetValue("FirstLoginTalkNpcNo", 1);
    public int autoGuideForcusShowLv => GetValue("AutoGuideForcusShowLv", 0);
    public int autoGuideEnableAchieveNo => GetValue("AutoGuideEnableAchieveNo", 1020);
    public int autoHuntEnableAchieveNo => GetValue("AutoHuntEnableAchieveNo", 1020);
    public bool enableDirectQuestGroup => GetValue("EnableDirectQuestGroup", false);
    public bool enableCollectQuestAutoFinish => GetValue("EnableCollectQuestAutoFinish", false);
    public bool enableAutoPlayQuest => GetValue("EnableAutoPlayQuest", false);

    /// <summary>
    /// The ID becomes part of the constant's name: 12 looks up DisableTutorialFlow_12.
    /// </summary>
    public bool DisableTutorialFlow(int tutorialId) => GetValue($"DisableTutorialFlow_{tutorialId}", false);
    public bool CheckTutorialFieldNo(int fieldNo) => tutorialFieldNos.Contains(fieldNo);
}
