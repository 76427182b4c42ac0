public partial class MonsterElement
{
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
        c.Str8(ref ai_skill_set_id);
        c.U8(ref hit_motion_enabled);
        c.Skip(20);
        c.F32(ref model_scale);
        c.U8(ref hp_bar_type);
        c.Bool(ref is_reincarnation_mob);
        c.Bool(ref not_slip_through_by_skill);
        c.Skip(47);
        c.I32(ref collision_id);
        if (c.buildVersion >= 21)
            c.I32(ref aura_id);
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
        c.I16(ref status_str);
        c.I16(ref status_vit);
        c.I16(ref status_men);
        c.I16(ref status_dex);
        c.I16(ref status_int);
    }

    // The tens say how strong an element is. They were added later, behind everything else.
    static int Element(RecordCodec c, sbyte kind, string name)
    {
        var level = 0;
        c.I32(ref level, name: name);
        var element = Math.Max((int)kind, 0);
        return level > 0 ? element % ElementKinds + level * ElementKinds : element;
    }
}
