/// <summary>
/// Base class of requests that remove one type of improvement from an item. For some of them, the player gets an item for an equipment case
/// in return.
/// </summary>
public abstract class GrowthRemoveRequest(long tgt_item_uid) : RequestPacket
{
    public long tgt_item_uid = tgt_item_uid;

    public sealed override void Body(Codec c) => c.I64(ref tgt_item_uid);
}

public sealed class ArosalRemoveRequestPacket(long tgt_item_uid) : GrowthRemoveRequest(tgt_item_uid);

public sealed class ArosalRemoveResponsePacket : ResultResponsePacket;

public sealed class LimitOverRemoveRequestPacket(long tgt_item_uid) : GrowthRemoveRequest(tgt_item_uid);

public sealed class LimitOverRemoveResponsePacket : ResultResponsePacket;

public sealed class RefineRemoveRequestPacket(long tgt_item_uid) : GrowthRemoveRequest(tgt_item_uid);

public sealed class RefineRemoveResponsePacket : ResultResponsePacket;

public sealed class ArosalRemoveGainCaseItemRequestPacket(long tgt_item_uid) : GrowthRemoveRequest(tgt_item_uid);

public sealed class ArosalRemoveGainCaseItemResponsePacket : ResultResponsePacket;

public sealed class LimitOverRemoveGainCaseItemRequestPacket(long tgt_item_uid) : GrowthRemoveRequest(tgt_item_uid);

public sealed class LimitOverRemoveGainCaseItemResponsePacket : ResultResponsePacket;

public sealed class RefineRemoveGainCaseItemRequestPacket(long tgt_item_uid) : GrowthRemoveRequest(tgt_item_uid);

public sealed class RefineRemoveGainCaseItemResponsePacket : ResultResponsePacket;
