using System.Runtime.CompilerServices;
using static PacketType;

static class PartyPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_PARTY_INVITE_PROMPT_KBN, null, () => new PartyInvitePromptRespons());
        PacketRegistry.Add(PARTY_INFO, () => new PartyInfoRequest(), () => new PartyInfoResponse());
        PacketRegistry.Add(PACKET_TYPE_PARTY_INVITE_ASK_KBN, () => new PartyInviteAskRequest(), () => new PartyInviteAskRespons());
        PacketRegistry.Add(PACKET_TYPE_PARTY_INVITE_ANSWER_KBN, () => new PartyInviteAnswerRequest(), () => new PartyInviteAnswerRespons());
        PacketRegistry.Add(PACKET_TYPE_PARTY_GET_SETTING, () => new GetPartySettingRequest(), () => new GetPartySettingRespons());
        PacketRegistry.Add(PACKET_TYPE_PARTY_SET_SETTING, () => new SetPartySettingRequest(), () => new SetPartySettingRespons());
        PacketRegistry.Add(PACKET_TYPE_PARTY_GET_ACCEPT_STATE, () => new PartyGetAcceptStateRequestPacket(), () => new PartyGetAcceptStateResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_PARTY_LEVEL_SYNC_CHECK, () => new PartyGetLevelSyncInfoRequest(), () => new PartyLevelSyncInfoResponse());
        PacketRegistry.Add(PACKET_TYPE_PARTY_LEVEL_SYNC_CHECK_CHARA, () => new PartyGetLevelSyncInfoCharaRequest(), () => new PartyLevelSyncInfoCharaResponse());
        PacketRegistry.Add(PACKET_TYPE_PARTY_GET_BONUS_INFO, () => new PartyGetBonusInfoRequest(), () => new PartyGetBonusInfoResponse());
        PacketRegistry.Add(PARTY_ORGANIZE, () => new PartyOrganizeRequest(), () => new PartyOrganizeResponse());
        PacketRegistry.Add(PARTY_LEAVE, () => new PartyLeaveRequest(), null);
        PacketRegistry.Add(PARTY_EXPEL, () => new PartyExpelRequest(), null);
        PacketRegistry.Add(PARTY_CHANGE_ACCEPT, () => new PartyChangeAcceptRequest(), null);
        PacketRegistry.Add(PACKET_TYPE_PARTY_CHANGE_ACCEPT_ALL_CHANNEL, () => new PartyChangeAcceptAllChannelRequest(), null);
        PacketRegistry.Add(PARTY_LIST_ACCEPT, () => new PartyListAcceptRequest(), () => new PartyListAcceptResponse());
        PacketRegistry.Add(PACKET_TYPE_PARTY_LIST_ACCEPT_ALL_CHANNEL, () => new PartyListAcceptAllChannelRequest(), () => new PartyListAcceptAllChannelResponse());
        PacketRegistry.Add(PARTY_TAKEUP, () => new PartyTakeupRequest(), () => new PartyTakeupResponse());
        PacketRegistry.Add(PACKET_TYPE_PARTY_TAKEUP_ALL_CHANNEL, () => new PartyTakeupAllChannelRequest(), () => new PartyTakeupAllChannelResponse());
        PacketRegistry.Add(PACKET_TYPE_AREA_PARTY_GET_MY_ACCEPT_PARTY, () => new AreaPartyGetMyAcceptPartyRequest(), () => new AreaPartyGetMyAcceptPartyResponse());
        PacketRegistry.Add(PACKET_TYPE_PARTY_INFO_FROM_PARTY_NO_KBN, () => new PartyGetInfoFromPartyNoRequest(), () => new PartyInfoFromPartyNoResponse());
    }
}
