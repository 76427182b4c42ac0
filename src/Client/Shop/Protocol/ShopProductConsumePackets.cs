/// <summary>Delivers a bought product to a character, who may be offline.</summary>
public sealed class ShopProductConsumeRequest(int product_no, int target_character_no, bool at_offline, int game_product_id) : RequestPacket
{
    public int product_no = product_no;
    public int target_character_no = target_character_no;
    public bool at_offline = at_offline;
    public int game_product_id = game_product_id;

    /// <summary>
    /// The values have no names in the packet, so their order and widths are the format. The names
    /// here mean the fields, not the constructor parameters, so later changes to a field count.
    /// </summary>
    public override void Body(Codec c)
    {
        c.I32(ref product_no);
        c.I32(ref target_character_no);
        c.Bool(ref at_offline);
        c.I32(ref game_product_id);
    }
}

public sealed class ShopProductConsumeResponse : ResultResponsePacket;
