/// <summary>Table of the skills that guilds can learn. Each level of a skill is a separate row.</summary>
public sealed class GuildSkillData : DataParseRecordDicAbstract<int, GuildSkillElement>
{
    public override bool Create(byte[]? bytes) => Create("GuildSkills", bytes, reader => reader.ReadInt(), ReadElement, skill => skill.skill_no);

    public GuildSkillElement? Find(int skill_no) => FindInternal(skill_no);

    public GuildSkillElement? Find(GuildSkillElement.SkillKind kind, int level) => FindInternal(skill => skill.effect_kind == kind && skill.effect_level == level);
}

/// <summary>One level of a guild skill.</summary>
public sealed class GuildSkillElement : ITableRecord
{
    public enum SkillKind : short
    {
        None,
        GARAGE,
        CAPACITY_EXPANSION,
        GUILD_POWER,
        GUILD_GUARD,
        DEX_UP,
        INT_UP,
        MEN_UP,
        MHP_UP,
        MSP_UP,
        AC_STR_UP,
        AC_VIT_UP,
        AC_INT_UP,
        AC_MEN_UP,
        AC_DEX_UP,
        AC_EXP_UP,
        AC_JEXP_UP,
        AC_DROP_UP,
        FACILITY,
        GUARDIAN,

        // The following skills have an effect and a price that grow with the number of members.
        AC_VAR_EXP,
        AC_VAR_ST,
        AC_VAR_PC,
        AC_VAR_MOB,
        AC_VAR_MOB2,
        AC_VAR_PC2,
        Max,
    }

    public enum SkillType : byte
    {
        /// <summary>The skill is activated for a limited time, which costs guild points.</summary>
        Active = 1,

        /// <summary>The skill is always in effect once the guild has learned it.</summary>
        Passive = 2,
    }

    public int skill_no;

    /// <summary>Name of the skill, the same for all of its levels.</summary>
    public string skill_name = "";

    public string NameWithLevel => $"{skill_name} Lv{effect_level}";

    /// <summary>Price in guild points to learn this level.</summary>
    public long cost_point;
    public SkillKind effect_kind;
    public byte effect_level;
    public int effect_value;
    public string skill_description = "";
    public string icon_path = "";
    public SkillType skill_type;

    /// <summary>
    /// Price in guild points to activate the skill. If the skill's effect grows with the number of members, this is the price per member.
    /// </summary>
    public long use_cost_point;

    /// <summary>Number of members who must be online to activate the skill.</summary>
    public byte available_loguin_num;
    public int effect_time;
    public int learn_guild_lv;

    /// <summary>Effect for each member, if the skill's effect grows with the number of members.</summary>
    public float effect_valueToFloat;

    public void Fields(RecordCodec c)
    {
        c.I32(ref skill_no);
        c.Str8(ref skill_name, skill_no, column: 1);
        c.I64(ref cost_point);
        c.I16(ref effect_kind);
        c.U8(ref effect_level);
        c.I32(ref effect_value);
        c.Str16(ref skill_description, skill_no, column: 2);
        c.Str8(ref icon_path, "skill icons");
        c.U8(ref skill_type);
        c.I64(ref use_cost_point);
        c.U8(ref available_loguin_num);
        c.I32(ref effect_time);
        c.I32(ref learn_guild_lv);
        c.F32(ref effect_valueToFloat);
    }
}
