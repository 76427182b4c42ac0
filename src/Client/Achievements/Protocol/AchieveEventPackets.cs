/// <summary>Events that count towards achievements but that only the client notices.</summary>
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
