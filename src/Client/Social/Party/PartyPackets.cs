/*
 * Tells PacketRegistry how to create the party's packets, by pairing each packet type with a
 * factory for its request and one for its response. The module initializer runs Register without
 * an explicit call. Each factory creates a new, empty object, so packets share no state, and Body
 * then defines the order of the fields.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class PartyPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        // The null takes the place of a request factory, because this type is registered with a
        // response only.
        PacketRegistry.Add(PACKET_TYPE_PARTY_INVITE_PROMPT_KBN, null, () => new PartyInvitePromptRespons());
        PacketRegistry.Add(PARTY_INFO, () => new PartyInfoRequest(), () => new PartyInfoResponse());
        // FriendManager also registers a handler for this type, which shows answers that no
        // coroutine is waiting for.
        PacketRegistry.Add(PACKET_TYPE_PARTY_INVITE_ASK_KBN, () => new PartyInviteAskRequest(), () => new PartyInviteAskRespons());
        PacketRegistry.Add(PACKET_TYPE_PARTY_INVITE_ANSWER_KBN, () => new PartyInviteAnswerRequest(), () => new PartyInviteAnswerRespons());
        PacketRegistry.Add(PACKET_TYPE_PARTY_GET_SETTING, () => new GetPartySettingRequest(), () => new GetPartySettingRespons());
        PacketRegistry.Add(PACKET_TYPE_PARTY_SET_SETTING, () => new SetPartySettingRequest(), () => new SetPartySettingRespons());
        PacketRegistry.Add(PACKET_TYPE_PARTY_GET_ACCEPT_STATE, () => new PartyGetAcceptStateRequestPacket(), () => new PartyGetAcceptStateResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_PARTY_LEVEL_SYNC_CHECK, () => new PartyGetLevelSyncInfoRequest(), () => new PartyLevelSyncInfoResponse());
        PacketRegistry.Add(PACKET_TYPE_PARTY_LEVEL_SYNC_CHECK_CHARA, () => new PartyGetLevelSyncInfoCharaRequest(), () => new PartyLevelSyncInfoCharaResponse());
        PacketRegistry.Add(PACKET_TYPE_PARTY_GET_BONUS_INFO, () => new PartyGetBonusInfoRequest(), () => new PartyGetBonusInfoResponse());
        PacketRegistry.Add(PACKET_TYPE_PARTY_INFO_FROM_PARTY_NO_KBN, () => new PartyGetInfoFromPartyNoRequest(), () => new PartyInfoFromPartyNoResponse());
    }
}
