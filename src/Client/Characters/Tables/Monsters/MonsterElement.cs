using System.Globalization;

public sealed class MonsterElement : TableSetMember, ITableRecord
{
    public const byte SCALE_SMALL = 0;
    public const byte SCALE_BIG = 1;

    /// <summary>Type of hit point bar for bosses, with two layers.</summary>
    public const byte TwoLayers = 2;

    const int ElementKinds = 10;

    /// <summary>
    /// Every monster notices players within this many metres. A tall monster notices them from farther away: within its own height times
    /// this factor.
    /// </summary>
    const float LeastSight = 8, SightOfHeight = 3;

    /// <summary>Returns a copy of the monster, which can then be made stronger or weaker.</summary>
    public MonsterElement Clone() => (MonsterElement)MemberwiseClone();

    public int monster_no;
    public string monster_jname = "";
    public string msh_name = "";
    public byte scale;
    public float tall = 2;
    public sbyte monstertype_no;
    public byte monsteraction_no;
    public short level_no;
    public long status_mhp = 1;
    public float status_mspd;
    public int atk_element_no, def_element_no;
    public int status_exp, status_jexp, status_money;
    public short invalid_range, attack_length;
    public sbyte cost;
    public byte race;

    /// <summary>Hitboxes of the body: spheres that follow the bones.</summary>
    public readonly DamageArea[] damage_area = new DamageArea[10];

    public int status_str, status_vit, status_men, status_dex, status_int;
    public int weapon_min_atk, weapon_max_atk, weapon_min_magatk, weapon_max_magatk, protector_phydef, protector_magdef;
    public string ai_skill_set_id = "";
    public byte hit_motion_enabled = 1;
    public float model_scale;
    public byte hp_bar_type;
    public bool is_reincarnation_mob;

    /// <summary>Whether charging skills stop at the monster's body instead of passing through it.</summary>
    public bool not_slip_through_by_skill;

    public int collision_id;
    public int aura_id;
    public int combatRank;

    /// <summary>Ranks of the jobs whose characters can see the monster; empty for all.</summary>
    public int[] showJobRanks = [];

    public bool isRuler => hp_bar_type == TwoLayers;
    public float sight => Math.Max(LeastSight, SightOfHeight * tall);
    public bool hasShowJobRank => showJobRanks.Length > 0;
    public bool ContainShowJobRank(int jobRank) => !hasShowJobRank || showJobRanks.Contains(jobRank);
    public ElementType GetElementType() => (ElementType)def_element_no;
    public MonsterRaceElement? GetRaceElement() => tables.monsterRaceData.Find(race);

    public struct DamageArea
    {
        public float damage_radius;
        public string bone_name;
        public float position_x, position_y, position_z;

        public void Fields(RecordCodec c)
        {
            bone_name ??= "";
            c.F32(ref damage_radius);
            c.Str8(ref bone_name);
            c.F32(ref position_x);
            c.F32(ref position_y);
            c.F32(ref position_z);
        }
    }

    static int[] Ranks(string list) =>
        [.. list.Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(rank => int.TryParse(rank, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0)
            .Where(rank => rank != 0)];

    public void Fields(RecordCodec c)
    {
        c.I32(ref monster_no);
        c.SkipStr8();
        c.Str8(ref monster_jname, monster_no, column: 1);
        c.Str8(ref msh_name, "monsters");
        msh_name = DataAbstract.OptimizeBundlePath(msh_name);
        for (var i = 0; i < 5; i++)
            c.SkipStr8();
        c.U8(ref scale);
        c.F32(ref tall);
        c.U8(ref monstertype_no);
        c.U8(ref monsteraction_no);
        c.I16(ref level_no);
        if (c.revision >= 20)
            c.I64(ref status_mhp);
        else
            c.I32(ref status_mhp);
        c.F32(ref status_mspd);
        sbyte attack = 0, defence = 0;
        c.U8(ref attack, name: nameof(atk_element_no));
        c.U8(ref defence, name: nameof(def_element_no));
        c.I32(ref status_exp);
        c.I32(ref status_money);
        c.I16(ref invalid_range);
        c.I16(ref attack_length);
        short wideCost = cost;
        c.I16(ref wideCost, name: nameof(cost));
        cost = (sbyte)wideCost;
        c.U8(ref race, "MonsterRaces");
        c.Each(damage_area, (c, ref area) => area.Fields(c));
        Base(c);
        c.I32(ref weapon_min_atk);
        c.I32(ref weapon_max_atk);
        c.I32(ref weapon_min_magatk);
        c.I32(ref weapon_max_magatk);
        c.I32(ref protector_phydef);
        c.I32(ref protector_magdef);
        c.Skip(48);
        c.I32(ref status_jexp);
        c.Str8(ref ai_skill_set_id, "AISkillSet");
        c.U8(ref hit_motion_enabled);
        c.Skip(20);
        c.F32(ref model_scale);
        c.U8(ref hp_bar_type);
        c.Bool(ref is_reincarnation_mob);
        c.Bool(ref not_slip_through_by_skill);
        c.Skip(47);
        c.I32(ref collision_id, "ObjectCollisions");
        if (c.buildVersion >= 21)
            c.I32(ref aura_id, "Items");
        c.Skip(1);
        c.I32(ref combatRank);
        atk_element_no = Element(c, attack, "atk_element_level");
        def_element_no = Element(c, defence, "def_element_level");
        c.Skip(3 * TypeSize.INT_SIZE);
        if (c.buildVersion >= 27)
            showJobRanks = Ranks(c.Str8(nameof(showJobRanks)));
    }

    void Base(RecordCodec c)
    {
        if (c.buildVersion >= 27)
        {
            c.I32(ref status_str);
            c.I32(ref status_vit);
            c.I32(ref status_men);
            c.I32(ref status_dex);
            c.I32(ref status_int);
            return;
        }
        status_str = Narrow(c);
        status_vit = Narrow(c);
        status_men = Narrow(c);
        status_dex = Narrow(c);
        status_int = Narrow(c);
    }

    // Older files store the base values without a sign, so that they can be higher than 32,767.
    static int Narrow(RecordCodec c)
    {
        ushort value = 0;
        c.I16(ref value);
        return value;
    }

    // Combines an element and its level into one ID: the element's ID plus ten times the level. The level was added to the format later, so
    // it is at the end of a record.
    static int Element(RecordCodec c, sbyte kind, string name)
    {
        var level = 0;
        c.I32(ref level, name: name);
        var element = Math.Max((int)kind, 0);
        return level > 0 ? element % ElementKinds + level * ElementKinds : element;
    }
}
