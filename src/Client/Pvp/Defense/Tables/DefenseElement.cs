using static System.StringSplitOptions;
using static StringTable.TableData;

public sealed class DefenseElement : DungeonElement, ITableRecord
{
    static readonly StringTable.TableData[] categories = [DefenseUI12, DefenseUI13, DefenseUI14];
    static readonly JoinGroupType[] Groups = [JoinGroupType.Free, JoinGroupType.Guild, JoinGroupType.Alliance];

    /// <summary>
    /// Names of the music for waiting, fight, victory and defeat. Null stands for the map's own music, an empty name for silence.
    /// </summary>
    public string? waitBgmName, playBgmName, winBgmName, loseBgmName;

    public override PvpRoomMode roomMode => PvpRoomMode.Defense;

    /// <summary>Names of the music that must be loaded in addition to the map's own music.</summary>
    public List<string> GetUniqueBgmNames(FieldElement? currentField) =>
        [.. new[] { waitBgmName, playBgmName, winBgmName, loseBgmName }.OfType<string>().Where(name => name.Length > 0 && name != currentField?.bgm_name).Distinct()];

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref name, id, column: 1);
        c.Str16(ref description, id, column: 2);
        byte kind = 0;
        c.U8(ref kind, name: nameof(category));
        c.I32(ref joinCapacity);
        var seconds = 0;
        c.I32(ref seconds, name: nameof(limitTime));
        limitTime = TimeSpan.FromSeconds(seconds);
        c.I32(ref startFieldNo, "Fields");
        c.I32(ref shopNo);
        c.I32(ref lvLimitMin);
        c.I32(ref lvLimitMax);
        c.Skip(13);
        var start = DataAbstract.TryParseDateTime(c.Str8("startDate"));
        var end = DataAbstract.TryParseDateTime(c.Str8("endDate"));
        permitLangs = c.Str8(nameof(permitLangs)).Split(',', RemoveEmptyEntries);
        c.Skip(4);
        waitBgmName = Music(c, nameof(waitBgmName));
        playBgmName = Music(c, nameof(playBgmName));
        winBgmName = Music(c, nameof(winBgmName));
        loseBgmName = Music(c, nameof(loseBgmName));
        c.I32(ref limitInspectionMin);
        c.I32(ref limitInspectionMax);
        c.Skip(5);
        permitFortNos = [.. QuestElement.Numbers(c.Str8(nameof(permitFortNos)), RemoveEmptyEntries)];
        c.Refer(nameof(permitFortNos), "SiegeForts", permitFortNos);
        c.I32(ref campaignId, "RoutineCampaign");
        byte group = 0;
        c.U8(ref group, name: nameof(joinGroupType));
        c.Skip(8);
        c.Bool(ref isShowRanking);
        createCost = RoomCost.Read(c, nameof(createCost), hasPoints: true);
        joinCost = RoomCost.Read(c, nameof(joinCost), hasPoints: true);
        creatorRewardInfo = [new()];
        c.Each(creatorRewardInfo, ItemCountPair.Fields);
        entryApproveEquipItemNos = [.. QuestElement.Numbers(c.Str16(nameof(entryApproveEquipItemNos)), RemoveEmptyEntries)];
        c.Refer(nameof(entryApproveEquipItemNos), "Items", entryApproveEquipItemNos);
        var scheduleNo = 0;
        if (c.buildVersion >= 15)
            c.I32(ref scheduleNo, "ScheduleSetting");

        activeSchedule = ScheduleElementHandler.CreateScheduleHandler(scheduleNo, start, end);
        sortPriority = id;
        minJoinNum = 1;
        joinGroupType = Groups.ElementAtOrDefault(group);
        if (kind >= 1 && kind <= categories.Length)
            category = StringTable.GetStringTable(categories[kind - 1]);
    }

    static string? Music(RecordCodec c, string name)
    {
        var text = c.Str8(name);
        var music = DefenseData.ParseBGM(text);
        if (music is { Length: > 0 })
            c.Refer(name, "sounds", text);
        return music;
    }
}
