using System.Globalization;

public sealed partial class MonsterElement : TableSetMember, ITableRecord
{
    public const byte SCALE_SMALL = 0;
    public const byte SCALE_BIG = 1;

    /// <summary>The bar of those who rule a place.</summary>
    public const byte TwoLayers = 2;

    const int ElementKinds = 10;

    /// <summary>Metres within which everybody notices a player. The largest see farther: so many times their height.</summary>
    const float LeastSight = 8, SightOfHeight = 3;

    /// <summary>Another one of its kind, that may be made stronger or weaker.</summary>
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

    /// <summary>Where the body can be hit: spheres that follow its bones.</summary>
    public readonly DamageArea[] damage_area = new DamageArea[10];

    public int status_str, status_vit, status_men, status_dex, status_int;
    public int weapon_min_atk, weapon_max_atk, weapon_min_magatk, weapon_max_magatk, protector_phydef, protector_magdef;
    public string ai_skill_set_id = "";
    public byte hit_motion_enabled = 1;
    public float model_scale;
    public byte hp_bar_type;
    public bool is_reincarnation_mob;

    /// <summary>Skills stop at its body.</summary>
    public bool not_slip_through_by_skill;

    public int collision_id;
    public int aura_id;
    public int combatRank;

    /// <summary>The ranks of job that see it; empty for all.</summary>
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
}
