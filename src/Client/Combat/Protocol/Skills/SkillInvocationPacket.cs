/// <summary>Base class of messages that tell the client that a character uses a skill.</summary>
public abstract class SkillInvocationPacket : ResponsePacket
{
    public SeatNo inSeatNumber;
    public int inSkillID;
    public Vector3 inTarget;
    public Vector3 inPos;
    public bool targetPostSelected;

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref inSeatNumber);
        c.I32(ref inSkillID);
        c.Vector3(ref inTarget);
        c.Vector3(ref inPos);
        // Only the flag is kept in a local; the angles themselves are not stored.
        var hasAngles = false;
        c.Bool(ref hasAngles);
        // The angles are present only if the flag is set. They must still be skipped, or the
        // seat's high part would be read from the wrong position.
        if (hasAngles)
            c.Skip(6);
        c.SeatNoHi(ref inSeatNumber);
        c.Bool(ref targetPostSelected);
    }
}

public sealed class InvokeSkillResponsePacket : SkillInvocationPacket
{
    /// <summary>
    /// SkillPushes passes both flags to FindActor when it looks up the character.
    /// </summary>
    public bool ignore_range;
    public bool force_prefer;

    public override void Body(Codec c)
    {
        // The shared fields come first in the message, so the base call must precede the fields of
        // this class.
        base.Body(c);
        c.Bool(ref ignore_range);
        c.Bool(ref force_prefer);
    }
}

public sealed class InvokeSkillWithDirectionResponsePacket : SkillInvocationPacket
{
    /// <summary>
    /// Follows the shared fields and is passed on to SetInvokeSkill for characters other than the
    /// player's own.
    /// </summary>
    public Vector3 direction;

    public override void Body(Codec c)
    {
        base.Body(c);
        c.Vector3(ref direction);
    }
}
