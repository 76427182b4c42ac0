using GELM.IntegrateEquip;

// Constants for the slots of gear and costumes.
public sealed partial class ConstData
{
    static readonly string[]
        EquipPlaces = [.. Enum.GetValues<EquipPart>().Select(META.ArmorAccessoryTriggerConstKey).Where(key => key.Length > 0).Distinct()],
        AvatarPlaces = [.. Enum.GetValues<EquipPart>().Select(META.AvatarAccessoryTriggerConstKey).Where(key => key.Length > 0).Distinct()];

    /// <summary>
    /// Requirement for an additional gear slot: the ID of a quest or an achievement, and its type (1 for an achievement).
    /// </summary>
    public Func<string, int> equipPlaceTrigger => Each("*", EquipPlaces, 0);
    public Func<string, int> equipPlaceTriggerType => Each("*", EquipPlaces, 0, column: 1);

    /// <summary>IDs of the achievement that an additional costume slot requires, and of the item that then unlocks the slot.</summary>
    public Func<string, int> avatarPlaceTrigger => Each("*", AvatarPlaces, 0);
    public Func<string, int> avatarPlaceItemNo => Each("*", AvatarPlaces, 0, column: 1);

    /// <summary>
    /// Numbers of accessory slots: those in the classic equipment window, those that are unlocked from the start, and those that players
    /// can unlock with an item.
    /// </summary>
    public int equipAccessoriesExpansion => GetValue("EquipAccessoriesExpansion", 2);
    public int equipAccessoriesBase => GetValue("EquipAccessoriesBase", 4);
    public int equipAccessoriesExtendMax => GetValue("EquipAccessoriesExtendMax", 0);
    public int equipAccessoryExtendItemNo => GetValue("EquipAccessoryExtendItemNo", 0);

    /// <summary>
    /// Numbers of a costume's accessory slots: the usual number, those that are unlocked from the start, and those that players can unlock
    /// with an item. The last two values are for the slots from the sixth on.
    /// </summary>
    public int avatarAccessoriesExpansion => GetValue("AvatarAccessoriesExpansion", 2);
    public int avatarAccessoriesBase => GetValue("AvatarAccessoriesBase", 4);
    public int avatarAccessoriesExtendMax => GetValue("AvatarAccessoriesExtendMax", 0);
    public int avatarAccessoryExtendItemNo => GetValue("AvatarAccessoryExtendItemNo", 0);
    public int avatarMoreAccessoriesBase => GetValue("AvatarMoreAccessoriesBase", 0);
    public int avatarMoreAccessoriesExtendMax => GetValue("AvatarMoreAccessoriesExtendMax", 0);

    /// <summary>
    /// Greatest number of costumes that players can move into the wardrobe at once, and that they can take out of the shop's delivery box
    /// at once.
    /// </summary>
    public int avatarTransferMax => GetValue("MoveInventoryUpperLimmit", 30);
    public int shopToAvatarGarageLimit => GetValue("ShopToAvatarGarageLimit", 50);
    /// <summary>
    /// Number of costumes that a player exchanges for one token, the item ID of the token, and the ID of an older item that can also be
    /// exchanged for the token.
    /// </summary>
    public int recycleNeedAvatarCount => GetValue("RecycleNeedAvatarCount", 10);
    public int recycleGainItemNo => GetValue("RecycleGainItemNo", 0);
    public int avatarRecycleUseItemNo => GetValue("AvatarRecycleUseItemNo", 0);
    /// <summary>ID of the temporary effect that lets players wear borrowed costumes.</summary>
    public int buffRentalAvatarId => GetValue("BuffRentalAvatarID", 0);
}
