namespace LocalServer;

/// <summary>What characters wear.</summary>
static class Wardrobe
{
    const int FirstRemedies = 5;

    /// <summary>Gives a new character its first things, and puts on what can be worn.</summary>
    public static void DressNewcomer(Character character, Server server)
    {
        foreach (var no in server.Tables.charaCreateEquips.elements)
        {
            var item = server.Items.Add(new() { Owner = character.No, Place = (int)InventoryType.BAG, No = no });
            if (server.Tables.itemData.Find(no) is { } kind && SlotOf(kind) is { } slot)
                character.Equipment.TryAdd(slot, item.Uid);
        }
        // Nobody should go hungry into the first fight.
        if (server.Tables.itemData.Find(server.Tables.constData.autoHpPotionItemNos[0]) is { } remedy)
            Bag.Add(server, character, InventoryType.BAG, remedy, FirstRemedies);
    }

    /// <summary>Where an item is worn; none for what is not worn at all.</summary>
    public static Slot? SlotOf(ItemElement kind) =>
        kind.isShield ? Slot.LeftHand
        : kind.isWeapon ? Slot.RightHand
        : !kind.isArmor ? null
        : kind.isHead ? Slot.Head
        : kind.isTop ? Slot.Top
        : kind.isBottom ? Slot.Under
        : kind.isAccessory ? Slot.AccessoryA
        : kind.isJewel ? Slot.Key
        : null;
}
