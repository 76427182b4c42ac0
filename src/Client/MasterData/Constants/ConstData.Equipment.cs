using GELM.IntegrateEquip;

// Constants for the slots of gear and costumes.
public sealed partial class ConstData
{
    static readonly string[]
        EquipPlaces = [.. Enum.GetValues<EquipPart>().Select(META.ArmorAccessoryTriggerConstKey).Where(key => key.Length > 0).Distinct()],
        AvatarPlaces = [.. Enum.GetValues<EquipPart>().Select(META.AvatarAccessoryTriggerConstKey).Where(key => key.Length > 0).Distinct()];

    /// <summary>Quest that opens an additional slot for gear; if the second column is 1, it is a deed instead.</summary>
    public Func<string, int> equipPlaceTrigger => Each("*", EquipPlaces, 0);
    public Func<string, int> equipPlaceTriggerType => Each("*", EquipPlaces, 0, column: 1);

    /// <summary>Deed that is needed first for an additional costume slot, and the item that opens the slot.</summary>
    public Func<string, int> avatarPlaceTrigger => Each("*", AvatarPlaces, 0);
    public Func<string, int> avatarPlaceItemNo => Each("*", AvatarPlaces, 0, column: 1);

    /// <summary>
    /// Slots for accessories: the usual number on the classic screen, those that are open from the start, and those that can be opened with
    /// an item.
    /// </summary>
    public int equipAccessoriesExpansion => GetValue("EquipAccessoriesExpansion", 2);
    public int equipAccessoriesBase => GetValue("EquipAccessoriesBase", 4);
    public int equipAccessoriesExtendMax => GetValue("EquipAccessoriesExtendMax", 0);
    public int equipAccessoryExtendItemNo => GetValue("EquipAccessoryExtendItemNo", 0);

    /// <summary>
    /// Slots for accessories of a costume: the usual number, those that are open from the start, and those that can be opened with an item;
    /// then the last two numbers for the slots from the sixth on.
    /// </summary>
    public int avatarAccessoriesExpansion => GetValue("AvatarAccessoriesExpansion", 2);
    public int avatarAccessoriesBase => GetValue("AvatarAccessoriesBase", 4);
    public int avatarAccessoriesExtendMax => GetValue("AvatarAccessoriesExtendMax", 0);
    public int avatarAccessoryExtendItemNo => GetValue("AvatarAccessoryExtendItemNo", 0);
    public int avatarMoreAccessoriesBase => GetValue("AvatarMoreAccessoriesBase", 0);
    public int avatarMoreAccessoriesExtendMax => GetValue("AvatarMoreAccessoriesExtendMax", 0);

    /// <summary>
    /// Number of costumes that can be put into the wardrobe at once, and that can be taken out of the shop's box at once.
    /// </summary>
    public int avatarTransferMax => GetValue("MoveInventoryUpperLimmit", 30);
    public int shopToAvatarGarageLimit => GetValue("ShopToAvatarGarageLimit", 50);
    /// <summary>
    /// Number of costumes that are exchanged for a token, the item number of the token, and an older item that can also be exchanged for
    /// it.
    /// </summary>
    public int recycleNeedAvatarCount => GetValue("RecycleNeedAvatarCount", 10);
    public int recycleGainItemNo => GetValue("RecycleGainItemNo", 0);
    public int avatarRecycleUseItemNo => GetValue("AvatarRecycleUseItemNo", 0);
    /// <summary>Bonus that lets players wear borrowed costumes.</summary>
    public int buffRentalAvatarId => GetValue("BuffRentalAvatarID", 0);
}
