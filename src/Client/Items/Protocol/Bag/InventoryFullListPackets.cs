using static InventoryListResponsePacket;

/// <summary>Requests the whole contents of a storage in a single response.</summary>
public sealed class InventoryFullListRequestPacket(InventoryType type, bool not_clear) : RequestPacket
{
    public InventoryType type = type;
    public bool not_clear = not_clear;

    public override void Body(Codec c)
    {
        c.U8(ref type);
        c.Bool(ref not_clear);
    }
}

public sealed class InventoryFullListResponsePacket : ResponsePacket
{
    public int inBagFrameCount;
    public FullItemInfo[]? inBag = [];
    public InventoryType type;
    public int owner_no;
    public int weight_limit;

    public FullItemInfo? find_by_uid(long item_uid)
    {
        foreach (var item in inBag ?? [])
        {
            if (item.item_uid == item_uid && item_uid != 0)
                return item;
        }
        return null;
    }

    public override void Body(Codec c)
    {
        c.U16(ref inBagFrameCount);
        c.List16(ref inBag, (c, ref item) =>
        {
            c.I64(ref item.item_uid);
            c.I32(ref item.item_no);
            c.I16(ref item.item_amount);
            c.U8(ref item.build_lv);
            c.Bool(ref item.locked);
            c.Skip(1);
        });
        c.U8(ref type);
        c.I32(ref owner_no);
        c.I32(ref weight_limit);
        c.Sparse16(inBag, item => item.element_item_no != 0, (c, ref item) => c.I32(ref item.element_item_no));
        c.Sparse16(inBag, item => item.slot_capcity != 0, (c, ref item) =>
        {
            c.U8(ref item.slot_capcity);
            item.slot_amount = c.Count8(item.slot_amount);
            c.Items(ref item.extend_item_noS, item.slot_amount, (c, ref no) => c.I32(ref no));
        });
        c.Sparse16(inBag, item => item.released_character_no != 0, (c, ref item) => c.I32(ref item.released_character_no));
        c.Sparse16(inBag, item => item.arousal_count is not null, (c, ref item) =>
        {
            var count = item.arousal_count ?? 0;
            c.U8(ref count);
            item.arousal_count = count;
        });
        c.Sparse16(inBag, item => item.monster_type != 0 || item.type_release_character_no != 0, (c, ref item) =>
        {
            c.I32(ref item.monster_type);
            c.I32(ref item.type_release_character_no);
        });
        c.Sparse16(inBag, item => item.additional_status_array is { Length: > 0 }, (c, ref item) => AdditionalStatus_New.List(c, ref item.additional_status_array));
        // Upgrade levels above 255 do not fit into the byte in the item's data, so they are sent separately afterwards.
        c.Sparse16(inBag, item => item.build_lv > byte.MaxValue, (c, ref item) => c.I32(ref item.build_lv));
        c.Sparse16(inBag, item => item.tradeState != 0, (c, ref item) => c.I32(ref item.tradeState));
    }

    public override void Received()
    {
        foreach (ref var item in inBag.AsSpan())
        {
            if (!GlobalResources.instance.itemData.IsExist(item.element_item_no))
                item.element_item_no = 0;
        }
    }
}
