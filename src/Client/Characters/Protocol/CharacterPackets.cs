using System.Runtime.CompilerServices;
using static PacketType;

static class CharacterPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_CHRLIST, () => new ChrListRequestPacket(), () => new ChrListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHRADD, () => new ChrAddRequestPacket(), () => new ChrAddResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHRDEL, () => new CharaDelRequest(), () => new CharaDelResponse());
        PacketRegistry.Add(PACKET_TYPE_CHRCHANGE, () => new CharaChangeRequest(), null);
        PacketRegistry.Add(PACKET_TYPE_CHRINFO, () => new ChrInfoRequestPacket(), null);
        PacketRegistry.Add(PACKET_TYPE_CHRINFO_LIGHT, null, () => new ChrInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MOBINFO, null, () => new MobInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHRSTAT, () => new ChrStatRequestPacket(), () => new ChrStatResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHRSTAT_MONEY, () => new ChrStatMoneyRequestPacket(), () => new ChrStatMoneyResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHARA_INFO_RELOAD_NOTIFY, null, () => new ChrInfoReloadNotifyResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_STATUS_CALC_KBN, () => new ChrStatCalcRequestPacket(), () => new ChrStatCalcResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_STATUSAPPLY, () => new StatusApplyRequestPacket(), () => new StatusApplyResponsepPacket());
        PacketRegistry.Add(PACKET_TYPE_JOB_CHANGE_KBN, () => new JobChangeRequest(), () => new JobChangeRespons());
        PacketRegistry.Add(PACKET_TYPE_JOB_STRAGE, () => new JobStrageRequest(), () => new JobStrageRespons());
        PacketRegistry.Add(PACKET_TYPE_JOB_MODIFY, () => new JobModifyRequest(), () => new JobModifyResponse());
        PacketRegistry.Add(PACKET_TYPE_ACCOUNT_CHARACTER_DELETE_COUNT,
            () => new AccountDailyCharacterDeleteCountRequestPacket(), () => new AccountDailyCharacterDeleteCountResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_EXP, null, () => new ExpResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CAN_CHANGE_NAME, () => new CanChangeNameRequest(), () => new CanChangeNameResponse());
        PacketRegistry.Add(PACKET_TYPE_CHANGE_NAME_BY_ITEM, () => new ChangeNameByItemRequest(), () => new ChangeNameByItemResponse());
        PacketRegistry.Add(PACKET_TYPE_CHANGE_GENDER_BY_ITEM, () => new ChrGenderChangeRequestPacket(), () => new ChrGenderChangeResponse());
        PacketRegistry.Add(PACKET_TYPE_DELETE_CHARACTER_LIST, () => new DeleteChrListRequest(), () => new DeleteChrListResponse());
        PacketRegistry.Add(PACKET_TYPE_DELETE_CHARACTER_RESURRECTION, () => new DeleteChrResurrectionRequest(), () => new DeleteChrResurrectionResponse());
        PacketRegistry.Add(PACKET_TYPE_CHANGE_NAME_GET_HISTORY, () => new ChangeNameGetHistoryRequest(), () => new ChangeNameGetHistoryResponse());
    }
}
