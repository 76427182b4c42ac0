public partial class MainTowerTransportElement
{
    /// <summary>Whether the player has done what opens it.</summary>
    public bool CheckClearCondition()
    {
        // Both conditions are evaluated before they are combined. An unused slot has ID 0 and
        // counts as met: with AND the other slot then decides alone, while with OR the result is
        // true.
        var (first, second) = (CheckClearCondition(unlock_condition_id1, condition1Type), CheckClearCondition(unlock_condition_id2, condition2Type));
        return conditionComparison switch
        {
            ConditionComparison.AND => first && second,
            ConditionComparison.OR => first || second,
            _ => false,
        };
    }

    /// <summary>
    /// ID 0 is tested first, so the type of an unused slot doesn't matter.
    /// </summary>
    public static bool CheckClearCondition(int conditionId, ConditionType conditionType) => conditionId == 0 || conditionType switch
    {
        ConditionType.Quest => GameSystem.inst.questData.CheckQuestClear(conditionId),
        ConditionType.Achievement => GameSystem.inst.achieveData.CheckAchieveClear(conditionId),
        _ => true,
    };
}
