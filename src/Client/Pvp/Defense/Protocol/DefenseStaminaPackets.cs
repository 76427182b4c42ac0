/// <summary>Asks how many more defences the player may take part in, on servers that limit them.</summary>
public sealed class DefenseStatusGetRequest : EmptyRequestPacket;

public sealed class DefenseStatusGetResponse : ResponsePacket
{
    public int stamina, stamina_max;

    /// <summary>Number of times that an item was used for further defences, and its limit.</summary>
    public int item_use_count, item_use_count_max;

    public override void Body(Codec c)
    {
        c.I32(ref stamina);
        c.I32(ref stamina_max);
        c.I32(ref item_use_count);
        c.I32(ref item_use_count_max);
    }
}

/// <summary>Uses an item that allows the player further defences.</summary>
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
