/*
 * Reads the skill areas of one seat and, on receipt, turns each remaining time into an end time on
 * the local clock. SkillPushes passes the packet on to the character in that seat.
 */
using FieldPlayerControllerInfo;

/// <summary>Areas that a character's skills have created and that are still active.</summary>
public sealed class LongTimeSkillInfoPacket : ResponsePacket
{
    public SeatNo seatNo;
    public LongTimeSkillInfo[]? dataS = [];

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref seatNo);
        c.List8(ref dataS, (c, ref skill) =>
        {
            c.I32(ref skill.skillElemId);
            c.I64(ref skill.restTime);
            c.Vector3(ref skill.pos);
        });
        // The high part of the seat follows the list, so seatNo is complete only here.
        c.SeatNoHi(ref seatNo);
    }

    public override void Received()
    {
        foreach (ref var skill in dataS.AsSpan())
            skill.endTime = Clock.Now + skill.restTime;
    }
}
