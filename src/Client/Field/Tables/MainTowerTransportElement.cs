/// <summary>A destination of a wind ferry, with its price and its conditions.</summary>
public sealed class MainTowerTransportElement : ITableRecord
{
    public int transportId;
    public int mapId;
    public string name = "";
    public int price;
    /// <summary>
    /// Held as an int, but stored in the table as a 16-bit number.
    /// </summary>
    public int cost_dp;
    public ConditionType condition1Type, condition2Type;
    /// <summary>
    /// 0 means that the slot has no condition. Otherwise the type with the same number tells
    /// whether this is the ID of a quest or of an achievement.
    /// </summary>
    public int unlock_condition_id1, unlock_condition_id2;
    public ConditionComparison conditionComparison;

    /// <summary>ID of the ferry that offers the destination; 0 if none does.</summary>
    public int shop_no;

    /// <summary>Minimum combat power that the player needs to travel there.</summary>
    public int needInspection;

    /// <summary>
    /// Reads the columns in their stored order, so calls can't be moved freely. The steps after the
    /// last column use values read before them.
    /// </summary>
    public void Fields(RecordCodec c)
    {
        c.I32(ref transportId);
        c.I32(ref mapId, "Fields");
        c.I32(ref price);
        c.I32(ref unlock_condition_id1);
        c.I32(ref unlock_condition_id2);
        c.I32(ref shop_no);
        c.I16(ref cost_dp);
        // Four text columns lie between cost_dp and needInspection. They aren't kept, but must be
        // passed over so that the next columns are read from the right place.
        for (var i = 0; i < 4; i++)
            c.SkipStr8();
        c.I32(ref needInspection);
        c.I32(ref condition1Type);
        c.I32(ref condition2Type);
        c.I32(ref conditionComparison);
        // The condition IDs are read before their types, so the table that they refer to is known
        // only here, once both types have been read.
        c.Refer(nameof(unlock_condition_id1), TableOf(condition1Type), [unlock_condition_id1]);
        c.Refer(nameof(unlock_condition_id2), TableOf(condition2Type), [unlock_condition_id2]);
        // The name isn't a column of this table but comes from the map's row, so the table of maps
        // must be filled before this one. Without a row for mapId the name is empty.
        name = c.Table.tables.fieldData.Find(mapId)?.field_jname ?? "";
    }

    /// <summary>
    /// Any type other than Quest is taken as an achievement here, whereas CheckClearCondition
    /// treats an unknown type as met.
    /// </summary>
    static string TableOf(ConditionType type) => type == ConditionType.Quest ? "Quests" : "Acheivements";

    public enum ConditionType { Quest, Achievement }

    public enum ConditionComparison { AND, OR }

    /// <summary>Whether the player fulfils the conditions for the destination.</summary>
    public bool CheckClearCondition()
    {
        var first = CheckClearCondition(unlock_condition_id1, condition1Type);
        var second = CheckClearCondition(unlock_condition_id2, condition2Type);
        return conditionComparison switch
        {
            ConditionComparison.AND => first && second,
            ConditionComparison.OR => first || second,
            _ => false,
        };
    }

    public static bool CheckClearCondition(int conditionId, ConditionType conditionType) => conditionId == 0 || conditionType switch
    {
        ConditionType.Quest => GameSystem.inst.questData.CheckQuestClear(conditionId),
        ConditionType.Achievement => GameSystem.inst.achieveData.CheckAchieveClear(conditionId),
        _ => true,
    };
}
