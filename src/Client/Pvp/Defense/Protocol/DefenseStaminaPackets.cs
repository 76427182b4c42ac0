/// <summary>Asks how often the player may still defend, on servers that count that.</summary>
public sealed class DefenseStatusGetRequest : EmptyRequestPacket;

public sealed class DefenseStatusGetResponse : ResponsePacket
{
    public int stamina, stamina_max;

    /// <summary>How often something was used for more, and may be.</summary>
    public int item_use_count, item_use_count_max;

    public override void Body(Codec c)
    {
        c.I32(ref stamina);
        c.I32(ref stamina_max);
        c.I32(ref item_use_count);
        c.I32(ref item_use_count_max);
    }
}

/// <summary>Uses something that lets the player defend more often.</summary>
public sealed class DefenseStaminaRecoverItemUseRequestPacket(int item_no) : RequestPacket
{
    public int item_no = item_no;

    public override void Body(Codec c) => c.I32(ref item_no);
}

public sealed class DefenseStaminaRecoverItemUseResponse : ResponsePacket
{
    public InventoryUseResponsePacket.Result result;

    public override void Body(Codec c) => c.U8(ref result);
}
