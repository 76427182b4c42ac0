using System.Runtime.CompilerServices;
using static PacketType;

static class ChallengeItemPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<ChallengeItemListRequest, ChallengeItemListResponse>(PACKET_TYPE_CHALLENGEITEM_LIST_v2);
        PacketRegistry.Add<ChallengeItemPayRequest, ChallengeItemPayResponse>(PACKET_TYPE_CHALLENGEITEM_PAY);
        PacketRegistry.Add<ChallengeItemExpertRequest, ChallengeItemExpertResponse>(PACKET_TYPE_CHALLENGEITEM_EXPERT);
        PacketRegistry.Add<ChallengeItemGainRequest, ChallengeItemGainResponse>(PACKET_TYPE_CHALLENGEITEM_GAIN);
    }
}

/// <param name="floor_id">ID of the floor whose item boxes are requested; 0 for all floors.</param>
public sealed class ChallengeItemListRequest(int floor_id) : RequestPacket
{
    public int floor_id = floor_id;

    public override void Body(Codec c) => c.I32(ref floor_id);
}

/// <summary>Item boxes that remain on the floors of a dungeon.</summary>
public sealed class ChallengeItemListResponse : ResponsePacket
{
    public struct BoxInfo
    {
        public int floor_id, unknown_stack_count, state;
        public CatalogItemInfo[]? itemS;

        public readonly bool is_readied => state > 0;
        public readonly bool is_opened => state > 1;
    }

    public BoxInfo[]? infoS = [];

    public override void Body(Codec c) => c.List16(ref infoS, (c, ref box) =>
    {
        c.I32(ref box.floor_id);
        c.U16(ref box.unknown_stack_count);
        c.U8(ref box.state);
        c.List16(ref box.itemS, (c, ref item) =>
        {
            c.I32(ref item.item_no);
            c.I16(ref item.item_amount);
            c.I32(ref item.build_lv);
            c.Skip(1);
            c.U8(ref item.slot_capcity);
            c.U8(ref item.slot_amount);
        });
    });
}

public sealed class ChallengeItemPayRequest(int floor_id) : RequestPacket
{
    public int floor_id = floor_id;

    public override void Body(Codec c) => c.I32(ref floor_id);
}

public sealed class ChallengeItemPayResponse : ResultResponsePacket;

public sealed class ChallengeItemExpertRequest(long cost_item_uid) : RequestPacket
{
    public long cost_item_uid = cost_item_uid;

    public override void Body(Codec c) => c.I64(ref cost_item_uid);
}

public sealed class ChallengeItemExpertResponse : ResultResponsePacket;

public sealed class ChallengeItemGainRequest(int floor_id, bool to_garage, CatalogItemInfo request_item, int amount) : RequestPacket
{
    public int floor_id = floor_id, amount = amount;
    public bool to_garage = to_garage;
    public CatalogItemInfo request_item = request_item;

    public override void Body(Codec c)
    {
        c.I32(ref floor_id);
        c.Bool(ref to_garage);
        c.I16(ref amount);
        c.I32(ref request_item.item_no);
        c.Skip(1);
        c.U8(ref request_item.slot_amount);
    }
}

public sealed class ChallengeItemGainResponse : ResultResponsePacket;
