public sealed record FieldObjectElement : ITableRecord
{
    public int id, map_no;
    public Vector3 position;

    /// <summary>Rotation about the vertical axis, in degrees.</summary>
    public float angle;
    public string resource_path = "", icon_name = "";
    public int quest_id;

    /// <summary>State of the quest in which the object is visible: 0 before the quest is completed, 1 afterwards.</summary>
    public byte quest_state;

    public PermitLanguage permitLanguage { get; private set; } = new("");
    public ScheduleElementHandler activeSchedule { get; private set; } = new();
    public Quaternion rotation => Angles.Yaw(angle);

    public bool IsCelarTimeCondition(DateTime now) => activeSchedule.CheckEnable(now);
    public bool IsPastEndTime(DateTime now) => !IsCelarTimeCondition(now);
    public bool IsPastStartTime(DateTime now) => activeSchedule.startDate is not { } start || now >= start;

    /// <summary>Whether the object is visible in this state of a quest; null if it does not depend on this quest.</summary>
    public bool? IsClearQuestStateCondition(int quest_id, bool is_cleard)
    {
        if (this.quest_id == 0)
            return true;
        return this.quest_id == quest_id ? quest_state == (is_cleard ? 1 : 0) : null;
    }

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref map_no, "Fields");
        c.Vector(ref position);
        c.F32(ref angle);
        c.Str8(ref resource_path, "models");
        c.Str8(ref icon_name, "icons");
        var start = Date(c.Str8("startDate"));
        var end = Date(c.Str8("endDate"));
        c.I32(ref quest_id, "Quests");
        c.U8(ref quest_state);
        permitLanguage = new(c.Str8("permitLanguage"));
        var scheduleNo = 0;
        if (c.buildVersion >= 2)
            c.I32(ref scheduleNo, "ScheduleSetting");
        activeSchedule = ScheduleElementHandler.CreateScheduleHandler(scheduleNo, start, end);
    }

    static DateTime? Date(string written) =>
        DataAbstract.ParseDateTime(written, DataAbstract.UnlimitStartDate) is var date && date == DataAbstract.UnlimitStartDate ? null : date;
}
