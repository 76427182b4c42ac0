/// <summary>Gives several items to the guild at once. If the server refuses one of them, none are given.</summary>
public sealed class GuildPaymentListRequest(GuildPaymentListRequest.ListInfo[]? infoS) : RequestPacket
{
    public struct ListInfo
    {
        public long uid;
        public int count;
    }

    public ListInfo[]? infoS = infoS;

    public override void Body(Codec c)
    {
        c.Skip(4);
        c.List32(ref infoS, (c, ref item) =>
        {
            c.I64(ref item.uid);
            c.I16(ref item.count);
        });
    }
}

public sealed class GuildPaymentListRespons : ResultResponsePacket;
