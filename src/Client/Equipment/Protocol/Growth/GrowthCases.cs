using static PacketType;

public sealed class ArousalCaseMarkingRequestPacket(long item_uid, int targetIndex = -1) : CaseMarkingRequest(PACKET_TYPE_AROUSAL_CASE_MARKING, item_uid, targetIndex)
{
    public ArousalCaseMarkingRequestPacket() : this(0)
    {
    }
}

public sealed class ArousalCaseMarkingResponsePacket : ResultResponsePacket;

public sealed class ArousalCaseUnMarkingRequestPacket(long item_uid) : CaseUnMarkingRequest(PACKET_TYPE_AROUSAL_CASE_UNMARKING, item_uid)
{
    public ArousalCaseUnMarkingRequestPacket() : this(0)
    {
    }
}

public sealed class ArousalCaseUnMarkingResponsePacket : ResultResponsePacket;

public sealed class LimitOverCaseMarkingRequestPacket(long item_uid, int targetIndex = -1)
    : CaseMarkingRequest(PACKET_TYPE_LIMIT_OVER_CASE_MARKING, item_uid, targetIndex)
{
    public LimitOverCaseMarkingRequestPacket() : this(0)
    {
    }
}

public sealed class LimitOverCaseMarkingResponsePacket : ResultResponsePacket;

public sealed class LimitOverCaseUnMarkingRequestPacket(long item_uid) : CaseUnMarkingRequest(PACKET_TYPE_LIMIT_OVER_CASE_UNMARKING, item_uid)
{
    public LimitOverCaseUnMarkingRequestPacket() : this(0)
    {
    }
}

public sealed class LimitOverCaseUnMarkingResponsePacket : ResultResponsePacket;

public sealed class RefineCaseMarkingRequestPacket(long item_uid, int targetIndex = -1) : CaseMarkingRequest(PACKET_TYPE_REFINE_CASE_MARKING, item_uid, targetIndex)
{
    public RefineCaseMarkingRequestPacket() : this(0)
    {
    }
}

public sealed class RefineCaseMarkingResponsePacket : ResultResponsePacket;

public sealed class RefineCaseUnMarkingRequestPacket(long item_uid) : CaseUnMarkingRequest(PACKET_TYPE_REFINE_CASE_UNMARKING, item_uid)
{
    public RefineCaseUnMarkingRequestPacket() : this(0)
    {
    }
}

public sealed class RefineCaseUnMarkingResponsePacket : ResultResponsePacket;
