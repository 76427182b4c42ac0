public sealed class RecycleGetInfoRequestPacket : EmptyRequestPacket;

/// <summary>The points that the player has for things it gave away.</summary>
public sealed class RecycleGetInfoResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public int recyclePoint;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref recyclePoint);
    }
}
