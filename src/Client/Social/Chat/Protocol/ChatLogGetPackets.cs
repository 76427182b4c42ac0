/// <summary>Requests the history of a guild's or an alliance's chat, starting with the newest line.</summary>
public sealed class ChatLogGetRequestPacket(ChatType chatType, long organizationNo, long loadStartHistoryNo, int dataCount) : RequestPacket
{
    public ChatType chatType = chatType;
    public long organizationNo = organizationNo;
    public long loadStartHistoryNo = loadStartHistoryNo;
    public int dataCount = dataCount;

    public override void Body(Codec c)
    {
        c.U8(ref chatType);
        c.I64(ref organizationNo);
        c.I64(ref loadStartHistoryNo);
        c.I32(ref dataCount);
    }
}

public sealed class ChatLogGetResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public bool isDataContinue;
    public ChatLogHistoryInfo[]? chatHistoryInfo = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.Bool(ref isDataContinue);
        c.List32(ref chatHistoryInfo, (c, ref item) => item.Body(c));
    }
}
