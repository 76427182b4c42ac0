/*
 * Ties the party's packet classes to their numbers in PacketType. Register makes three kinds of
 * entry: Add pairs a request with its response under one number, AddRequest enters a request that
 * has no response class, and AddReply enters a message that arrives without a request. A new party
 * packet needs its entry here as well as its class.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class PartyPackets
{
    /// <summary>
    /// The runtime calls this by itself before other code of the module runs, so nothing calls it
    /// explicitly. For that it must stay static, without parameters or result, and must not become
    /// private.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        // Invitations come from other players, so there is no request of this client to pair them
        // with.
        PacketRegistry.AddReply<PartyInvitePromptRespons>(PACKET_TYPE_PARTY_INVITE_PROMPT_KBN);
        PacketRegistry.Add<PartyInfoRequest, PartyInfoResponse>(PARTY_INFO);
        PacketRegistry.Add<PartyInviteAskRequest, PartyInviteAskRespons>(PACKET_TYPE_PARTY_INVITE_ASK_KBN);
        PacketRegistry.Add<PartyInviteAnswerRequest, PartyInviteAnswerRespons>(PACKET_TYPE_PARTY_INVITE_ANSWER_KBN);
        PacketRegistry.Add<GetPartySettingRequest, GetPartySettingRespons>(PACKET_TYPE_PARTY_GET_SETTING);
        PacketRegistry.Add<SetPartySettingRequest, SetPartySettingRespons>(PACKET_TYPE_PARTY_SET_SETTING);
        PacketRegistry.Add<PartyGetAcceptStateRequestPacket, PartyGetAcceptStateResponsePacket>(PACKET_TYPE_PARTY_GET_ACCEPT_STATE);
        PacketRegistry.Add<PartyGetLevelSyncInfoRequest, PartyLevelSyncInfoResponse>(PACKET_TYPE_PARTY_LEVEL_SYNC_CHECK);
        PacketRegistry.Add<PartyGetLevelSyncInfoCharaRequest, PartyLevelSyncInfoCharaResponse>(PACKET_TYPE_PARTY_LEVEL_SYNC_CHECK_CHARA);
        PacketRegistry.Add<PartyGetBonusInfoRequest, PartyGetBonusInfoResponse>(PACKET_TYPE_PARTY_GET_BONUS_INFO);
        PacketRegistry.Add<PartyOrganizeRequest, PartyOrganizeResponse>(PARTY_ORGANIZE);
        PacketRegistry.AddRequest<PartyLeaveRequest>(PARTY_LEAVE);
        PacketRegistry.AddRequest<PartyExpelRequest>(PARTY_EXPEL);
        PacketRegistry.AddRequest<PartyChangeAcceptRequest>(PARTY_CHANGE_ACCEPT);
        PacketRegistry.AddRequest<PartyChangeAcceptAllChannelRequest>(PACKET_TYPE_PARTY_CHANGE_ACCEPT_ALL_CHANNEL);
        // The two lists need separate response classes, because the class decides whether Body
        // looks for channel numbers.
        PacketRegistry.Add<PartyListAcceptRequest, PartyListAcceptResponse>(PARTY_LIST_ACCEPT);
        PacketRegistry.Add<PartyListAcceptAllChannelRequest, PartyListAcceptAllChannelResponse>(PACKET_TYPE_PARTY_LIST_ACCEPT_ALL_CHANNEL);
        PacketRegistry.Add<PartyTakeupRequest, PartyTakeupResponse>(PARTY_TAKEUP);
        PacketRegistry.Add<PartyTakeupAllChannelRequest, PartyTakeupAllChannelResponse>(PACKET_TYPE_PARTY_TAKEUP_ALL_CHANNEL);
        PacketRegistry.Add<AreaPartyGetMyAcceptPartyRequest, AreaPartyGetMyAcceptPartyResponse>(PACKET_TYPE_AREA_PARTY_GET_MY_ACCEPT_PARTY);
        PacketRegistry.Add<PartyGetInfoFromPartyNoRequest, PartyInfoFromPartyNoResponse>(PACKET_TYPE_PARTY_INFO_FROM_PARTY_NO_KBN);
    }
}
