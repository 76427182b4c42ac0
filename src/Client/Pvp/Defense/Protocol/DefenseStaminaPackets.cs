/// <summary>Requests how many more defence battles the player may join. Some servers limit this.</summary>
public sealed class DefenseStatusGetRequest : EmptyRequestPacket;

public sealed class DefenseStatusGetResponse : ResponsePacket
{
    public int stamina, stamina_max;

    /// <summary>Number of times that the player has used an item to join more defence battles, and the allowed maximum.</summary>
    public int item_use_count, item_use_count_max;

    public override void Body(Codec c)
    {
        c.I32(ref stamina);
        c.I32(ref stamina_max);
        c.I32(ref item_use_count);
        c.I32(ref item_use_count_max);
    }
}

/// <summary>Uses an item that lets the player join more defence battles.</summary>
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
