/// <summary>
/// Reports whether a character was created. Its number follows only if the packet has more data,
/// and otherwise stays 0.
/// </summary>
public sealed class ChrAddResponsePacket : ResponsePacket
{
    public ChrAddResult inResult;
    public int characterNo;

    public enum ChrAddResult : byte
    {
        FAILED = 0,
        NAME_FAILED = 1,
        NAME_EXIST = 2,
        SUCCESS = 16,
    }

    public override void Body(Codec c)
    {
        c.U8(ref inResult);
        if (c.More())
            c.I32(ref characterNo);
    }
}
