/// <summary>Tells the client that a character turns towards the target of a skill.</summary>
public abstract class SkillApproachPacket : ResponsePacket
{
    public SeatNo inSeatNumber;
    public int inSkillID;
    public Vector3 inTarget;
    public Vector3 inPos;
    public bool targetPostSelected;
    public bool ignore_range;
    public bool force_prefer;

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref inSeatNumber);
        c.I32(ref inSkillID);
        c.Vector3(ref inTarget);
        c.Vector3(ref inPos);
        c.SeatNoHi(ref inSeatNumber);
        c.Bool(ref targetPostSelected);
        c.Bool(ref ignore_range);
        c.Bool(ref force_prefer);
    }
}

/// <summary>Tells the client that a character begins to cast a skill.</summary>
public sealed class CastSpellResponsePacket : SkillApproachPacket;
