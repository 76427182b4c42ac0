/// <summary>Asks something about one chat room.</summary>
public abstract class ChatGroupRequest(PacketType type, long groupNo) : RequestPacket
{
    public long groupNo = groupNo;

    public sealed override int packetId => (int)type;

    public override void Body(Codec c) => c.I64(ref groupNo);
}

public sealed class ChatGroupInfoRequest(long groupNo) : ChatGroupRequest(PacketType.PACKET_TYPE_CHATGROUP_INFO, groupNo)
{
    public ChatGroupInfoRequest() : this(0)
    {
    }
}

public sealed class ChatGroupLeaveRequest(long groupNo) : ChatGroupRequest(PacketType.PACKET_TYPE_CHATGROUP_LEAVE, groupNo)
{
    public ChatGroupLeaveRequest() : this(0)
    {
    }
}

public sealed class ChatGroupJoinRequest(long groupNo, string password) : ChatGroupRequest(PacketType.PACKET_TYPE_CHATGROUP_JOIN, groupNo)
{
    public string? password = password;

    public ChatGroupJoinRequest() : this(0, "")
    {
    }

    public override void Body(Codec c)
    {
        base.Body(c);
        c.Str16(ref password);
    }
}

/// <summary>Takes a member out.</summary>
public sealed class ChatGroupKickoutRequest(long groupNo, int kickedCharacterNo) : ChatGroupRequest(PacketType.PACKET_TYPE_CHATGROUP_KICKOUT, groupNo)
{
    public int kickedCharacterNo = kickedCharacterNo;

    public ChatGroupKickoutRequest() : this(0, 0)
    {
    }

    public override void Body(Codec c)
    {
        base.Body(c);
        c.I32(ref kickedCharacterNo);
    }
}

public sealed class ChatGroupInviteRequest(long groupNo, int inviteCharacterNo) : ChatGroupRequest(PacketType.PACKET_TYPE_CHATGROUP_INVITE, groupNo)
{
    public int inviteCharacterNo = inviteCharacterNo;

    public ChatGroupInviteRequest() : this(0, 0)
    {
    }

    public override void Body(Codec c)
    {
        base.Body(c);
        c.I32(ref inviteCharacterNo);
    }
}

public sealed class ChatGroupMemberListRequest(long groupNo, short dataVersion) : ChatGroupRequest(PacketType.PACKET_TYPE_CHATGROUP_MEMBER_LIST, groupNo)
{
    public short dataVersion = dataVersion;

    public ChatGroupMemberListRequest() : this(0, 0)
    {
    }

    public override void Body(Codec c)
    {
        base.Body(c);
        c.I16(ref dataVersion);
    }
}
