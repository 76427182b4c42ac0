using static InventoryListResponsePacket;

public sealed class ItemInfoClothingResponsePacket : ItemInfoEquipmentResponsePacket
{
    public int inDefToPlayer, inMdefToPlayer, inDefToMob, inMdefToMob;

    /// <summary>
    /// Number of awakenings, and random bonuses. The server does not send them with an item's details, so they are only known for items
    /// from the bag's list.
    /// </summary>
    public byte? arousal_count;
    public AdditionalStatus_New[]? additional_status_array;

    bool tellsDefToMob;

    public override void Body(Codec c)
    {
        base.Body(c);
        UpgradeCount(c);
        c.I32(ref inDefToPlayer);
        c.I32(ref inMdefToPlayer);
        Slots(c);
        Improvements(c);
        if (c.More())
            c.LocalUnixMs(ref getDate);
        if (c.More())
            refineData.Body(c);
        tellsDefToMob = c.More();
        if (!tellsDefToMob)
            return;
        c.I32(ref inDefToMob);
        c.I32(ref inMdefToMob);
    }

    // Values that the server did not send must not overwrite those that are known from the bag.
    public override void CopyInfo(ref Bag bag)
    {
        base.CopyInfo(ref bag);
        bag.defToPlayer = inDefToPlayer;
        bag.mdefToPlayer = inMdefToPlayer;
        bag.arousal_count = arousal_count ?? bag.arousal_count;
        if (tellsDefToMob)
        {
            bag.defToMob = inDefToMob;
            bag.mdefToMob = inMdefToMob;
        }
    }

    public override void SetInfo(Bag bag)
    {
        base.SetInfo(bag);
        inDefToPlayer = bag.defToPlayer;
        inMdefToPlayer = bag.mdefToPlayer;
        inDefToMob = bag.defToMob;
        inMdefToMob = bag.mdefToMob;
        arousal_count = bag.arousal_count;
        additional_status_array = bag.additional_status_array;
        tellsDefToMob = true;
    }
}
