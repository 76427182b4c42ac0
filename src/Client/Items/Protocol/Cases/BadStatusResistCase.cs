using static PacketType;

/// <summary>Lets an item of the common case protect from bad conditions.</summary>
/// <param name="item_uid">The item.</param>
/// <param name="targetIndex">The slot; -1 for any free one.</param>
public sealed class BadStatusResistCaseMarkingRequest(long item_uid, int targetIndex = -1) : RequestPacket
{
    public long item_uid = item_uid;
    public int targetIndex = targetIndex;

    public BadStatusResistCaseMarkingRequest() : this(0)
    {
    }

    public override int packetId => (int)PACKET_TYPE_BADSTATUS_RESIST_CASE_MARKING;

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.I32(ref targetIndex);
    }
}

public sealed class BadStatusResistCaseMarkingResponse : ResultResponsePacket;

public sealed class BadStatusResistCaseUnMarkingRequest(long item_uid) : RequestPacket
{
    public long item_uid = item_uid;

    public BadStatusResistCaseUnMarkingRequest() : this(0)
    {
    }

    public override int packetId => (int)PACKET_TYPE_BADSTATUS_RESIST_CASE_UNMARKING;

    public override void Body(Codec c) => c.I64(ref item_uid);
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
