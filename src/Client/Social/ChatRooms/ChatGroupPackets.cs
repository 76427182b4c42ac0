using System.Runtime.CompilerServices;
using static PacketType;

static class ChatGroupPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_CHATGROUP_LIST, () => new ChatGroupListRequest(), () => new ChatGroupListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHATGROUP_CREATE, () => new ChatGroupCreateRequest(), () => new ChatGroupCreateResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHATGROUP_JOIN, () => new ChatGroupJoinRequest(), () => new ChatGroupJoinResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHATGROUP_LEAVE, () => new ChatGroupLeaveRequest(), () => new ChatGroupLeaveResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHATGROUP_INFO, () => new ChatGroupInfoRequest(), () => new ChatGroupInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHATGROUP_CHANGE_INFO, () => new ChatGroupChangeInfoRequest(), () => new ChatGroupChangeInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHATGROUP_JOINED_LIST, () => new ChatGroupJoinedListRequest(), () => new ChatGroupJoinedListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHATGROUP_MEMBER_LIST, () => new ChatGroupMemberListRequest(), () => new ChatGroupMemberListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHATGROUP_KICKOUT, () => new ChatGroupKickoutRequest(), () => new ChatGroupKickoutResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHATGROUP_INVITE, () => new ChatGroupInviteRequest(), () => new ChatGroupInviteResponsePacket());
    }
}
