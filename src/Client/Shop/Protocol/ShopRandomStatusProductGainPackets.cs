/// <summary>Collects a bought product whose items have random additional attributes.</summary>
public sealed class ShopRandomStatusProductGainRequest(int game_product_id, int target_character_no) : RequestPacket
{
    public int game_product_id = game_product_id;
    public int target_character_no = target_character_no;

    public override void Body(Codec c)
    {
        c.I32(ref game_product_id);
        c.I32(ref target_character_no);
    }
}

public sealed class ShopRandomStatusProductGainResponse : ResponsePacket
{
    public ServerApiResult result;

    /// <summary>Additional attributes of the items; null if the response does not contain them.</summary>
    public InventoryListResponsePacket.AdditionalStatus_New[]? additional_status;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        if (c.More(additional_status is not null))
            InventoryListResponsePacket.AdditionalStatus_New.List(c, ref additional_status);
    }
}
