using System.Runtime.CompilerServices;
using static PacketType;

static class ChatGroupPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<ChatGroupListRequest, ChatGroupListResponsePacket>(PACKET_TYPE_CHATGROUP_LIST);
        PacketRegistry.Add<ChatGroupCreateRequest, ChatGroupCreateResponsePacket>(PACKET_TYPE_CHATGROUP_CREATE);
        PacketRegistry.Add<ChatGroupJoinRequest, ChatGroupJoinResponsePacket>(PACKET_TYPE_CHATGROUP_JOIN);
        PacketRegistry.Add<ChatGroupLeaveRequest, ChatGroupLeaveResponsePacket>(PACKET_TYPE_CHATGROUP_LEAVE);
        PacketRegistry.Add<ChatGroupInfoRequest, ChatGroupInfoResponsePacket>(PACKET_TYPE_CHATGROUP_INFO);
        PacketRegistry.Add<ChatGroupChangeInfoRequest, ChatGroupChangeInfoResponsePacket>(PACKET_TYPE_CHATGROUP_CHANGE_INFO);
        PacketRegistry.Add<ChatGroupJoinedListRequest, ChatGroupJoinedListResponsePacket>(PACKET_TYPE_CHATGROUP_JOINED_LIST);
        PacketRegistry.Add<ChatGroupMemberListRequest, ChatGroupMemberListResponsePacket>(PACKET_TYPE_CHATGROUP_MEMBER_LIST);
        PacketRegistry.Add<ChatGroupKickoutRequest, ChatGroupKickoutResponsePacket>(PACKET_TYPE_CHATGROUP_KICKOUT);
        PacketRegistry.Add<ChatGroupInviteRequest, ChatGroupInviteResponsePacket>(PACKET_TYPE_CHATGROUP_INVITE);
    }
}
