public sealed record FieldPortalElement : ITableRecord
{
    public int field_no;
    public string effect_file_name = "";
    public Vector3 position;
    public int to_field_no;
    public int to_spwan_no;
    public float collided_dist;
    public int unlock_quest_id1, unlock_quest_id2;
    public string no_release_effect_file_name = "";
    public int portal_id;
    public Vector3 to_position;
    public float to_angle;
    public string disp_name = "";
    public float disp_name_tall;
    public byte return_home;
    public bool is_minimap_enable = true;
    public DateTime dispStartDate, dispEndDate;
    public string permitLangCSV = "";

    public bool isDispTimeLimit => dispStartDate > DataAbstract.UnlimitStartDate && dispEndDate > DataAbstract.UnlimitStartDate;

    /// <summary>Whether the portal exists at this time. Most portals have no time limit.</summary>
    public bool IsTime(DateTime now) => !isDispTimeLimit || now >= dispStartDate && now <= dispEndDate;

    public bool isPermitLocale => CommonUtilBase.CheckPermitLocale(permitLangCSV);

    public void Fields(RecordCodec c)
    {
        c.I32(ref field_no, "Fields");
        c.Str8(ref effect_file_name, "portal effects");
        c.Vector(ref position);
        c.I32(ref to_field_no, "Fields");
        c.U8(ref to_spwan_no);
        c.F32(ref collided_dist);
        c.I32(ref unlock_quest_id1, "Quests");
        c.I32(ref unlock_quest_id2, "Quests");
        c.Str8(ref no_release_effect_file_name, "portal effects");
        c.I32(ref portal_id);
        c.Vector(ref to_position);
        c.F32(ref to_angle);
        c.Str8(ref disp_name, portal_id, column: 1);
        c.F32(ref disp_name_tall);
        c.U8(ref return_home);
        c.Bool(ref is_minimap_enable);
        dispStartDate = DateAndTime(c, "dispStartDate", DataAbstract.UnlimitStartDate);
        dispEndDate = DateAndTime(c, "dispEndDate", DataAbstract.UnlimitEndDate);
        c.Str8(ref permitLangCSV);
    }

    static DateTime DateAndTime(RecordCodec c, string name, DateTime open)
    {
        var date = c.Str8(name);
        var time = c.Str8(name + "Time");
        return DataAbstract.ParseDateTime(date.Length > 0 && time.Length > 0 ? $"{date} {time}" : date, open);
    }
}
