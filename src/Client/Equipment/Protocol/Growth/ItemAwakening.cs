/// <summary>
/// Request to awaken an item (reset its upgrade level in exchange for permanent bonuses). Uses up an equivalent item, stones and crystals.
/// </summary>
public sealed class BuildArosalRequest(long tgt_item_uid, long cost_item_uid, AmountStackInfo[] oab_itemS, AmountStackInfo[] stone_itemS, AmountStackInfo[] spc_itemS)
    : RequestPacket
{
    public long tgt_item_uid = tgt_item_uid, cost_item_uid = cost_item_uid;
    public AmountStackInfo[]? oab_itemS = oab_itemS, stone_itemS = stone_itemS, spc_itemS = spc_itemS;

    public override void Body(Codec c)
    {
        c.I64(ref tgt_item_uid);
        c.I64(ref cost_item_uid);
        c.List8(ref oab_itemS, ItemGrowthRequest.Cost);
        c.List8(ref stone_itemS, ItemGrowthRequest.Cost);
        c.List8(ref spc_itemS, ItemGrowthRequest.Cost);
    }
}

public sealed class BuildArosalResponse : ResponsePacket
{
    public ServerApiResult result;
    public bool sucess;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.Bool(ref sucess);
    }
}

/// <summary>Request to strengthen an item against a race of monsters.</summary>
public sealed class ItemTypeEnhancesRequest(long targetItemUniqueID, int enhanceTypeID) : RequestPacket
{
    public long targetItemUniqueID = targetItemUniqueID;
    public int enhanceTypeID = enhanceTypeID;

    public override void Body(Codec c)
    {
        c.I64(ref targetItemUniqueID);
        c.I32(ref enhanceTypeID);
    }
}

public sealed class ItemTypeEnhancesResponse : ResultResponsePacket;

/// <summary>Request to transfer the bonuses of an echo (materia) to an item. The echo is used up.</summary>
public sealed class MateriaOptionInheritRequest(long targetItemUid, long materiaItemUid) : RequestPacket
{
    public long targetItemUid = targetItemUid, materiaItemUid = materiaItemUid;

    public override void Body(Codec c)
    {
        c.I64(ref targetItemUid);
        c.I64(ref materiaItemUid);
    }
}

public sealed class MateriaOptionInheritResponse : ResultResponsePacket;
