using System.Collections;
using Morvik.AutoGuide.ActionNode;

namespace Morvik.AutoGuide;

// While the character plays by itself the player does not look into the bag. It unpacks more tea, and says in time that the bag fills or lacks any.
public partial class AutoGuidePlayerController
{
    const double LooksEvery = 20;
    const int LittleRoom = 10, HeavyPercent = 90, FewCups = 3, TiredPercent = 20;

    readonly Supply tea = new(), lemonade = new();
    double nextLook;
    FieldElement? lookedIn;
    bool hasToldOfBag, missesTea;

    /// <summary>Whether the guide fetches tea as soon as it can.</summary>
    public bool WantsTea => tea.IsWanted(Level);

    /// <summary>The same for what helps whoever is tired.</summary>
    public bool WantsLemonade => lemonade.IsWanted(Level);

    /// <summary>How much of that there was when it last looked.</summary>
    public int Glasses { get; private set; }

    /// <summary>Whether the last cup is gone. Then it is worth the way home.</summary>
    public bool HasNoTea { get; private set; }

    /// <summary>Looks into the bag at once, because there was nothing to drink when it was needed.</summary>
    public void MissTea()
    {
        if (!missesTea)
            nextLook = 0;
        missesTea = true;
    }

    /// <summary>Whether it may drink a kind: what lies on the bar, and all others if the player allows it.</summary>
    public static bool Drinks(int itemNo) =>
        SceneManager.inst.autoPlayConfig.isUsePotionInBag || ShortCutManager.m_inst?.normalShortcut.GetRegistedItemInstance(itemNo) is not null;

    /// <summary>Notes what came of buying some. After a refusal it asks again on the next level, with room in the bag, or when sent on by hand.</summary>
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
        // Tea that only has to cool down is missed again at once, and need not be looked for each time.
        missesTea = nextLook == 0;
        nextLook = Clock.Now + LooksEvery;
        lookedIn = here;
        StartTask(isNew ? LookAround() : LookIntoBag());
    }

    // Whoever comes past a shop need not be led back to it.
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
        // On the way into the next field the bar is empty, as if there were nothing to drink.
        if (bag is null || !AutoGuideUtils.isFieldValid)
            yield break;
        var weight = bag.inBag.Sum(item => (long)(item.itemElement?.weight ?? 0) * item.itemCount);
        var isFilling = bag.inBagFrameCount - bag.inBag.Length <= LittleRoom || weight * 100 >= (long)Owner.playerStatus.maxWeight * HeavyPercent;
        if (isFilling && !hasToldOfBag)
            InformTextWindow.ShowText(StringTable.BagFills);
        // Whoever has made room may have done so for the tea.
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

        // Nobody leaves a room for that.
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
        foreach (var box in bag.Where(item => item.itemElement is { itemsubKind: ItemElement.NewItemSubKind.SETS_BOX }))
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

    /// <summary>One kind of drink.</summary>
    sealed class Supply
    {
        /// <summary>Whether little is left, and whether the player has read that there is none.</summary>
        public bool IsLacking, HasTold;

        /// <summary>The level on which none could be bought; 0 for none.</summary>
        public int RefusedOnLevel;

        public bool IsWanted(int level) => IsLacking && RefusedOnLevel != level;

        public void Note(bool isBought, int level)
        {
            IsLacking = false;
            RefusedOnLevel = isBought ? 0 : level;
        }
    }
}
