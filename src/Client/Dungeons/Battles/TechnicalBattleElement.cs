using System.Globalization;
using static System.StringSplitOptions;
using static StringTable.TableData;

public sealed class TechnicalBattleElement : DungeonElement, ITableRecord
{
    /// <summary>Goals of skill battles.</summary>
    public enum RuleType
    {
        None,

        /// <summary>Defeat as many monsters as possible before time is up.</summary>
        Rush,

        /// <summary>Defeat as many bosses as possible, one after the other, before time is up.</summary>
        BossRush,

        /// <summary>Reach the end of the course as fast as possible.</summary>
        FreeWay,

        /// <summary>Defeat all monsters as fast as possible.</summary>
        Quick,

        /// <summary>Deal as much damage as possible.</summary>
        Damage,

        /// <summary>Reach the end of the course before the other players.</summary>
        BattleWay,
    }

    public RuleType ruleType;

    /// <summary>Lowest score that gives rewards, and the rewards for the best rank.</summary>
    public long rewardThreshold;
    public long rewardExp, rewardJexp, rewardMoney;

    public override PvpRoomMode roomMode => PvpRoomMode.TechnicalBattle;
    public override bool isTimed => !TechBattleUtil.ScoreAsKillCount(this) && !TechBattleUtil.ScoreAsDamage(this);

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref name, id, column: 1);
        c.U8(ref joinGroupType);
        c.U8(ref ruleType);
        c.Skip(2);
        keyDungeonIds = new int[1];
        c.Each(keyDungeonIds, (c, ref dungeon) => c.I32(ref dungeon));
        var seconds = 0;
        c.I32(ref seconds, name: nameof(limitTime));
        limitTime = TimeSpan.FromSeconds(seconds);
        c.I32(ref startFieldNo, "Fields");
        if (c.buildVersion <= 31)
            c.I32(ref rewardThreshold);
        else
            c.I64(ref rewardThreshold);
        // Skip the old field for experience. It became too small, so the value follows later in the record.
        c.Skip(4);
        c.I32(ref rewardJexp);
        c.I32(ref rewardMoney);
        c.I32(ref lvLimitMin);
        c.Skip(4);
        c.SkipStr8();
        c.SkipStr8();
        c.Skip(4);
        permitLangs = c.Str8(nameof(permitLangs)).Split(',', RemoveEmptyEntries);
        c.Skip(5);
        _ = int.TryParse(c.Str8(nameof(recommendInspection)), CultureInfo.InvariantCulture, out recommendInspection);
        var start = DataAbstract.TryParseDateTime(c.Str8("startDate"));
        var end = DataAbstract.TryParseDateTime(c.Str8("endDate"));
        c.I32(ref shopNo);
        c.U8(ref joinCapacity);
        c.Str8(ref description, id, column: 2);
        c.I32(ref campaignId, "RoutineCampaign");
        c.I32(ref limitInspectionMin);
        c.Skip(6);
        c.U8(ref minJoinNum);
        minJoinNum = Math.Max(minJoinNum, 1);
        c.Skip(1);
        permitFortNos = [.. QuestElement.Numbers(c.Str8(nameof(permitFortNos)), RemoveEmptyEntries)];
        c.Refer(nameof(permitFortNos), "SiegeForts", permitFortNos);
        c.I64(ref rewardExp);
        c.Skip(8);
        c.Str16(ref category, id, column: 3);
        clearAchieveIds = new int[1];
        c.Each(clearAchieveIds, (c, ref achievement) => c.I32(ref achievement, "Acheivements"));
        c.Bool(ref isShowRanking);
        createCost = RoomCost.Read(c, nameof(createCost), hasPoints: true);
        joinCost = RoomCost.Read(c, nameof(joinCost), hasPoints: true);
        c.Skip(1);
        creatorRewardInfo = [new()];
        c.Each(creatorRewardInfo, ItemCountPair.Fields);
        entryApproveEquipItemNos = [.. QuestElement.Numbers(c.Str16(nameof(entryApproveEquipItemNos)), RemoveEmptyEntries)];
        c.Refer(nameof(entryApproveEquipItemNos), "Items", entryApproveEquipItemNos);
        var scheduleNo = 0;
        if (c.buildVersion >= 33)
            c.I32(ref scheduleNo, "ScheduleSetting");

        activeSchedule = ScheduleElementHandler.CreateScheduleHandler(scheduleNo, start, end);
        sortPriority = id;
        if (joinCapacity < 1)
            joinCapacity = SizeOf(joinGroupType);
        if (category.Length == 0 && CategoryOf(joinGroupType) is { } heading)
            category = StringTable.GetStringTable(heading);
        if (description.Length == 0 && DescriptionOf(ruleType) is { } words)
            description = StringTable.GetStringTable(words);
    }

    static int SizeOf(JoinGroupType group) => group switch
    {
        JoinGroupType.Single => 1,
        JoinGroupType.Party => 6,
        JoinGroupType.Guild => 50,
        JoinGroupType.Alliance => 100,
        _ => 0,
    };

    static StringTable.TableData? CategoryOf(JoinGroupType group) => group switch
    {
        JoinGroupType.Single => TechBattleMenuUI6,
        JoinGroupType.Party => TechBattleMenuUI7,
        JoinGroupType.Guild => TechBattleMenuUI47,
        JoinGroupType.Alliance => TechBattleMenuUI59,
        JoinGroupType.FreeOnly => TechBattleMenuUI72,
        _ => null,
    };

    static StringTable.TableData? DescriptionOf(RuleType rule) => rule switch
    {
        RuleType.Rush => TechBattleMenuUI13,
        RuleType.BossRush => TechBattleMenuUI14,
        RuleType.FreeWay => TechBattleMenuUI15,
        RuleType.Quick => TechBattleMenuUI16,
        _ => null,
    };
}
