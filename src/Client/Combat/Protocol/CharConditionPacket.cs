/*
 * Transfers the remaining times of a character's conditions, such as stun, poison and sleep, and a
 * list of restricted skills. Body passes the fields to the codec in message order. The high part
 * of the seat number follows the first five times, so seatNo is complete only from there on.
 */
using FieldPlayerControllerInfo;

public sealed class CharConditionPacket : ResponsePacket
{
    public SeatNo seatNo;
    public ConditionInfo info;

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref seatNo);
        c.F32(ref info.stun_restTime);
        c.F32(ref info.poison_restTime);
        c.F32(ref info.sleep_restTime);
        c.F32(ref info.sick_restTime);
        c.F32(ref info.silence_restTime);
        c.SeatNoHi(ref seatNo);
        c.F32(ref info.resistcond_restTime);
        // Each skill adds 8 bytes, an int and a float, so the fields after the list have no fixed
        // offset.
        c.List32(ref info.restrictSkills, (c, ref skill) =>
        {
            c.I32(ref skill.skillItemNo);
            c.F32(ref skill.restTime);
        });
        c.F32(ref info.antiHeal_restTime);
        c.F32(ref info.frostbite_restTime);
        c.F32(ref info.onDamage_restTime);
        c.F32(ref info.bleed_restTime);
        c.F32(ref info.petrify_restTime);
        c.F32(ref info.stop_restTime);
        c.F32(ref info.shock_restTime);
        c.F32(ref info.blind_restTime);
        c.F32(ref info.flash_restTime);
        c.F32(ref info.detain_restTime);
        c.F32(ref info.confuse_restTime);
        c.F32(ref info.fear_restTime);
        c.F32(ref info.curse_restTime);
        c.F32(ref info.restrictDash_restTime);
        c.F32(ref info.gutsStandby_restTime);
        c.F32(ref info.gutsRun_restTime);
    }
}
