// Requests for the protection case. Its items protect from harmful status conditions and are stored in the common case.

public sealed class BadStatusResistCaseMarkingRequest(long item_uid, int targetIndex = -1)
    : CaseMarkingRequest(item_uid, targetIndex);

public sealed class BadStatusResistCaseMarkingResponse : ResultResponsePacket;

public sealed class BadStatusResistCaseUnMarkingRequest(long item_uid) : CaseUnMarkingRequest(item_uid);

public sealed class BadStatusResistCaseUnMarkingResponse : ResultResponsePacket;

public sealed class BadStatusResistCaseByPageRequest(int page)
    : InventoryPageRequestAbstract(InventoryType.COMMON_CASE_BADST_RES, page, version: 17);

public sealed class BadStatusResistCaseByPageResponsePacket : ItemPageResponsePacket;
