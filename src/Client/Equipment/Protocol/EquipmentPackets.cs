using System.Runtime.CompilerServices;
using static PacketType;

static class EquipmentPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_EQUIPLIST, () => new EquipListRequestPacket(), () => new EquipListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_EQUIPPUTON, () => new EquipPutOnRequestPacket(), () => new EquipPutOnResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_EQUIPTAKEOFF, () => new EquipTakeOffRequestPacket(), () => new EquipTakeOffResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_EQUIP_BUFF_LIST, () => new EquipBuffListRequestPacket(), () => new EquipBuffListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_EQUIP_SET_LOAD, () => new EquipSetLoadRequest(), () => new EquipSetLoadResponse());
        PacketRegistry.Add(PACKET_TYPE_CRYSTALCASE_GET_STATUS, () => new CrystalCaseGetAddStatusRequest(), () => new CrystalCaseGetAddStatusResponse());
        PacketRegistry.Add(PACKET_TYPE_EQUIP_SET_SAVE, () => new EquipSetSaveRequest(), () => new EquipSetSaveResponse());
        PacketRegistry.Add(PACKET_TYPE_EQUIP_SET_EQUIP, () => new EquipSetEquipRequest(), () => new EquipSetEquipResponse());
        PacketRegistry.Add(PACKET_TYPE_PENALTY_ITEM_GET_INFO, () => new PenaltyItemGetInfoRequestPacket(), () => new PenaltyItemGetInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CRYSTALCASE_CRYSTALLIZE, () => new CrystalCaseCrystallizeRequest(), () => new CrystalCaseCrystallizeResponse());
        PacketRegistry.Add(PACKET_TYPE_CRYSTALCASE_LIST, () => new CrystalCaseListRequest(), () => new CrystalCaseListResponse());
        PacketRegistry.Add(PACKET_TYPE_CRYSTALCASE_LIST_BY_PAGE, () => new CrystalCaseByPageRequest(), () => new CrystalCaseByPageResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_PENALTY_ITEM_PAY, () => new PenaltyItemPayRequestPacket(), () => new PenaltyItemPayResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CRYSTALCASE_RESTORE, () => new CrystalCaseRestoreRequest(), () => new CrystalCaseRestoreResponse());
        PacketRegistry.Add(PACKET_TYPE_AROUSAL_CASE_MARKING, () => new ArousalCaseMarkingRequestPacket(), () => new ArousalCaseMarkingResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_AROUSAL_CASE_UNMARKING, () => new ArousalCaseUnMarkingRequestPacket(), () => new ArousalCaseUnMarkingResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_LIMIT_OVER_CASE_MARKING, () => new LimitOverCaseMarkingRequestPacket(), () => new LimitOverCaseMarkingResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_LIMIT_OVER_CASE_UNMARKING, () => new LimitOverCaseUnMarkingRequestPacket(), () => new LimitOverCaseUnMarkingResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_REFINE_CASE_MARKING, () => new RefineCaseMarkingRequestPacket(), () => new RefineCaseMarkingResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_REFINE_CASE_UNMARKING, () => new RefineCaseUnMarkingRequestPacket(), () => new RefineCaseUnMarkingResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_SOULORB_CASE_MARKING, () => new SoulOrbCaseMarkingRequestPacket(), () => new SoulOrbCaseMarkingResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_SOULORB_CASE_UNMARKING, () => new SoulOrbCaseUnMarkingRequestPacket(), () => new SoulOrbCaseUnMarkingResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_EXTRA_SOULORB_CASE_MARKING, () => new ExtraSoulOrbCaseMarkingRequestPacket(), () => new ExtraSoulOrbCaseMarkingResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_EXTRA_SOULORB_CASE_UNMARKING,
            () => new ExtraSoulOrbCaseUnMarkingRequestPacket(), () => new ExtraSoulOrbCaseUnMarkingResponsePacket());
    }
}
