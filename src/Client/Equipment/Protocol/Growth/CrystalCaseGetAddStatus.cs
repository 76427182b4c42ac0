/// <summary>
/// Asks for the bonuses with a request that has no content, and receives them as a flat row of
/// numbers. The response has a fixed part with 13 values of the case itself and an optional part
/// with 23 values of the beads. Both parts begin with the same 13 stats in the same order, so Body
/// passes each set of fields by reference to Values and then to Base.
/// </summary>
public sealed class CrystalCaseGetAddStatusRequest : EmptyRequestPacket;

/// <summary>
/// Bonuses that the rune case gives to the character, and bonuses of the beads (soul gems) in its items and in the bead cases. Rates are
/// fractions: 0.5 means 50 percent.
/// </summary>
public sealed class CrystalCaseGetAddStatusResponse : ResponsePacket
{
    public int add_mhp, add_msp, add_min_atk, add_max_atk, add_min_matk, add_max_matk, add_def, add_mdef, add_str, add_vit, add_int, add_men, add_dex;

    public int soulgem_add_mhp, soulgem_add_msp, soulgem_add_min_atk, soulgem_add_max_atk, soulgem_add_min_matk, soulgem_add_max_matk,
        soulgem_add_def, soulgem_add_mdef, soulgem_add_str, soulgem_add_vit, soulgem_add_int, soulgem_add_men, soulgem_add_dex;
    public float soulgem_add_weapon_critical, soulgem_add_protector_critical, soulgem_add_gem_dmg_player_rate, soulgem_add_gem_dmg_mob_rate,
        soulgem_add_move_speed_rate, soulgem_add_cool_speed_rate;
    /// <summary>
    /// An integer between two groups of fractions. Body has to keep it in this place, because the
    /// message has no field names.
    /// </summary>
    public int soulgem_add_bag_weight_limit;
    public float soulgem_add_exp_rate, soulgem_add_jexp_rate, soulgem_add_drop_rate;

    public override void Body(Codec c)
    {
        Values(c, ref add_mhp, ref add_msp, ref add_min_atk, ref add_max_atk, ref add_min_matk, ref add_max_matk, ref add_def, ref add_mdef);
        Base(c, ref add_str, ref add_vit, ref add_int, ref add_men, ref add_dex);
        // If a received message ends here, all bead bonuses keep their initial 0.
        if (!c.More())
            return;
        Values(c, ref soulgem_add_mhp, ref soulgem_add_msp, ref soulgem_add_min_atk, ref soulgem_add_max_atk, ref soulgem_add_min_matk,
            ref soulgem_add_max_matk, ref soulgem_add_def, ref soulgem_add_mdef);
        Base(c, ref soulgem_add_str, ref soulgem_add_vit, ref soulgem_add_int, ref soulgem_add_men, ref soulgem_add_dex);
        c.F32(ref soulgem_add_weapon_critical);
        c.F32(ref soulgem_add_protector_critical);
        c.F32(ref soulgem_add_gem_dmg_player_rate);
        c.F32(ref soulgem_add_gem_dmg_mob_rate);
        c.F32(ref soulgem_add_move_speed_rate);
        c.F32(ref soulgem_add_cool_speed_rate);
        c.I32(ref soulgem_add_bag_weight_limit);
        c.F32(ref soulgem_add_exp_rate);
        c.F32(ref soulgem_add_jexp_rate);
        c.F32(ref soulgem_add_drop_rate);
    }

    /// <summary>
    /// All the numbers have the same type, so the compiler does not notice swapped arguments.
    /// Callers must keep to this order, which is also that of the message.
    /// </summary>
    static void Values(Codec c, ref int hp, ref int sp, ref int minAtk, ref int maxAtk, ref int minMatk, ref int maxMatk, ref int def, ref int mdef)
    {
        c.I32(ref hp);
        c.I32(ref sp);
        c.I32(ref minAtk);
        c.I32(ref maxAtk);
        c.I32(ref minMatk);
        c.I32(ref maxMatk);
        c.I32(ref def);
        c.I32(ref mdef);
    }

    /// <summary>
    /// The @ allows the C# keyword int as a parameter name.
    /// </summary>
    static void Base(Codec c, ref int str, ref int vit, ref int @int, ref int men, ref int dex)
    {
        c.I32(ref str);
        c.I32(ref vit);
        c.I32(ref @int);
        c.I32(ref men);
        c.I32(ref dex);
    }
}
