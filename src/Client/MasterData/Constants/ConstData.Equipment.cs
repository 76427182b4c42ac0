using GELM.IntegrateEquip;

// Places for what is worn, and for costumes.
public sealed partial class ConstData
{
    static readonly string[]
        EquipPlaces = [.. Enum.GetValues<EquipPart>().Select(META.ArmorAccessoryTriggerConstKey).Where(key => key.Length > 0).Distinct()],
        AvatarPlaces = [.. Enum.GetValues<EquipPart>().Select(META.AvatarAccessoryTriggerConstKey).Where(key => key.Length > 0).Distinct()];

    /// <summary>The quest that opens a further place, or a deed where a 1 stands behind it.</summary>
    public Func<string, int> equipPlaceTrigger => Each("*", EquipPlaces, 0);
    public Func<string, int> equipPlaceTriggerType => Each("*", EquipPlaces, 0, column: 1);

    /// <summary>The deed that is needed first for a place over a costume, and the item that opens it.</summary>
    public Func<string, int> avatarPlaceTrigger => Each("*", AvatarPlaces, 0);
    public Func<string, int> avatarPlaceItemNo => Each("*", AvatarPlaces, 0, column: 1);

    /// <summary>Usual places for accessories on the classic screen; so many are open from the start, and so many more can be opened with a thing.</summary>
    public int equipAccessoriesExpansion => GetValue("EquipAccessoriesExpansion", 2);
    public int equipAccessoriesBase => GetValue("EquipAccessoriesBase", 4);
    public int equipAccessoriesExtendMax => GetValue("EquipAccessoriesExtendMax", 0);
    public int equipAccessoryExtendItemNo => GetValue("EquipAccessoryExtendItemNo", 0);

    /// <summary>The same for accessories over a costume, the first places and those from the sixth on.</summary>
    public int avatarAccessoriesExpansion => GetValue("AvatarAccessoriesExpansion", 2);
    public int avatarAccessoriesBase => GetValue("AvatarAccessoriesBase", 4);
    public int avatarAccessoriesExtendMax => GetValue("AvatarAccessoriesExtendMax", 0);
    public int avatarAccessoryExtendItemNo => GetValue("AvatarAccessoryExtendItemNo", 0);
    public int avatarMoreAccessoriesBase => GetValue("AvatarMoreAccessoriesBase", 0);
    public int avatarMoreAccessoriesExtendMax => GetValue("AvatarMoreAccessoriesExtendMax", 0);

    /// <summary>Costumes that are put away at once, and that come out of the shop at once.</summary>
    public int avatarTransferMax => GetValue("MoveInventoryUpperLimmit", 30);
    public int shopToAvatarGarageLimit => GetValue("ShopToAvatarGarageLimit", 50);
    /// <summary>So many costumes become this item; the other one is exchanged for it.</summary>
    public int recycleNeedAvatarCount => GetValue("RecycleNeedAvatarCount", 10);
    public int recycleGainItemNo => GetValue("RecycleGainItemNo", 0);
    public int avatarRecycleUseItemNo => GetValue("AvatarRecycleUseItemNo", 0);
    /// <summary>The bonus that lets one wear costumes that are only lent.</summary>
    public int buffRentalAvatarId => GetValue("BuffRentalAvatarID", 0);
}
