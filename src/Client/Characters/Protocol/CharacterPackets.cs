/*
 * Tells PacketRegistry which classes belong to which packet types, for everything about
 * characters, jobs and names. Register runs when the module is loaded, without being called. Add
 * links a request with its reply under one type, while AddRequest and AddReply register one
 * direction only. A class must be registered under the type that the server uses for it, as its
 * Body defines how the content is laid out.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class CharacterPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<ChrListRequestPacket, ChrListResponsePacket>(PACKET_TYPE_CHRLIST);
        PacketRegistry.Add<ChrAddRequestPacket, ChrAddResponsePacket>(PACKET_TYPE_CHRADD);
        PacketRegistry.Add<CharaDelRequest, CharaDelResponse>(PACKET_TYPE_CHRDEL);
        // Registered without a reply, because the server sends none.
        PacketRegistry.AddRequest<CharaChangeRequest>(PACKET_TYPE_CHRCHANGE);
        // This request is not answered under its own type. Players are reported as
        // PACKET_TYPE_CHRINFO_LIGHT and monsters as PACKET_TYPE_MOBINFO, so the replies are
        // registered separately.
        PacketRegistry.AddRequest<ChrInfoRequestPacket>(PACKET_TYPE_CHRINFO);
        PacketRegistry.AddReply<ChrInfoResponsePacket>(PACKET_TYPE_CHRINFO_LIGHT);
        PacketRegistry.AddReply<MobInfoResponsePacket>(PACKET_TYPE_MOBINFO);
        PacketRegistry.Add<ChrStatRequestPacket, ChrStatResponsePacket>(PACKET_TYPE_CHRSTAT);
        PacketRegistry.Add<ChrStatMoneyRequestPacket, ChrStatMoneyResponsePacket>(PACKET_TYPE_CHRSTAT_MONEY);
        // Sent by the server on its own initiative, so there is no request to go with it.
        PacketRegistry.AddReply<ChrInfoReloadNotifyResponsePacket>(PACKET_TYPE_CHARA_INFO_RELOAD_NOTIFY);
        PacketRegistry.Add<ChrStatCalcRequestPacket, ChrStatCalcResponsePacket>(PACKET_TYPE_STATUS_CALC_KBN);
        PacketRegistry.Add<StatusApplyRequestPacket, StatusApplyResponsepPacket>(PACKET_TYPE_STATUSAPPLY);
        PacketRegistry.Add<JobChangeRequest, JobChangeRespons>(PACKET_TYPE_JOB_CHANGE_KBN);
        PacketRegistry.Add<JobStrageRequest, JobStrageRespons>(PACKET_TYPE_JOB_STRAGE);
        PacketRegistry.Add<JobModifyRequest, JobModifyResponse>(PACKET_TYPE_JOB_MODIFY);
        PacketRegistry.Add<AccountDailyCharacterDeleteCountRequestPacket, AccountDailyCharacterDeleteCountResponsePacket>(
            PACKET_TYPE_ACCOUNT_CHARACTER_DELETE_COUNT);
        PacketRegistry.AddReply<ExpResponsePacket>(PACKET_TYPE_EXP);
        PacketRegistry.Add<CanChangeNameRequest, CanChangeNameResponse>(PACKET_TYPE_CAN_CHANGE_NAME);
        PacketRegistry.Add<ChangeNameByItemRequest, ChangeNameByItemResponse>(PACKET_TYPE_CHANGE_NAME_BY_ITEM);
        PacketRegistry.Add<ChrGenderChangeRequestPacket, ChrGenderChangeResponse>(PACKET_TYPE_CHANGE_GENDER_BY_ITEM);
        PacketRegistry.Add<DeleteChrListRequest, DeleteChrListResponse>(PACKET_TYPE_DELETE_CHARACTER_LIST);
        PacketRegistry.Add<DeleteChrResurrectionRequest, DeleteChrResurrectionResponse>(PACKET_TYPE_DELETE_CHARACTER_RESURRECTION);
        PacketRegistry.Add<ChangeNameGetHistoryRequest, ChangeNameGetHistoryResponse>(PACKET_TYPE_CHANGE_NAME_GET_HISTORY);
    }
}
