/// <summary>
/// Carries the request to mount and its response; each Body passes its fields to the codec in a
/// fixed order, which must stay.
/// </summary>
public sealed class MountStartRequestPacket(int id) : RequestPacket
{
    public int id = id;

    public override void Body(Codec c) => c.I32(ref id);
}

public sealed class MountStartResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public int characterNo, mountId;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        // A response can end after the result; characterNo and mountId then keep 0.
        if (!c.More())
            return;
        c.I32(ref characterNo);
        c.I32(ref mountId);
    }
}
