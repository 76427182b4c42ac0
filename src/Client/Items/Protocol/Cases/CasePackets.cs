/*
 * Tells the packet registry which request and response belong to each packet type of the common,
 * element and protection cases. Register is a module initializer, so the runtime calls it before
 * other code of the module runs, and no caller has to do so. It keeps nothing itself, as the pairs
 * go into PacketRegistry. A new case packet needs its own entry here as well as its classes.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class CasePackets
{
    /// <summary>
    /// The runtime accepts only a static method without parameters or a return value here, and it
    /// must be reachable from the whole module, so it cannot become private.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        // In each entry the request comes first and the response second, and the constant names
        // the packet type for both.
        PacketRegistry.Add<CommonCaseInventoryLoadRequest, CommonCaseInventoryLoadResponsePacket>(PACKET_TYPE_COMMON_CASE_INVENTORY_LOAD);
        PacketRegistry.Add<CommonCaseInventoryUnloadRequest, CommonCaseInventoryUnloadResponsePacket>(PACKET_TYPE_COMMON_CASE_INVENTORY_UNLOAD);
        PacketRegistry.Add<CommonCasePutInRequest, CommonCasePutInResponsePacket>(PACKET_TYPE_COMMON_CASE_PUT_IN);
        PacketRegistry.Add<CommonCasePutOutRequest, CommonCasePutOutResponsePacket>(PACKET_TYPE_COMMON_CASE_PUT_OUT);
        PacketRegistry.Add<CommonCaseLoadCheckRequest, CommonCaseLoadCheckResponsePacket>(PACKET_TYPE_COMMON_CASE_INVENTORY_LOAD_CHECK);
        // The three requests by page share a base class and differ in the inventory type that they
        // pass to it. Each still has its own packet type, here and in the element and protection
        // entries below.
        PacketRegistry.Add<CommonCaseByPageRequest, CommonCaseByPageResponsePacket>(PACKET_TYPE_COMMON_CASE_LIST_BY_PAGE);
        // The two moves from old cases have separate entries, because each response reports its
        // own old size and count of moved items.
        PacketRegistry.Add<CommonCaseReplaceFromOldCrystalCaseRequest, CommonCaseReplaceFromOldCrystalCaseResponsePacket>(
            PACKET_TYPE_COMMON_CASE_REPLACE_OLD_CRYSTAL_CASE);
        PacketRegistry.Add<CommonCaseReplaceFromOldElementCaseRequest, CommonCaseReplaceFromOldElementCaseResponsePacket>(
            PACKET_TYPE_COMMON_CASE_REPLACE_OLD_ELEMENT_CASE);
        PacketRegistry.Add<ElementCaseInRequest, ElementCaseInResponse>(PACKET_TYPE_ELEMENTCASE_IN);
        PacketRegistry.Add<ElementCaseOutRequest, ElementCaseOutResponse>(PACKET_TYPE_ELEMENTCASE_OUT);
        PacketRegistry.Add<ElementCaseListRequest, ElementCaseListResponse>(PACKET_TYPE_ELEMENTCASE_LIST);
        PacketRegistry.Add<ElementCaseByPageRequest, ElementCaseByPageResponsePacket>(PACKET_TYPE_ELEMENTCASE_LIST_BY_PAGE);
        PacketRegistry.Add<ElementCaseGetAddStatusRequest, ElementCaseGetAddStatusResponse>(PACKET_TYPE_ELEMENTCASE_GET_STATUS);
        PacketRegistry.Add<HighElementCaseGetStatusRequest, HighElementCaseGetStatusResponsePacket>(PACKET_TYPE_HIGH_ELEMENTCASE_GET_STATUS);
        PacketRegistry.Add<BadStatusResistCaseMarkingRequest, BadStatusResistCaseMarkingResponse>(PACKET_TYPE_BADSTATUS_RESIST_CASE_MARKING);
        PacketRegistry.Add<BadStatusResistCaseUnMarkingRequest, BadStatusResistCaseUnMarkingResponse>(PACKET_TYPE_BADSTATUS_RESIST_CASE_UNMARKING);
        PacketRegistry.Add<BadStatusResistCaseByPageRequest, BadStatusResistCaseByPageResponsePacket>(PACKET_TYPE_BADSTATUS_RESIST_CASE_LIST_BY_PAGE);
        PacketRegistry.Add<BadStatusResistCaseGetAddStatusRequest, BadStatusResistCaseGetAddStatusResponse>(
            PACKET_TYPE_BADSTATUS_RESIST_CASE_GET_STATUS);
    }
}
