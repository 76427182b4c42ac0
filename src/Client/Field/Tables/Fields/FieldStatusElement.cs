/// <summary>Limits and factors that a map applies to the status values of all characters on it.</summary>
public sealed class FieldStatusElement : ITableRecord
{
    public int field_id;
    public int adjust_min_hp, adjust_max_hp, adjust_min_sp, adjust_max_sp, adjust_min_minatk, adjust_max_minatk;
    public int adjust_min_maxatk, adjust_max_maxatk, adjust_min_minmatk, adjust_max_minmatk, adjust_min_maxmatk;
    public int adjust_max_maxmatk;
    public float adjust_magni_muldef;
    public int adjust_max_muldef;
    public float adjust_magni_mulmdef;
    public int adjust_max_mulmdef, adjust_min_adddef, adjust_max_adddef, adjust_min_addmdef, adjust_max_addmdef;
    public int adjust_min_critical, adjust_max_critical;
    public bool addingEventStatus, crystalCaseDisabled, elementCaseDisabled, soulgemDisabled;
    public int adjust_min_out_brackets_def, adjust_max_out_brackets_def, adjust_min_out_brackets_mdef;
    public int adjust_max_out_brackets_mdef;
    public float race_type_coefficient_right_weapon_match, race_type_coefficient_right_weapon_mismatch;
    public float race_type_coefficient_left_weapon_match, race_type_coefficient_left_weapon_mismatch;
    public float race_type_coefficient_caps_match, race_type_coefficient_caps_mismatch, race_type_coefficient_tops_match;
    public float race_type_coefficient_tops_mismatch, race_type_coefficient_bottoms_match;
    public float race_type_coefficient_bottoms_mismatch, race_type_coefficient_seald_match;
    public float race_type_coefficient_seald_mismatch;
    public bool resistCaseDisabled, pyroxeneDisabled;
    public float field_gravity;
    public int limitover_atk_rate, limitover_def_rate;
    public int adjust_min_str, adjust_max_str, adjust_min_int, adjust_max_int, adjust_min_vit, adjust_max_vit;
    public int adjust_min_men, adjust_max_men, adjust_min_dex, adjust_max_dex, refine_atk_rate, refine_def_rate;

    public bool hasAdjustStatus => new[]
    {
        adjust_min_hp, adjust_max_hp, adjust_min_sp, adjust_max_sp, adjust_min_minatk, adjust_max_minatk,
        adjust_min_maxatk, adjust_max_maxatk, adjust_min_minmatk, adjust_max_minmatk, adjust_min_maxmatk,
        adjust_max_maxmatk, adjust_magni_muldef, adjust_max_muldef, adjust_magni_mulmdef, adjust_max_mulmdef,
        adjust_min_adddef, adjust_max_adddef, adjust_min_addmdef, adjust_max_addmdef, adjust_min_critical,
        adjust_max_critical, adjust_min_out_brackets_def, adjust_max_out_brackets_def,
        adjust_min_out_brackets_mdef, adjust_max_out_brackets_mdef, adjust_min_str, adjust_max_str, adjust_min_int,
        adjust_max_int, adjust_min_vit, adjust_max_vit, adjust_min_men, adjust_max_men, adjust_min_dex,
        adjust_max_dex,
    }.AsSpan().ContainsAnyExcept(0f);

    /// <summary>Whether all characters have the same attack value on this map.</summary>
    public bool isLevel => adjust_max_minatk > 0 && adjust_min_minatk == adjust_max_minatk;

    public bool hasAdjustLimitover => limitover_atk_rate != 100 || limitover_def_rate != 100;
    public bool hasAdjustRefine => refine_atk_rate != 100 || refine_def_rate != 100;

    public void Fields(RecordCodec c)
    {
        c.I32(ref field_id, "Fields");
        c.I32(ref adjust_min_hp);
        c.I32(ref adjust_max_hp);
        c.I32(ref adjust_min_sp);
        c.I32(ref adjust_max_sp);
        c.I32(ref adjust_min_minatk);
        c.I32(ref adjust_max_minatk);
        c.I32(ref adjust_min_maxatk);
        c.I32(ref adjust_max_maxatk);
        c.I32(ref adjust_min_minmatk);
        c.I32(ref adjust_max_minmatk);
        c.I32(ref adjust_min_maxmatk);
        c.I32(ref adjust_max_maxmatk);
        c.F32(ref adjust_magni_muldef);
        c.I32(ref adjust_max_muldef);
        c.F32(ref adjust_magni_mulmdef);
        c.I32(ref adjust_max_mulmdef);
        c.I32(ref adjust_min_adddef);
        c.I32(ref adjust_max_adddef);
        c.I32(ref adjust_min_addmdef);
        c.I32(ref adjust_max_addmdef);
        c.I32(ref adjust_min_critical);
        c.I32(ref adjust_max_critical);
        c.Bool(ref addingEventStatus);
        c.Bool(ref crystalCaseDisabled);
        c.Bool(ref elementCaseDisabled);
        c.Bool(ref soulgemDisabled);
        c.I32(ref adjust_min_out_brackets_def);
        c.I32(ref adjust_max_out_brackets_def);
        c.I32(ref adjust_min_out_brackets_mdef);
        c.I32(ref adjust_max_out_brackets_mdef);
        c.F32(ref race_type_coefficient_right_weapon_match);
        c.F32(ref race_type_coefficient_right_weapon_mismatch);
        c.F32(ref race_type_coefficient_left_weapon_match);
        c.F32(ref race_type_coefficient_left_weapon_mismatch);
        c.F32(ref race_type_coefficient_caps_match);
        c.F32(ref race_type_coefficient_caps_mismatch);
        c.F32(ref race_type_coefficient_tops_match);
        c.F32(ref race_type_coefficient_tops_mismatch);
        c.F32(ref race_type_coefficient_bottoms_match);
        c.F32(ref race_type_coefficient_bottoms_mismatch);
        c.F32(ref race_type_coefficient_seald_match);
        c.F32(ref race_type_coefficient_seald_mismatch);
        c.Bool(ref resistCaseDisabled);
        c.Bool(ref pyroxeneDisabled);
        c.F32(ref field_gravity);
        c.I32(ref limitover_atk_rate);
        c.I32(ref limitover_def_rate);
        if (c.buildVersion <= 8)
            return;
        c.I32(ref adjust_min_str);
        c.I32(ref adjust_max_str);
        c.I32(ref adjust_min_int);
        c.I32(ref adjust_max_int);
        c.I32(ref adjust_min_vit);
        c.I32(ref adjust_max_vit);
        c.I32(ref adjust_min_men);
        c.I32(ref adjust_max_men);
        c.I32(ref adjust_min_dex);
        c.I32(ref adjust_max_dex);
        c.I32(ref refine_atk_rate);
        c.I32(ref refine_def_rate);
    }
}
