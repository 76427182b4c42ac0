public sealed class ChatGroupJoinedListRequest() : EmptyRequestPacket(PacketType.PACKET_TYPE_CHATGROUP_JOINED_LIST);

/// <summary>The chat rooms in which the own character is.</summary>
public sealed class ChatGroupJoinedListResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public ChatGroupInfoPacketData[]? chatGroupInfo = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List32(ref chatGroupInfo, (c, ref info) => info.Body(c));
    }
}
