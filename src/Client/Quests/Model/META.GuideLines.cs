using SystemExtension.String;
using static GuideLineElement.ConditionType;
using static StringTable.TableData;

namespace GELM.Quest;

// Texts in the quest window about the chapters of the guide line (the game's directions for players).
public static partial class META
{
    static GuidelineManager guidelineManager => GameSystem.inst.guideLineManager;

    /// <summary>
    /// Text that lists all steps of a chapter, one per line, with an empty line before each quest. The remaining steps come first, with the
    /// next one in bold. The completed steps follow in a paler colour. Steps of quests for other seasons or past years are left out.
    /// </summary>
    public static string CreateGuideLineGroupDesc(GuideLineGroupElement group) =>
        string.Join('\n', GlobalResources.instance.guideLineData.FindByGroupId(group.id).Where(step => step.missionDescText.Length > 0 && !IsOutOfPeriod(step))
            .OrderBy(IsPassed).Select((step, i) => (i > 0 && step.conditionType == QuestAccept ? "\n" : "")
                + (IsPassed(step) ? $"<color=#98A3C7>{Line(step)}</color>" : i == 0 ? $"<b>{Line(step)}</b>" : Line(step)))).TrimEnd();

    static string Line(GuideLineElement step) => (step.conditionType switch
    {
        QuestAccept => StringTable.GetStringTable(IntegrateGuideLineDescLabel3),
        QuestProgress100 => StringTable.GetStringTable(IntegrateGuideLineDescLabel4),
        QuestReport => StringTable.GetStringTable(IntegrateGuideLineDescLabel5),
        AchieveClear => StringTable.GetStringTable(IntegrateGuideLineDescLabel6),
        _ => "",
    }) + step.missionDescText.ToFlatText(nonBreak: true);

    static bool IsOutOfPeriod(GuideLineElement step) => step.isQuestTarget && Now is var now
        && GuidelineManager.CheckGuidlineCondition(step, id => GlobalResources.instance.questData.Find(id)?.isDuringPeriod(now) is false);

    static bool IsPassed(GuideLineElement step) => guidelineManager.CheckSkip(step) || guidelineManager.CheckConditionClear(step);

    public static bool CheckCanBeginGuideLine(GuideLineGroupElement group) => guidelineManager.CheckGroupOpen(group.id);

    public static bool CheckClearedGuideLine(GuideLineGroupElement group) =>
        GlobalResources.instance.guideLineData.FindByGroupId(group.id).TrueForAll(IsPassed);
}
