using System.Runtime.CompilerServices;
using static BagCommandMenu;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// Commands that every bag offers for its items.
public partial class ItemBagController
{
    const int RingsCanGoFromRank = 5;

    protected override void CreateCommand(Bag item)
    {
        if (Constants.enableBagBlacksmith)
            CreateCommandV2(item);
        else
            CreateCommandV1(item);
    }

    void CreateCommandV1(Bag item)
    {
        base.CreateCommand(item);
        V1.Show(this, item);
    }

    void CreateCommandV2(Bag item)
    {
        base.CreateCommand(item);
        V2.Show(this, item);
    }

    /// <summary>Whether the player's character wears the item.</summary>
    public bool IsEquip(Bag item) => item.itemElement switch
    {
        { isAvatar: true } => equipChecker.IsUsedAvatar(item.itemUniqueNo),
        { isWeapon: true } or { isArmor: true } => equipChecker.IsUsedEquip(item.itemUniqueNo),
        _ => false,
    };

    [ModuleInitializer]
    internal static void Register()
    {
        MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.ITEM_BAG, () => UIUtil.CreateUI("ui/ItemBag/ItemBagManager"));

        V1.Add(Kind.Lock, LockText, (window, item) => window.LockCommand(item.itemUniqueNo, !item.locked));
        V1.Add(Kind.Destroy, ItemDestroyUI3, (window, item) => window.DestroyCommand(item.itemUniqueNo), (window, item) => !item.locked && !window.IsEquip(item)
            && (item.itemElement is { sellPrice: > 0 } || ServesOnce(item) || IsOver(item) || CommonUtil.CheckItemOwnerFix(item) && IsSpareRing(item)));

        V2.Add(Kind.Lock, LockText, (window, item) => window.LockCommand(item.itemUniqueNo, !item.locked));
        V2.Add(Kind.Sell, ItemDetailUI113, (window, item) => window.SellCommand(item.itemUniqueNo), (_, item) => CanBeSold(item), IsFree);
        V2.Add(Kind.Destroy, ItemDestroyUI3, (window, item) => window.DestroyCommandV2(item.itemUniqueNo), (_, item) => !CanBeSold(item),
            (window, item) => IsFree(window, item) && CanBeDestroyed(item));
    }

    static string LockText(Bag item) => StringTable.GetStringTable(item.locked ? ItemDetailUI32 : ItemDetailUI26);

    static bool CanBeSold(Bag item) => item.itemElement is { isSale: not 0, sellPrice: >= 1 };

    static bool CanBeDestroyed(Bag item) => item.itemElement is { sellPrice: >= 1 } || ServesOnce(item) || IsOver(item) || IsSpareRing(item);

    // Armour, costumes, voices and gestures are needed only once, so further ones can be destroyed even if no shop buys them. Skill rings
    // follow another rule.
    static bool ServesOnce(Bag item) => item.itemElement is { isArmor: true } or { isAvatar: true } or { isVoice: true } or { isEmotion: true }
        && !GlobalResources.instance.skillRingDeleteData.Contain(item.itemNo);

    // Items for one season have no effect after its end, so they can be destroyed.
    static bool IsOver(Bag item) => item.itemElement?.affectEndTime <= SceneManager.serverTimeManager.EmulationTime;

    // Rings that lend skills can be destroyed once their owner's job has reached a certain rank.
    static bool IsSpareRing(Bag item) =>
        PlayerController.inst.jobElement?.jobRank >= RingsCanGoFromRank && GlobalResources.instance.skillRingDeleteData.Contain(item.itemNo);

    static bool IsFree(ItemBagController window, Bag item) =>
        !item.locked && !window.equipChecker.CheckConsumable(item.itemUniqueNo) && !CommonUtil.CheckItemOwner(item);
}
