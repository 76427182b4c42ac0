/// <summary>Asks whether the character may have a new name now.</summary>
public sealed class CanChangeNameRequest : EmptyRequestPacket;

public abstract class ChangeNameResponsePacket : ResponsePacket
{
    public ServerApiResult result;

    /// <summary>Seconds until a name may be changed again.</summary>
    public int rest_sec;

    public sealed override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref rest_sec);
    }
}

public sealed class CanChangeNameResponse : ChangeNameResponsePacket;
