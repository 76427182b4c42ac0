using static PacketType;

/// <summary>Takes one way in which an item has grown off it again. Some of them give a thing for a case in return.</summary>
public abstract class GrowthRemoveRequest(PacketType id, long tgt_item_uid) : RequestPacket
{
    public long tgt_item_uid = tgt_item_uid;

    public sealed override int packetId => (int)id;

    public sealed override void Body(Codec c) => c.I64(ref tgt_item_uid);
}

public sealed class ArosalRemoveRequestPacket(long tgt_item_uid) : GrowthRemoveRequest(PACKET_TYPE_AROUSAL_REMOVE, tgt_item_uid)
{
    public ArosalRemoveRequestPacket() : this(0)
    {
    }
}

public sealed class ArosalRemoveResponsePacket : ResultResponsePacket;

public sealed class LimitOverRemoveRequestPacket(long tgt_item_uid) : GrowthRemoveRequest(PACKET_TYPE_LIMIT_OVER_REMOVE, tgt_item_uid)
{
    public LimitOverRemoveRequestPacket() : this(0)
    {
    }
}

public sealed class LimitOverRemoveResponsePacket : ResultResponsePacket;

public sealed class RefineRemoveRequestPacket(long tgt_item_uid) : GrowthRemoveRequest(PACKET_TYPE_REFINE_REMOVE, tgt_item_uid)
{
    public RefineRemoveRequestPacket() : this(0)
    {
    }
}

public sealed class RefineRemoveResponsePacket : ResultResponsePacket;

public sealed class ArosalRemoveGainCaseItemRequestPacket(long tgt_item_uid) : GrowthRemoveRequest(PACKET_TYPE_AROUSAL_REMOVE_GAIN_CASE_ITEM, tgt_item_uid)
{
    public ArosalRemoveGainCaseItemRequestPacket() : this(0)
    {
    }
}

public sealed class ArosalRemoveGainCaseItemResponsePacket : ResultResponsePacket;

public sealed class LimitOverRemoveGainCaseItemRequestPacket(long tgt_item_uid) : GrowthRemoveRequest(PACKET_TYPE_LIMIT_OVER_REMOVE_GAIN_CASE_ITEM, tgt_item_uid)
{
    public LimitOverRemoveGainCaseItemRequestPacket() : this(0)
    {
    }
}

public sealed class LimitOverRemoveGainCaseItemResponsePacket : ResultResponsePacket;

public sealed class RefineRemoveGainCaseItemRequestPacket(long tgt_item_uid) : GrowthRemoveRequest(PACKET_TYPE_REFINE_REMOVE_GAIN_CASE_ITEM, tgt_item_uid)
{
    public RefineRemoveGainCaseItemRequestPacket() : this(0)
    {
    }
}

public sealed class RefineRemoveGainCaseItemResponsePacket : ResultResponsePacket;
