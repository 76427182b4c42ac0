using System.Collections;
using System.Globalization;
using Morvik.AutoGuide;
using static ItemElement.NewItemSubKind;
using static StringTable.TableData;

// Tells the player once that the bag is full, and occasionally offers an item that enlarges the bag.
public partial class SceneManager
{
    const string GuideTimeKey = "GuideInventoryACShopTime";

    static bool finishingInventoryNotifyFull;

    /// <summary>Whether an item that enlarges the bag is currently being offered.</summary>
    public static bool IsOpenGuideInventoryACShop { get; private set; }

    static MorvikSetting.Data? Settings => MorvikSetting.Instance.GetDataOnPlatform();

    /// <summary>Tells the player that the bag is full. Further calls do nothing until the notice is reset.</summary>
    public static void ShowInventoryNotifyFullMessage()
    {
        if (!finishingInventoryNotifyFull)
        {
            InformTextWindow.ShowText($"<color=yellow>{StringTable.SystemUI13}\n{StringTable.SystemUI14}</color>");
            finishingInventoryNotifyFull = true;
            GameSystem.inst.isBagFull = true;
        }
        if (IsOpenGuideInventoryACShop || Settings is not { ACShopGuideDaysInventory: >= 1 and var days } settings)
            return;
        var today = Clock.LocalTime.Date;
        if (DateTime.TryParse(Preferences.GetText(GuideTimeKey), CultureInfo.InvariantCulture, out var last) && (today - last).Days < days)
            return;
        Preferences.Set(GuideTimeKey, today.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));
        if (!settings.IgnoreACShop)
            inst.StartTask(ACShopOpenInventoryFullOnTask());
    }

    public static void ResetInventoryNotifyFullMessage() => finishingInventoryNotifyFull = false;

    public static IEnumerator ACShopOpenInventoryFullOnTask()
    {
        if (IsOpenGuideInventoryACShop)
            yield break;
        IsOpenGuideInventoryACShop = true;
        // Whether this coroutine has blocked the player's input, and whether it has hidden the main screen. At the end it restores only
        // these, because other windows may have blocked or hidden them as well.
        bool isHolding = false, isHiding = false;
        SceneObject? opened = null;
        try
        {
            (ItemElement item, InventoryListResponsePacket.Bag held, StringTable.TableData reason)? offer;
            do
            {
                // Waits until the player is not fighting. Most bags become full during a fight, where a dialog would leave the player
                // defenceless. A fight can also begin, or a window open, while the bag is being loaded.
                yield return new Until(MayAsk);
                offer = null;
                yield return FindOffer(found => offer = found);
            }
            while (offer is not null && !MayAsk());
            if (offer is not var (item, held, reason))
                yield break;
            var isWanted = false;
            var isHeld = held.itemUniqueNo > 0;
            yield return YesNoDialog.Create(yes => isWanted = yes, StringTable.GetStringTable(ACShopGuideUI3),
                $"{StringTable.GetStringTable(ACShopGuideUI4)}\n{StringTable.GetStringTable(reason, item.jpName)}",
                isHeld ? StringTable.GetStringTable(ItemDetailUI2) : $"<color=yellow>{StringTable.GetStringTable(ACShopItemBuyUI1)}</color>",
                StringTable.GetStringTable(ACShopGuideUI2));
            if (isWanted && isHeld)
                yield return ItemUseTask(held);
            if (!isWanted || isHeld)
                yield break;
            (isHolding, isHiding, opened) = (!invalidGamePlay, UIManager.MainUIVisible, GameSystem.inst.nowWindowManager);
            invalidGamePlay = true;
            UIManager.MainUIVisible = false;
            InventoryListResponsePacket.Bag[] bought = [];
            yield return WebItemBuyAndReceiveControl.Create(items => bought = items, ProductSituationCodeType.inventory_expand, item,
                StringTable.GetStringTable(ACShopMainUI5), false);
            if (bought.Length > 0)
                yield return ItemUseTask(bought[0]);
        }
        finally
        {
            if (isHolding)
                invalidGamePlay = false;
            // The main screen stays hidden if the player has meanwhile opened another window from a notice.
            if (isHiding && (GameSystem.inst.nowWindowManager == opened || !GameSystem.inst.nowWindowManager.Exists()))
                UIManager.MainUIVisible = true;
            IsOpenGuideInventoryACShop = false;
        }
    }

    /// <summary>Uses an item from the bag and shows the result.</summary>
    public static IEnumerator ItemUseTask(InventoryListResponsePacket.Bag bag)
    {
        var result = InventoryUseResponsePacket.Result.NG;
        yield return CommonUtilBase.WhileConnecting(CommonApi.InventoryUseStart(answer => result = answer, bag.itemUniqueNo));
        yield return OkDialog.Create(null, StringTable.GetStringTable(ItemCheckUI1), (int)result switch
        {
            1 => StringTable.GetStringTable(ItemCheckUI13),
            16 => StringTable.GetStringTable(GuildSkillMenuUI11, bag.fullName),
            20 => StringTable.GetStringTable(ItemCheckUI28),
            _ => StringTable.GetStringTable(ItemCheckUI12),
        });
    }

    static bool MayAsk() => UIManager.MainUIFocused && !AutoGuideUtils.isSelectingButtons && !PlayerController.isAutoPlaying
        && inst is { isInstanceField: false } && PlayerController.inst is { isDead: false, isAnyAction: false, foes.MayComeSoon: false };

    // Chooses the item to offer. More slots have priority over a higher weight limit, and items that the player already has over items to
    // buy. Nothing is offered if the bag is already at its maximum size, because the item could not be used after the purchase.
    static IEnumerator FindOffer(Action<(ItemElement, InventoryListResponsePacket.Bag, StringTable.TableData)?> dst)
    {
        InventoryListResponsePacket? bag = null;
        ChrStatResponsePacket? status = null;
        var weightOfRunes = 0;
        yield return CommonApi.GetInventoryItemListStart(reply => bag = reply);
        yield return CommonApi.GetCharaStatusStart(reply => status = reply);
        yield return CommonApi.CrystalCaseGetAddStatusStart(sum => weightOfRunes = sum.soulgem_add_bag_weight_limit);
        if (bag is null || status is null || Settings is not { } settings)
            yield break;
        var isFull = bag.inBag.Length >= bag.inBagFrameCount;
        if (!isFull && bag.inBag.Sum(item => (item.itemElement?.weight ?? 0) * item.itemCount) < status.inMaxWeight)
            yield break;
        var courses = AccountInfo.inst.user_course_types;
        var (size, largest) = isFull
            ? (bag.inBagFrameCount, Constants.bagLimitBase + Constants.bagLimitExtendMax + PayingCourseInfo.GetBagFrameAddValue(courses))
            : (status.inMaxWeight - weightOfRunes, Constants.bagWeightBase + Constants.bagWeightExtendMax + PayingCourseInfo.GetBagLimitWeightAddValue(courses));
        var held = Array.Find(bag.inBag, pile => !pile.locked && Helps(pile.itemElement));
        if ((held.itemElement ?? GlobalResources.instance.itemData.Find(isFull ? settings.ACShopItemIdBagFrame : settings.ACShopItemIdBagWeight)) is { } item && Helps(item))
            dst((item, held, isFull ? ACShopGuideUI5 : ACShopGuideUI6));

        bool Helps(ItemElement? item) => item?.itemsubKind == (isFull ? BAG_LIMIT_EXPAND : WEIGHT_LIMIT_EXPAND) && size + item.generalValue1 <= largest;
    }
}
