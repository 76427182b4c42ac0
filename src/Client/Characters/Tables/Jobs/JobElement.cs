public sealed class JobElement : ITableRecord
{
    public int id;
    public string name = "";
    public string shortname = "";
    public byte weaponCategory;
    public int defAttackSkillNo;
    public float hp_coefficient, sp_coefficient;
    public string descript = "";
    public int jobRank;
    public byte recommmendAttackType;
    public int jobGroupNo;
    public int formerJobId;
    public byte elementId;
    public byte recommendWeaponType;

    public bool isRank4 => jobRank == 4;
    public bool isRank5 => jobRank == 5;
    public bool isRank6 => jobRank == 6;
    public bool unableSkillReset => jobRank < 5;
    public bool unableSkillLvDown => jobRank is >= 1 and <= 4;

    /// <summary>Whether the job's skills are learned through the skill tree, as for all high ranks.</summary>
    public bool isSkillTree => jobRank > 4;

    public bool CheckIncludeFormerJob(int id) => id == formerJobId;

    public void Fields(RecordCodec c)
    {
        c.Skip(1);
        c.SkipStr8();
        c.Str8(ref name);
        SkipTexts(c, 2);
        c.Skip(16);
        SkipTexts(c, 4);
        c.Str8(ref shortname);
        c.U8(ref weaponCategory);
        c.I32(ref defAttackSkillNo);
        c.Skip(5);
        c.F32(ref hp_coefficient);
        c.F32(ref sp_coefficient);
        c.SkipStr16();
        c.Str16(ref descript);
        c.U8(ref jobRank);
        c.Skip(1);
        c.U8(ref recommmendAttackType);
        c.I32(ref jobGroupNo);
        c.Skip(48);
        c.I32(ref id);
        c.I32(ref formerJobId, "Features");
        c.U8(ref elementId);
        if (c.buildVersion >= 12)
            c.U8(ref recommendWeaponType);

        // The ID of the translated texts is the last field of a record.
        c.InLanguage(ref name, id, column: 1);
        c.InLanguage(ref descript, id, column: 2);
        c.InLanguage(ref shortname, id, column: 3);
    }

    static void SkipTexts(RecordCodec c, int count)
    {
        for (var i = 0; i < count; i++)
            c.SkipStr8();
    }
}
