using System.Runtime.CompilerServices;
using static PacketType;

static class CasePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_COMMON_CASE_INVENTORY_LOAD, () => new CommonCaseInventoryLoadRequest(), () => new CommonCaseInventoryLoadResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_COMMON_CASE_INVENTORY_UNLOAD, () => new CommonCaseInventoryUnloadRequest(), () => new CommonCaseInventoryUnloadResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_COMMON_CASE_PUT_IN, () => new CommonCasePutInRequest(), () => new CommonCasePutInResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_COMMON_CASE_PUT_OUT, () => new CommonCasePutOutRequest(), () => new CommonCasePutOutResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_COMMON_CASE_INVENTORY_LOAD_CHECK, () => new CommonCaseLoadCheckRequest(), () => new CommonCaseLoadCheckResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_COMMON_CASE_LIST_BY_PAGE, () => new CommonCaseByPageRequest(), () => new CommonCaseByPageResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_COMMON_CASE_REPLACE_OLD_CRYSTAL_CASE,
            () => new CommonCaseReplaceFromOldCrystalCaseRequest(), () => new CommonCaseReplaceFromOldCrystalCaseResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_COMMON_CASE_REPLACE_OLD_ELEMENT_CASE,
            () => new CommonCaseReplaceFromOldElementCaseRequest(), () => new CommonCaseReplaceFromOldElementCaseResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ELEMENTCASE_IN, () => new ElementCaseInRequest(), () => new ElementCaseInResponse());
        PacketRegistry.Add(PACKET_TYPE_ELEMENTCASE_OUT, () => new ElementCaseOutRequest(), () => new ElementCaseOutResponse());
        PacketRegistry.Add(PACKET_TYPE_ELEMENTCASE_LIST, () => new ElementCaseListRequest(), () => new ElementCaseListResponse());
        PacketRegistry.Add(PACKET_TYPE_ELEMENTCASE_LIST_BY_PAGE, () => new ElementCaseByPageRequest(), () => new ElementCaseByPageResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ELEMENTCASE_GET_STATUS, () => new ElementCaseGetAddStatusRequest(), () => new ElementCaseGetAddStatusResponse());
        PacketRegistry.Add(PACKET_TYPE_HIGH_ELEMENTCASE_GET_STATUS, () => new HighElementCaseGetStatusRequest(), () => new HighElementCaseGetStatusResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_BADSTATUS_RESIST_CASE_MARKING, () => new BadStatusResistCaseMarkingRequest(), () => new BadStatusResistCaseMarkingResponse());
        PacketRegistry.Add(PACKET_TYPE_BADSTATUS_RESIST_CASE_UNMARKING,
            () => new BadStatusResistCaseUnMarkingRequest(), () => new BadStatusResistCaseUnMarkingResponse());
        PacketRegistry.Add(PACKET_TYPE_BADSTATUS_RESIST_CASE_LIST_BY_PAGE,
            () => new BadStatusResistCaseByPageRequest(), () => new BadStatusResistCaseByPageResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_BADSTATUS_RESIST_CASE_GET_STATUS,
            () => new BadStatusResistCaseGetAddStatusRequest(), () => new BadStatusResistCaseGetAddStatusResponse());
    }
}
