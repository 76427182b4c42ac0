using static PacketType;

public sealed class SoulOrbCaseMarkingRequestPacket(long item_uid, int targetIndex = -1)
    : CaseMarkingRequest(PACKET_TYPE_SOULORB_CASE_MARKING, item_uid, targetIndex)
{
    public SoulOrbCaseMarkingRequestPacket() : this(0)
    {
    }
}

public sealed class SoulOrbCaseMarkingResponsePacket : ResultResponsePacket;

public sealed class SoulOrbCaseUnMarkingRequestPacket(long item_uid) : CaseUnMarkingRequest(PACKET_TYPE_SOULORB_CASE_UNMARKING, item_uid)
{
    public SoulOrbCaseUnMarkingRequestPacket() : this(0)
    {
    }
}

public sealed class SoulOrbCaseUnMarkingResponsePacket : ResultResponsePacket;

public sealed class ExtraSoulOrbCaseMarkingRequestPacket(long item_uid, int targetIndex = -1)
    : CaseMarkingRequest(PACKET_TYPE_EXTRA_SOULORB_CASE_MARKING, item_uid, targetIndex)
{
    public ExtraSoulOrbCaseMarkingRequestPacket() : this(0)
    {
    }
}

public sealed class ExtraSoulOrbCaseMarkingResponsePacket : ResultResponsePacket;

public sealed class ExtraSoulOrbCaseUnMarkingRequestPacket(long item_uid) : CaseUnMarkingRequest(PACKET_TYPE_EXTRA_SOULORB_CASE_UNMARKING, item_uid)
{
    public ExtraSoulOrbCaseUnMarkingRequestPacket() : this(0)
    {
    }
}

public sealed class ExtraSoulOrbCaseUnMarkingResponsePacket : ResultResponsePacket;
