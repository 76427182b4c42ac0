/// <summary>
/// Gives the arousal, limit over and refine cases their own classes for marking and unmarking an
/// item. The classes add no fields to their base classes, which define the content of the messages.
/// As separate types, they can be registered in EquipmentPackets with one packet type for each
/// pair.
/// </summary>
public sealed class ArousalCaseMarkingRequestPacket(long item_uid, int targetIndex = -1) : CaseMarkingRequest(item_uid, targetIndex);

public sealed class ArousalCaseMarkingResponsePacket : ResultResponsePacket;

/// <summary>
/// Takes no target index, unlike marking; the unique ID of the item is enough.
/// </summary>
public sealed class ArousalCaseUnMarkingRequestPacket(long item_uid) : CaseUnMarkingRequest(item_uid);

public sealed class ArousalCaseUnMarkingResponsePacket : ResultResponsePacket;

public sealed class LimitOverCaseMarkingRequestPacket(long item_uid, int targetIndex = -1)
    : CaseMarkingRequest(item_uid, targetIndex);

public sealed class LimitOverCaseMarkingResponsePacket : ResultResponsePacket;

public sealed class LimitOverCaseUnMarkingRequestPacket(long item_uid) : CaseUnMarkingRequest(item_uid);

public sealed class LimitOverCaseUnMarkingResponsePacket : ResultResponsePacket;

public sealed class RefineCaseMarkingRequestPacket(long item_uid, int targetIndex = -1) : CaseMarkingRequest(item_uid, targetIndex);

public sealed class RefineCaseMarkingResponsePacket : ResultResponsePacket;

public sealed class RefineCaseUnMarkingRequestPacket(long item_uid) : CaseUnMarkingRequest(item_uid);

public sealed class RefineCaseUnMarkingResponsePacket : ResultResponsePacket;
