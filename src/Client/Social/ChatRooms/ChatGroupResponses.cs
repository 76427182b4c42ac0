/// <summary>An answer about chat rooms. What follows the result may be empty.</summary>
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
    /// <summary>The room has no members any more.</summary>
    public bool isDissolved;

    public override void Body(Codec c)
    {
        base.Body(c);
        c.Bool(ref isDissolved);
    }
}

/// <summary>An answer that shows a room.</summary>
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

/// <summary>An answer with several rooms.</summary>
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

/// <summary>The chat rooms in which the own character is.</summary>
public sealed class ChatGroupJoinedListResponsePacket : ChatGroupRoomsResponsePacket;
