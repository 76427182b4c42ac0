/// <summary>Asks whether the character's name can be changed now.</summary>
public sealed class CanChangeNameRequest : EmptyRequestPacket;

public abstract class ChangeNameResponsePacket : ResponsePacket
{
    public ServerApiResult result;

    /// <summary>Seconds before the name can be changed again.</summary>
    public int rest_sec;

    public sealed override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref rest_sec);
    }
}

public sealed class CanChangeNameResponse : ChangeNameResponsePacket;
