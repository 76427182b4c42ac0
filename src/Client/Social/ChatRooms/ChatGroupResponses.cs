/// <summary>Base class of the responses about chat rooms. If the request has failed, the data after the result code may be empty.</summary>
public abstract class ChatGroupResponsePacket : ResponsePacket
{
    public ServerApiResult result;

    public override void Body(Codec c) => c.I32(ref result);
}

public sealed class ChatGroupJoinResponsePacket : ChatGroupResponsePacket;

public sealed class ChatGroupKickoutResponsePacket : ChatGroupResponsePacket;

public sealed class ChatGroupInviteResponsePacket : ChatGroupResponsePacket;

public sealed class ChatGroupLeaveResponsePacket : ChatGroupResponsePacket
{
    /// <summary>Whether the chat room was closed because its last member has left.</summary>
    public bool isDissolved;

    public override void Body(Codec c)
    {
        base.Body(c);
        c.Bool(ref isDissolved);
    }
}

/// <summary>Base class of the responses that describe one chat room.</summary>
public abstract class ChatGroupRoomResponsePacket : ChatGroupResponsePacket
{
    public ChatGroupInfoPacketData info;

    public sealed override void Body(Codec c)
    {
        base.Body(c);
        info.Body(c);
    }
}

public sealed class ChatGroupCreateResponsePacket : ChatGroupRoomResponsePacket;

public sealed class ChatGroupInfoResponsePacket : ChatGroupRoomResponsePacket;

public sealed class ChatGroupChangeInfoResponsePacket : ChatGroupRoomResponsePacket;

/// <summary>Base class of the responses that describe several chat rooms.</summary>
public abstract class ChatGroupRoomsResponsePacket : ChatGroupResponsePacket
{
    public ChatGroupInfoPacketData[]? chatGroupInfo = [];

    public sealed override void Body(Codec c)
    {
        base.Body(c);
        c.List32(ref chatGroupInfo, (c, ref info) => info.Body(c));
    }
}

public sealed class ChatGroupListResponsePacket : ChatGroupRoomsResponsePacket;

/// <summary>Chat rooms that the player's own character has joined.</summary>
public sealed class ChatGroupJoinedListResponsePacket : ChatGroupRoomsResponsePacket;
