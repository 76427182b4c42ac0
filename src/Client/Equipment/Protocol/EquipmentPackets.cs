/*
 * Ties packet types for equipment, saved sets, item penalties and equipment cases to the class of
 * the request and the class of the response. The runtime calls Register by itself when the module
 * is loaded, before the module's ordinary code runs, so no other code has to call it. The content
 * of the messages is defined by the classes themselves, mostly in their Body methods or base
 * classes; here they are only matched with a type.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class EquipmentPackets
{
    /// <summary>
    /// A module initializer must be static, without parameters or result, and at least internal.
    /// Other classes have one too, so nothing in here should rely on another one having run before.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        // The first class is the request, the second the response. The compiler accepts any packet
        // type with any pair, so a wrong constant shows up only at run time.
        PacketRegistry.Add<EquipListRequestPacket, EquipListResponsePacket>(PACKET_TYPE_EQUIPLIST);
        PacketRegistry.Add<EquipPutOnRequestPacket, EquipPutOnResponsePacket>(PACKET_TYPE_EQUIPPUTON);
        PacketRegistry.Add<EquipTakeOffRequestPacket, EquipTakeOffResponsePacket>(PACKET_TYPE_EQUIPTAKEOFF);
        PacketRegistry.Add<EquipBuffListRequestPacket, EquipBuffListResponsePacket>(PACKET_TYPE_EQUIP_BUFF_LIST);
        PacketRegistry.Add<EquipSetLoadRequest, EquipSetLoadResponse>(PACKET_TYPE_EQUIP_SET_LOAD);
        PacketRegistry.Add<CrystalCaseGetAddStatusRequest, CrystalCaseGetAddStatusResponse>(PACKET_TYPE_CRYSTALCASE_GET_STATUS);
        PacketRegistry.Add<EquipSetSaveRequest, EquipSetSaveResponse>(PACKET_TYPE_EQUIP_SET_SAVE);
        PacketRegistry.Add<EquipSetEquipRequest, EquipSetEquipResponse>(PACKET_TYPE_EQUIP_SET_EQUIP);
        PacketRegistry.Add<PenaltyItemGetInfoRequestPacket, PenaltyItemGetInfoResponsePacket>(PACKET_TYPE_PENALTY_ITEM_GET_INFO);
        PacketRegistry.Add<CrystalCaseCrystallizeRequest, CrystalCaseCrystallizeResponse>(PACKET_TYPE_CRYSTALCASE_CRYSTALLIZE);
        PacketRegistry.Add<CrystalCaseListRequest, CrystalCaseListResponse>(PACKET_TYPE_CRYSTALCASE_LIST);
        PacketRegistry.Add<CrystalCaseByPageRequest, CrystalCaseByPageResponsePacket>(PACKET_TYPE_CRYSTALCASE_LIST_BY_PAGE);
        PacketRegistry.Add<PenaltyItemPayRequestPacket, PenaltyItemPayResponsePacket>(PACKET_TYPE_PENALTY_ITEM_PAY);
        PacketRegistry.Add<CrystalCaseRestoreRequest, CrystalCaseRestoreResponse>(PACKET_TYPE_CRYSTALCASE_RESTORE);
        // From here on, there are five cases, each with one pair for marking and one for
        // unmarking.
        PacketRegistry.Add<ArousalCaseMarkingRequestPacket, ArousalCaseMarkingResponsePacket>(PACKET_TYPE_AROUSAL_CASE_MARKING);
        PacketRegistry.Add<ArousalCaseUnMarkingRequestPacket, ArousalCaseUnMarkingResponsePacket>(PACKET_TYPE_AROUSAL_CASE_UNMARKING);
        PacketRegistry.Add<LimitOverCaseMarkingRequestPacket, LimitOverCaseMarkingResponsePacket>(PACKET_TYPE_LIMIT_OVER_CASE_MARKING);
        PacketRegistry.Add<LimitOverCaseUnMarkingRequestPacket, LimitOverCaseUnMarkingResponsePacket>(PACKET_TYPE_LIMIT_OVER_CASE_UNMARKING);
        PacketRegistry.Add<RefineCaseMarkingRequestPacket, RefineCaseMarkingResponsePacket>(PACKET_TYPE_REFINE_CASE_MARKING);
        PacketRegistry.Add<RefineCaseUnMarkingRequestPacket, RefineCaseUnMarkingResponsePacket>(PACKET_TYPE_REFINE_CASE_UNMARKING);
        PacketRegistry.Add<SoulOrbCaseMarkingRequestPacket, SoulOrbCaseMarkingResponsePacket>(PACKET_TYPE_SOULORB_CASE_MARKING);
        PacketRegistry.Add<SoulOrbCaseUnMarkingRequestPacket, SoulOrbCaseUnMarkingResponsePacket>(PACKET_TYPE_SOULORB_CASE_UNMARKING);
        PacketRegistry.Add<ExtraSoulOrbCaseMarkingRequestPacket, ExtraSoulOrbCaseMarkingResponsePacket>(PACKET_TYPE_EXTRA_SOULORB_CASE_MARKING);
        PacketRegistry.Add<ExtraSoulOrbCaseUnMarkingRequestPacket, ExtraSoulOrbCaseUnMarkingResponsePacket>(PACKET_TYPE_EXTRA_SOULORB_CASE_UNMARKING);
    }
}
