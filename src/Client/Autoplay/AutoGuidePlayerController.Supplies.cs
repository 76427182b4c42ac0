using System.Collections;
using Morvik.AutoGuide.ActionNode;

namespace Morvik.AutoGuide;

// During auto-play the player does not watch the bag. Therefore auto-play opens boxes that contain tea, and warns the player when the bag
// is nearly full or there is no tea left. Tea restores HP.
public partial class AutoGuidePlayerController
{
    const double LooksEvery = 20;
    const int LittleRoom = 10, HeavyPercent = 90, FewCups = 3, TiredPercent = 20;

    readonly Supply tea = new(), lemonade = new();
    double nextLook;
    FieldElement? lookedIn;
    bool hasToldOfBag, missesTea;

    /// <summary>Whether auto-play should buy tea at the next opportunity. Tea restores HP.</summary>
    public bool WantsTea => tea.IsWanted(Level);

    /// <summary>Whether auto-play should buy lemonade at the next opportunity. Lemonade restores SP.</summary>
    public bool WantsLemonade => lemonade.IsWanted(Level);

    /// <summary>Number of lemonades in the bag when it was last checked.</summary>
    public int Glasses { get; private set; }

    /// <summary>Whether there is no tea left. Auto-play then travels back to a shop if necessary.</summary>
    public bool HasNoTea { get; private set; }

    /// <summary>Checks the bag immediately, because the character needed tea and found none.</summary>
    public void MissTea()
    {
        if (!missesTea)
            nextLook = 0;
        missesTea = true;
    }

    /// <summary>
    /// Whether auto-play may drink this item. It must be on the shortcut bar, unless the player allows all drinks in the bag.
    /// </summary>
    public static bool Drinks(int itemNo) =>
        SceneManager.inst.autoPlayConfig.isUsePotionInBag || ShortCutManager.m_inst?.normalShortcut.GetRegistedItemInstance(itemNo) is not null;

    /// <summary>
    /// Stores whether tea could be bought. After a failure, auto-play tries again at the next level, when the bag has space again, or when
    /// the player restarts auto-play.
    /// </summary>
    public void NoteTea(bool isBought) => tea.Note(isBought, Level);

    public void NoteLemonade(bool isBought) => lemonade.Note(isBought, Level);

    void ForgetRefusals() => tea.RefusedOnLevel = lemonade.RefusedOnLevel = 0;

    void WatchBag()
    {
        if (!IsRunning || !AutoGuideUtils.isFieldValid)
            return;
        var here = SceneManager.inst.currentField;
        var isNew = lookedIn != here;
        if (!isNew && Clock.Now < nextLook)
            return;
        // A check that was caused by missing tea must not cause another one immediately, because the tea may only be on cooldown.
        missesTea = nextLook == 0;
        nextLook = Clock.Now + LooksEvery;
        lookedIn = here;
        StartTask(isNew ? LookAround() : LookIntoBag());
    }

    // If the new map has a shop, buy tea there immediately. This saves a trip back later.
    IEnumerator LookAround()
    {
        yield return LookIntoBag();
        if (savedFirstNode is not null && CheckIsRunning(AutoType.GuideAndQuest) && GameSystem.inst.dungeonController is null
            && BuyTeaActionNode.FindSeller() is { } seller && seller.fieldNo == SceneManager.inst.currentField?.field_no)
            ReStart();
    }

    IEnumerator LookIntoBag()
    {
        InventoryListResponsePacket? bag = null;
        yield return CommonApi.GetInventoryItemListStart(reply => bag = reply);
        // While the map changes, the shortcut bar is empty, so it would seem that there is nothing to drink.
        if (bag is null || !AutoGuideUtils.isFieldValid)
            yield break;
        var weight = bag.inBag.Sum(item => (long)(item.itemElement?.weight ?? 0) * item.itemCount);
        var isFilling = bag.inBagFrameCount - bag.inBag.Length <= LittleRoom || weight * 100 >= (long)Owner.playerStatus.maxWeight * HeavyPercent;
        if (isFilling && !hasToldOfBag)
            InformTextWindow.ShowText(StringTable.BagFills);
        // The bag has space again, so buying tea may work now.
        if (hasToldOfBag && !isFilling)
            ForgetRefusals();
        hasToldOfBag = isFilling;
        Glasses = Count(IsLemonade);
        lemonade.IsLacking = Glasses <= FewCups;
        var isTired = Glasses == 0 && GlobalParameter.Get(ParameterType.PlayerSPRate, 100) < TiredPercent;
        if (isTired && !lemonade.HasTold && !IsFetched(WantsLemonade))
        {
            lemonade.HasTold = true;
            InformTextWindow.ShowText(WhyNone(IsLemonade, StringTable.LemonadeIsOnlyInBag, StringTable.LemonadeIsGone));
        }
        var cups = Count(IsTea);
        tea.IsLacking = cups <= FewCups;
        HasNoTea = cups == 0;
        if (tea.IsLacking)
            yield return Unpack(bag.inBag, () => tea.IsLacking = HasNoTea = false);
        var isGone = HasNoTea && !IsFetched(WantsTea);
        if (isGone && !tea.HasTold)
            InformTextWindow.ShowText(WhyNone(IsTea, StringTable.TeaIsOnlyInBag, StringTable.TeaIsGone));
        tea.HasTold = isGone;

        // Auto-play does not leave a dungeon or other room to buy drinks.
        bool IsFetched(bool isWanted) => isWanted && CheckIsRunning(AutoType.GuideAndQuest) && GameSystem.inst.dungeonController is null
            && BuyTeaActionNode.FindSeller() is not null;

        int Count(Predicate<int> isMeant) => bag.inBag.Where(item => !item.locked && isMeant(item.itemNo) && Drinks(item.itemNo)).Sum(item => item.itemCount);

        string WhyNone(Predicate<int> isMeant, string isOnlyInBag, string isGone)
        {
            var left = Array.FindAll(bag.inBag, item => isMeant(item.itemNo));
            if (left.Length == 0)
                return isGone;
            return Array.Exists(left, item => !item.locked) ? isOnlyInBag
                : string.Join('\n', left.GroupBy(item => item.itemElement?.fullName).Select(piles =>
                    string.Format(StringTable.QuestItemsAreLocked, piles.Key, piles.Sum(item => item.itemCount))));
        }
    }

    static IEnumerator Unpack(InventoryListResponsePacket.Bag[] bag, Action onFound)
    {
        foreach (var box in bag.Where(item => item is { locked: false, itemElement.itemsubKind: ItemElement.NewItemSubKind.SETS_BOX }))
        {
            var holdsTea = false;
            yield return CommonApi.ItemBoxContentListGetStart(reply => holdsTea = Array.Exists(reply.dataS ?? [], item => IsTea(item.itemNo) && Drinks(item.itemNo)), box.itemNo);
            if (!holdsTea)
                continue;
            var opened = 0;
            yield return NetManager.inst.ExchangePacket<OpenSomeSetBoxsResponsePacket>(reply => opened = reply.openSuccessCount,
                new OpenSomeSetBoxsPacket(box.itemUniqueNo, 1));
            if (opened == 0)
                continue;
            onFound();
            InformTextWindow.ShowText(string.Format(StringTable.TeaIsUnpacked, box.itemElement!.fullName));
            yield return ShortCutManager.m_inst?.AllItemShortCutUpdate();
            yield break;
        }
    }

    static bool IsTea(int itemNo) => GlobalResources.instance.constData is var kinds
        && (kinds.autoHpPotionItemNos.Contains(itemNo) || kinds.autoHpSpPotionItemNos.Contains(itemNo));

    static bool IsLemonade(int itemNo) => GlobalResources.instance.constData is var kinds
        && (kinds.autoSpPotionItemNos.Contains(itemNo) || kinds.autoHpSpPotionItemNos.Contains(itemNo));

    /// <summary>Supply of one type of drink.</summary>
    sealed class Supply
    {
        /// <summary>Whether the drink is running out, and whether the player was told that none is left.</summary>
        public bool IsLacking, HasTold;

        /// <summary>Character level at which buying the drink failed; 0 if it has not failed.</summary>
        public int RefusedOnLevel;

        public bool IsWanted(int level) => IsLacking && RefusedOnLevel != level;

        public void Note(bool isBought, int level)
        {
            IsLacking = false;
            RefusedOnLevel = isBought ? 0 : level;
        }
    }
}
