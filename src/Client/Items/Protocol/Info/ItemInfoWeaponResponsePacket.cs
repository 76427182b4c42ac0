using static InventoryListResponsePacket;

public sealed class ItemInfoWeaponResponsePacket : ItemInfoEquipmentResponsePacket
{
    public int inAtkToPlayer, inAtkToMob, inMatkToPlayer, inMatkToMob;
    public byte weapon_type;
    public float min_guaranteed_rate;

    public override void Body(Codec c)
    {
        base.Body(c);
        UpgradeCount(c);
        c.I32(ref inAtkToPlayer);
        c.I32(ref inAtkToMob);
        c.I32(ref inMatkToPlayer);
        c.I32(ref inMatkToMob);
        Slots(c);
        c.U8(ref weapon_type);
        Improvements(c);
        if (c.More())
            c.F32(ref min_guaranteed_rate);
        if (c.More())
            c.LocalUnixMs(ref getDate);
        if (c.More())
            refineData.Body(c);
    }

    public override void CopyInfo(ref Bag bag)
    {
        base.CopyInfo(ref bag);
        bag.atkToPlayer = inAtkToPlayer;
        bag.atkToMob = inAtkToMob;
        bag.matkToPlayer = inMatkToPlayer;
        bag.matkToMob = inMatkToMob;
        bag.weapon_type = weapon_type;
        bag.min_guaranteed_rate = min_guaranteed_rate;
    }

    public override void SetInfo(Bag bag)
    {
        base.SetInfo(bag);
        inAtkToPlayer = bag.atkToPlayer;
        inAtkToMob = bag.atkToMob;
        inMatkToPlayer = bag.matkToPlayer;
        inMatkToMob = bag.matkToMob;
        weapon_type = bag.weapon_type;
        min_guaranteed_rate = bag.min_guaranteed_rate;
    }
}
