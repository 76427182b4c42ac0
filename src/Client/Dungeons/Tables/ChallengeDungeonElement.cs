using System.Globalization;
using static System.StringSplitOptions;
using static StringTable.TableData;

public sealed class ChallengeDungeonElement : DungeonElement, ITableRecord
{
    static readonly StringTable.TableData[] categories =
    [
        ChallengeDungeonMenuUI16, ChallengeDungeonMenuUI17, ChallengeDungeonMenuUI18, ChallengeDungeonMenuUI19, ChallengeDungeonMenuUI20, ChallengeDungeonMenuUI21,
    ];

    /// <summary>Visual effects of portals between floors before and after they open; empty for the map's default effects.</summary>
    public string portalEffectBeforeRelease = "", portalEffectAfterRelease = "";

    public override PvpRoomMode roomMode => PvpRoomMode.Challenge;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Skip(1);
        c.I32(ref startFieldNo, "Fields");
        c.Str8(ref name, id, column: 1);
        var seconds = 0;
        c.I32(ref seconds, name: nameof(limitTime));
        limitTime = TimeSpan.FromSeconds(seconds);
        c.U8(ref joinCapacity);
        c.Skip(8);
        c.U8(ref week);
        c.SkipStr8();
        c.SkipStr8();
        c.Skip(2);
        keyDungeonIds = new int[3];
        c.Each(keyDungeonIds, (c, ref dungeon) => c.I32(ref dungeon, "ChallengeDungeon"));
        c.Skip(20);
        c.SkipStr8();
        c.Skip(1);
        c.SkipStr8();
        c.SkipStr8();
        c.Str8(ref portalEffectBeforeRelease, "portal effects");
        c.Str8(ref portalEffectAfterRelease, "portal effects");
        byte categoryKind = 0;
        c.U8(ref categoryKind);
        c.Bool(ref isShowList);
        c.Skip(5);
        permitLangs = c.Str8(nameof(permitLangs)).Split(',', RemoveEmptyEntries);
        c.Str16(ref description, id, column: 2);
        c.Skip(1);
        c.I32(ref shopNo);
        var isGuild = false;
        c.Bool(ref isGuild);
        c.I32(ref campaignId, "RoutineCampaign");
        _ = int.TryParse(c.Str8(nameof(recommendInspection)), CultureInfo.InvariantCulture, out recommendInspection);
        c.I32(ref lvLimitMin);
        c.I32(ref limitInspectionMin);
        limitInspectionMin = Math.Max(limitInspectionMin, 1);
        var start = DataAbstract.TryParseDateTime(c.Str8("startDate"));
        var end = DataAbstract.TryParseDateTime(c.Str8("endDate"));
        permitFortNos = [.. QuestElement.Numbers(c.Str8(nameof(permitFortNos)), RemoveEmptyEntries)];
        c.Refer(nameof(permitFortNos), "SiegeForts", permitFortNos);
        c.Skip(8);
        c.Str16(ref category, id, column: 3);
        clearAchieveIds = new int[1];
        c.Each(clearAchieveIds, (c, ref achievement) => c.I32(ref achievement, "Acheivements"));
        createCost = RoomCost.Read(c, nameof(createCost), hasPoints: true);
        joinCost = RoomCost.Read(c, nameof(joinCost), hasPoints: true);
        var isAlliance = false;
        c.Bool(ref isAlliance);
        creatorRewardInfo = [new()];
        c.Each(creatorRewardInfo, ItemCountPair.Fields);
        c.SkipStr16();
        c.F32(ref mobSpawnRate);
        if (mobSpawnRate <= 0)
            mobSpawnRate = 1;
        c.Bool(ref enableAutoLapPlay);
        directClearCost = RoomCost.Read(c, nameof(directClearCost), hasPoints: false);
        directClearRewardInfos = [new()];
        c.Each(directClearRewardInfos, ItemCountPair.Fields);
        entryApproveEquipItemNos = [.. QuestElement.Numbers(c.Str16(nameof(entryApproveEquipItemNos)), RemoveEmptyEntries)];
        c.Refer(nameof(entryApproveEquipItemNos), "Items", entryApproveEquipItemNos);
        var scheduleNo = 0;
        if (c.buildVersion >= 32)
            c.I32(ref scheduleNo, "ScheduleSetting");
        if (c.buildVersion >= 33)
            c.I32(ref sortPriority);
        if (c.buildVersion >= 34)
            c.Bool(ref ignoreJoinClearCondition);

        activeSchedule = ScheduleElementHandler.CreateScheduleHandler(scheduleNo, start, end);
        if (sortPriority == 0)
            sortPriority = id;
        joinGroupType = joinCapacity == 1 ? JoinGroupType.Single : isGuild ? JoinGroupType.Guild : isAlliance ? JoinGroupType.Alliance : JoinGroupType.Free;
        if (category.Length == 0)
            category = StringTable.GetStringTable(categories[categoryKind < categories.Length ? categoryKind : 0]);
        if (description.Length == 0)
            description = StringTable.GetStringTable(ChallengeDungeonMenuUI39);
    }
}
