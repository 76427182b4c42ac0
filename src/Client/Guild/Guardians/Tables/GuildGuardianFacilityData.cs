/// <summary>Table of the levels of the facilities that strengthen a guild's guardians.</summary>
public sealed class GuildGuardianFacilityData : DataParseAllDicAbstract<int, GuildGuardianFacilityElement>
{
    public override bool Create(byte[]? bytes) => Create("GuildGuardianFacility", bytes, reader => reader.ReadInt(), ReadElement, facility => facility.no);

    /// <summary>Returns all types of facilities, in the order of the table.</summary>
    public GuildGuardianFacilityElement.eType[] typeIds => [.. values.Select(facility => facility.type).Distinct()];

    public GuildGuardianFacilityElement? Find(int no) => FindInternal(no);

    /// <summary>Returns all levels of a type of facility, from the lowest.</summary>
    public List<GuildGuardianFacilityElement> GetListFromType(GuildGuardianFacilityElement.eType type) =>
        [.. values.Where(facility => facility.type == type).OrderBy(facility => facility.exp_long)];
}

public sealed class GuildGuardianFacilityElement : ITableRecord
{
    public enum eType { HP, ATK, MATK, DEF, MDEF, CRI, CAGE, REVIVAL_GP, UNKNOWN = 99999 }

    public int no;
    public string name = "";
    public int rank;

    /// <summary>Guild skill that the guild needs for this level of the facility, and the lowest level of that skill.</summary>
    public GuildSkillElement.SkillKind check_skill_type;
    public int check_skill_lv;
    public eType type;

    /// <summary>Value of the bonus at this level.</summary>
    public int value;
    public string text = "";

    /// <summary>Experience at which the level begins.</summary>
    public long exp_long;

    public void Fields(RecordCodec c)
    {
        c.I32(ref no);
        c.Str8(ref name, no, column: 1);
        c.I32(ref rank);
        var kind = (int)check_skill_type;
        c.I32(ref kind, name: nameof(check_skill_type));
        check_skill_type = (GuildSkillElement.SkillKind)kind;
        c.I32(ref check_skill_lv);
        c.Skip(4);
        c.I32(ref type);
        c.I32(ref value);
        c.Str8(ref text, no, column: 2);
        c.I64(ref exp_long);
    }
}
