public sealed class MountEndRequestPacket : RequestPacket
{
    public override void Body(Codec c)
    {
    }
}

public sealed class MountEndResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public int characterNo;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        if (c.More())
            c.I32(ref characterNo);
    }
}
