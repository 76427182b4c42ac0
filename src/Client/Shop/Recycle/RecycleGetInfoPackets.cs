public sealed class RecycleGetInfoRequestPacket : EmptyRequestPacket;

/// <summary>Number of recycling points that the player has received for items.</summary>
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
