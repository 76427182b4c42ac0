/// <summary>
/// Carries the question for the protection case's total effect and its answer. The request adds no
/// values of its own, and CasePackets pairs it with the response under one packet type. The
/// response's Body passes 17 values without a check and then up to four groups, each behind a call
/// of More. Values have no names or tags in the message, so their order alone decides which field
/// gets which number.
/// </summary>
public sealed class BadStatusResistCaseGetAddStatusRequest : EmptyRequestPacket;

/// <summary>
/// Protection that the protection case gives from each harmful status condition; 0.5 means 50 percent. Conditions that were added later
/// follow in groups at the end.
/// </summary>
public sealed class BadStatusResistCaseGetAddStatusResponse : ResponsePacket
{
    public float resist_stun, resist_poison, resist_sick, resist_sleep, resist_frostbite, resist_confuse, resist_silence, resist_antiHeal,
        resist_bleeding, resist_petrification, resist_stop, resist_electricshock, resist_blind, resist_flash, resist_detention, resist_fear,
        resist_curse;
    /// <summary>
    /// The declarations from here on follow the optional groups in Body, with 2, 1, 1, 3 and 10
    /// values from the third line to the last. A field whose group is missing keeps 0, which reads
    /// as no protection.
    /// </summary>
    public float resist_speedDown, resist_atkSpdDown;
    public float resist_restrictDash;
    public float resist_blow;
    public float resist_castSpeedDown, resist_weaponBreak, resist_armorBreak;
    public float resist_coolTimeSpeedDown, resist_atkDown, resist_magAtkDown, resist_defDown, resist_magDefDown, resist_strDown,
        resist_intDown, resist_vitDown, resist_menDown, resist_dexDown;

    public override void Body(Codec c)
    {
        c.F32(ref resist_stun);
        c.F32(ref resist_poison);
        c.F32(ref resist_sick);
        c.F32(ref resist_sleep);
        c.F32(ref resist_frostbite);
        c.F32(ref resist_confuse);
        c.F32(ref resist_silence);
        c.F32(ref resist_antiHeal);
        c.F32(ref resist_bleeding);
        c.F32(ref resist_petrification);
        c.F32(ref resist_stop);
        c.F32(ref resist_electricshock);
        c.F32(ref resist_blind);
        c.F32(ref resist_flash);
        c.F32(ref resist_detention);
        c.F32(ref resist_fear);
        c.F32(ref resist_curse);
        // One check covers the whole group, so both values must come together. A message that ends
        // after them has set 19 of the 34 values and leaves the other 15 at 0.
        if (c.More())
        {
            c.F32(ref resist_speedDown);
            c.F32(ref resist_atkSpdDown);
        }
        if (c.More())
            c.F32(ref resist_restrictDash);
        if (c.More())
            c.F32(ref resist_blow);
        if (c.More())
        {
            c.F32(ref resist_castSpeedDown);
            c.F32(ref resist_weaponBreak);
            c.F32(ref resist_armorBreak);
        }
        // These ten values end the message. A further group would have to follow resist_dexDown
        // behind its own check, or shorter messages could no longer be read.
        if (!c.More())
            return;
        c.F32(ref resist_coolTimeSpeedDown);
        c.F32(ref resist_atkDown);
        c.F32(ref resist_magAtkDown);
        c.F32(ref resist_defDown);
        c.F32(ref resist_magDefDown);
        c.F32(ref resist_strDown);
        c.F32(ref resist_intDown);
        c.F32(ref resist_vitDown);
        c.F32(ref resist_menDown);
        c.F32(ref resist_dexDown);
    }
}
