using static PacketType;

// Items of the common case that protect from bad conditions.

public sealed class BadStatusResistCaseMarkingRequest(long item_uid, int targetIndex = -1)
    : CaseMarkingRequest(PACKET_TYPE_BADSTATUS_RESIST_CASE_MARKING, item_uid, targetIndex)
{
    public BadStatusResistCaseMarkingRequest() : this(0)
    {
    }
}

public sealed class BadStatusResistCaseMarkingResponse : ResultResponsePacket;

public sealed class BadStatusResistCaseUnMarkingRequest(long item_uid) : CaseUnMarkingRequest(PACKET_TYPE_BADSTATUS_RESIST_CASE_UNMARKING, item_uid)
{
    public BadStatusResistCaseUnMarkingRequest() : this(0)
    {
    }
}

public sealed class BadStatusResistCaseUnMarkingResponse : ResultResponsePacket;

public sealed class BadStatusResistCaseByPageRequest(int page)
    : InventoryPageRequestAbstract(PACKET_TYPE_BADSTATUS_RESIST_CASE_LIST_BY_PAGE, InventoryType.COMMON_CASE_BADST_RES, page, version: 17)
{
    public BadStatusResistCaseByPageRequest() : this(0)
    {
    }
}

public sealed class BadStatusResistCaseByPageResponsePacket : ItemPageResponsePacket;
