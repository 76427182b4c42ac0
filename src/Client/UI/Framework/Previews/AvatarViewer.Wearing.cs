/*
 * Works out what a character looks like when items are tried on, without loading a model. The
 * public methods copy a starting appearance through LookFor, settle conflicts between suits that
 * cover several body parts, two-handed weapons and single pieces, and then store item numbers per
 * EquipSite. CreateEquipChangeAvatar handles one item, UpdatePreviewAvatarDisplay a whole set, and
 * LookWith chains the former over several items. The conflict checks read the item numbers already
 * in the appearance, so their order relative to SetEquipItemId matters.
 */
using static EquipSite;

namespace GELM.Preview;

// Appearance of a character that tries on items.
public partial class AvatarViewer
{
    /// <summary>
    /// The order must match the acce1 to acce8 list in CheckOverlapAccessoryModelGroupId, which
    /// uses the same index for both.
    /// </summary>
    static readonly EquipSite[] AccessorySites =
        [Accessory1, Accessory2, Accessory3, Accessory4, Accessory5, Accessory6, Accessory7, Accessory8];

    public bool isEnableItemKind(ItemElement? item) => item is { isEquipItem: true };

    /// <summary>
    /// The first match wins, so a suit also flagged as head or bottom gets that site before the
    /// composite case is reached. Accessories go to the first slot, whatever it holds.
    /// </summary>
    public EquipSite GetEquipSite(ItemElement item) => item switch
    {
        { isArmorCategory: false } => RightHand,
        { isHead: true } => Head,
        { isTop: true } => Tops,
        { isBottom: true } => Bottoms,
        { isAccessory: true } => Accessory1,
        { isShield: true } => LeftHand,
        { isCompositeArmor: true } => Tops,
        _ => RightHand,
    };

    /// <summary>Whether an item fits a character of this sex. Items without a table entry fit all characters.</summary>
    public bool isEnableGender(int equipItemId, int sexNo) =>
        FindItem(equipItemId) is not { } item || (int)item.gender is 0 || (int)item.gender == sexNo + 1;

    /// <summary>Appearance of the player's own character wearing the given items.</summary>
    public static AvatarDisplay LookWith(params ItemElement[] items)
    {
        var viewer = new AvatarViewer { BaseAvatar = PlayerController.inst.Exists() ? PlayerController.inst.ownAvatarDisplay : AvatarUtilBase.GetDefaultAvatar(1) };
        // Each result becomes the base for the next item, so the items add up. An item for the
        // other sex restarts from a default character and drops the items put on before it.
        foreach (var item in items)
            viewer.BaseAvatar = viewer.CreateEquipChangeAvatar(item.itemNo, viewer.GetEquipSite(item));
        return viewer.BaseAvatar!;
    }

    public AvatarDisplay CreateEquipChangeAvatar(int equipItemId, EquipSite eqSite)
    {
        var look = LookFor(isEnableGender(equipItemId, SexOfBase));
        if (equipItemId != 0)
        {
            // Both checks must run before the new item is stored, because the second one finds a
            // worn suit through the old number in tops_id_org.
            SetupCompositeArmor(equipItemId, look);
            RemoveCheckCompositeArmor(equipItemId, look);
        }
        if (eqSite == LeftHand)
            FreeLeftHand(look);
        look.SetEquipItemId(equipItemId, eqSite);
        CheckOverlapAccessoryModelGroupId(look);
        return look;
    }

    public AvatarDisplay UpdatePreviewAvatarDisplay(params ReadOnlySpan<(int itemNo, EquipSite site)> worn)
    {
        var isForSex = true;
        var head = 0;
        var tops = 0;
        var bottoms = 0;
        foreach (var (itemNo, site) in worn)
        {
            // A single item for the other sex is enough to switch the whole set to the default
            // character of that sex.
            isForSex &= isEnableGender(itemNo, SexOfBase);
            head = site == Head ? itemNo : head;
            tops = site == Tops ? itemNo : tops;
            bottoms = site == Bottoms ? itemNo : bottoms;
        }
        var look = LookFor(isForSex);
        foreach (var (itemNo, site) in worn)
        {
            // Zero means no change: the site keeps what the starting appearance wears there.
            if (itemNo == 0)
                continue;
            if (site == LeftHand)
                FreeLeftHand(look);
            look.SetEquipItemId(itemNo, site);
        }
        // A suit given as head item takes precedence; the top is only examined if the head item is
        // not a suit.
        if ((head == 0 || !SetupCompositeArmor(head, look)) && tops != 0)
            SetupCompositeArmor(tops, look);
        // Here the new items are already on. With a plain helmet and a suit for head, top and
        // bottom, the helmet's turn empties all three sites and puts the helmet back, so the
        // helmet wins over the suit.
        foreach (var itemNo in (int[])[head, tops, bottoms])
            RemoveCheckCompositeArmor(itemNo, look);
        CheckOverlapAccessoryModelGroupId(look);
        return look;
    }

    /// <summary>
    /// If an item covers several parts of the body, removes the items on the other parts. Returns whether the item covers several parts.
    /// </summary>
    public static bool SetupCompositeArmor(int itemNo, AvatarDisplay look)
    {
        if (FindItem(itemNo) is not { isCompositeArmor: true } item)
            return false;
        foreach (var site in CoveredBy(item))
        {
            // Tops stays filled, because RemoveCheckCompositeArmor still has to read the worn suit
            // from there.
            if (site != Tops)
                look.SetEquipItemId(0, site);
        }
        return true;
    }

    /// <summary>Removes an item that covers several parts of the body if the character puts on a new item for one of these parts.</summary>
    public static void RemoveCheckCompositeArmor(int itemNo, AvatarDisplay look)
    {
        if (FindItem(look.tops_id_org) is not { isCompositeArmor: true } worn || FindItem(itemNo) is not { } item || SiteOf(item) is not { } site)
            return;
        var covered = CoveredBy(worn);
        if (!covered.Contains(site))
            return;
        // A suit cannot be worn in part, so all its sites are emptied, including the new item's
        // own, which is why that item is set again afterwards.
        foreach (var free in covered)
            look.SetEquipItemId(0, free);
        look.SetEquipItemId(itemNo, site);
    }

    int SexOfBase => BaseAvatar?.sex_no ?? 0;

    // Appearance on which an item is previewed. For clothes of the other sex, this is a default character of that sex.
    AvatarDisplay LookFor(bool isForSex)
    {
        var look = new AvatarDisplay();
        // With sex 0 and an item of gender 2, isEnableGender compares 2 with 1 and fails, so the
        // default character 1 is used. Without a base character, a fitting item is put on a blank
        // appearance.
        if ((isForSex ? BaseAvatar : AvatarUtilBase.GetDefaultAvatar(SexOfBase == 0 ? 1 : 0)) is { } start)
            look.set(start);
        return look;
    }

    /// <summary>
    /// Swaps a two-handed weapon for the default one, so that the left hand can hold something.
    /// </summary>
    static void FreeLeftHand(AvatarDisplay look)
    {
        if (FindItem(look.rightweapon_id_org) is { } weapon && ItemData.IsTwoHanded(weapon))
            look.SetEquipItemId(GameConstants.DEFAULT_RIGHT_WEAPON_NO, RightHand);
    }

    /// <summary>
    /// Empties accessory slots whose item number has no table entry; it does not compare the
    /// accessories with each other.
    /// </summary>
    static void CheckOverlapAccessoryModelGroupId(AvatarDisplay look)
    {
        int[] worn =
        [
            look.acce1_id_org, look.acce2_id_org, look.acce3_id_org, look.acce4_id_org,
            look.acce5_id_org, look.acce6_id_org, look.acce7_id_org, look.acce8_id_org,
        ];
        for (var i = 0; i < worn.Length; i++)
        {
            if (FindItem(worn[i]) is null)
                look.SetEquipItemId(0, AccessorySites[i]);
        }
    }

    static EquipSite[] CoveredBy(ItemElement piece) => piece switch
    {
        { isCompositeHTU: true } => [Head, Tops, Bottoms],
        { isCompositeHT: true } => [Head, Tops],
        { isCompositeTU: true } => [Tops, Bottoms],
        { isCompositeALL: true } => [Head, Tops, Bottoms, .. AccessorySites],
        _ => [],
    };

    /// <summary>
    /// Null for weapons and shields, which therefore never take off a suit.
    /// </summary>
    static EquipSite? SiteOf(ItemElement item) =>
        item.isHead ? Head : item.isTop ? Tops : item.isBottom ? Bottoms : item.isAccessory ? Accessory1 : null;

    static ItemElement? FindItem(int itemNo) => GlobalResources.instance.itemData.Find(itemNo);
}
