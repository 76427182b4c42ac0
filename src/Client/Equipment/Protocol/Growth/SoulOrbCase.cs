/// <summary>
/// Gives marking and unmarking their own request and response types, once for the soul orb case and
/// once for the extra one. Requests only hand item_uid, and when marking a targetIndex that
/// defaults to -1, to their base classes; responses add nothing to ResultResponsePacket.
/// </summary>
public sealed class SoulOrbCaseMarkingRequestPacket(long item_uid, int targetIndex = -1)
    : CaseMarkingRequest(item_uid, targetIndex);

public sealed class SoulOrbCaseMarkingResponsePacket : ResultResponsePacket;

public sealed class SoulOrbCaseUnMarkingRequestPacket(long item_uid) : CaseUnMarkingRequest(item_uid);

public sealed class SoulOrbCaseUnMarkingResponsePacket : ResultResponsePacket;

public sealed class ExtraSoulOrbCaseMarkingRequestPacket(long item_uid, int targetIndex = -1)
    : CaseMarkingRequest(item_uid, targetIndex);

public sealed class ExtraSoulOrbCaseMarkingResponsePacket : ResultResponsePacket;

public sealed class ExtraSoulOrbCaseUnMarkingRequestPacket(long item_uid) : CaseUnMarkingRequest(item_uid);

public sealed class ExtraSoulOrbCaseUnMarkingResponsePacket : ResultResponsePacket;
