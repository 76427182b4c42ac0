/// <summary>Base class of the requests about one chat room.</summary>
public abstract class ChatGroupRequest(long groupNo) : RequestPacket
{
    public long groupNo = groupNo;

    public override void Body(Codec c) => c.I64(ref groupNo);
}

public sealed class ChatGroupInfoRequest(long groupNo) : ChatGroupRequest(groupNo);

public sealed class ChatGroupLeaveRequest(long groupNo) : ChatGroupRequest(groupNo);

public sealed class ChatGroupJoinRequest(long groupNo, string password) : ChatGroupRequest(groupNo)
{
    public string? password = password;

    public override void Body(Codec c)
    {
        base.Body(c);
        c.Str16(ref password);
    }
}

/// <summary>Removes a member from a chat room.</summary>
public sealed class ChatGroupKickoutRequest(long groupNo, int kickedCharacterNo) : ChatGroupRequest(groupNo)
{
    public int kickedCharacterNo = kickedCharacterNo;

    public override void Body(Codec c)
    {
        base.Body(c);
        c.I32(ref kickedCharacterNo);
    }
}

public sealed class ChatGroupInviteRequest(long groupNo, int inviteCharacterNo) : ChatGroupRequest(groupNo)
{
    public int inviteCharacterNo = inviteCharacterNo;

    public override void Body(Codec c)
    {
        base.Body(c);
        c.I32(ref inviteCharacterNo);
    }
}

public sealed class ChatGroupMemberListRequest(long groupNo, short dataVersion) : ChatGroupRequest(groupNo)
{
    public short dataVersion = dataVersion;

    public override void Body(Codec c)
    {
        base.Body(c);
        c.I16(ref dataVersion);
    }
}

public sealed class ChatGroupJoinedListRequest : EmptyRequestPacket;
