/// <summary>Events that count towards achievements. The client has to report them, because the server does not notice them.</summary>
public enum AchieveEvent { NPC_TALK = 3 }

public sealed class AchieveEventRequest(AchieveEvent ev, long param) : RequestPacket
{
    public AchieveEvent ev = ev;
    public long param = param;

    public override void Body(Codec c)
    {
        c.I16(ref ev);
        c.I64(ref param);
    }
}

public sealed class AchieveEventResponsePacket : ResultResponsePacket;
