/*
 * Takes a player through restoring event turns, from the checks to the use of an item. Run first
 * rules out cases in which an item would be wasted, then lets the player choose a refill from
 * their items or, if there is none, offers a purchase through Buy. Either way the chosen item goes
 * to Use, which asks the server and reports the outcome. Each step is a coroutine that waits for
 * its dialog or window to close.
 */
using System.Collections;
using static InventoryUseResponsePacket.Result;
using static ItemElement;
using static StringTable;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Restores the turns that a player has in score events, with an item that they own or buy on the spot.</summary>
static class TotalPointRankingStaminaControl
{
    /// <param name="dst">Called with true if the turns were restored.</param>
    /// <param name="items">All items in the player's bag and storage.</param>
    /// <param name="status">The player's current state in the event.</param>
    public static IEnumerator Run(Action<bool> dst, Bag[] items, TotalPointRankingEventStatusGetResponse status)
    {
        // Reports failure first, so that every early exit counts as not restored. After a success
        // the callback is called a second time with true, so callers must keep the last value.
        dst(false);
        // A maximum of 0 means no limit. With a maximum of 3, the third use is the last.
        if (status.item_use_count_max > 0 && status.item_use_count >= status.item_use_count_max)
        {
            yield return OkDialog.Tell(TotalPointRankingEventStaminaChargeUI3, DefenseUI1);
            yield break;
        }
        if (status.stamina >= status.stamina_max)
        {
            yield return OkDialog.Tell(TotalPointRankingEventStaminaChargeUI3, DefenseUI62);
            yield break;
        }
        // Stays null if the player chooses nothing or the purchase yields nothing; then no item is
        // used.
        Bag? chosen = null;
        // Locked items are not offered. If all refills are locked, the player is led to the
        // purchase as if they had none.
        if (Array.FindAll(items, item => !item.locked && IsRefill(item)) is { Length: > 0 } refills)
        {
            yield return Until.Gone(TargetItemSelectController.Create(item => chosen = item, refills, GetStringTable(CreateUI19)).Object);
            UIManager.MainUIVisible = false;
        }
        else
            yield return Buy(bought => chosen = bought is [var first, ..] ? first : null);
        if (chosen is { } refill)
            yield return Use(dst, refill.itemNo);
    }

    static bool IsRefill(Bag item) => GlobalResources.instance.itemData.Find(item.itemNo)
        is { itemKind: NewItemKind.USE, itemsubKind: NewItemSubKind.TOTAL_POINT_RANKING_EVENT_STAMINA_RECOVER };

    /// <summary>
    /// The purchase is offered only if the platform's settings are present and do not switch the
    /// shop off, and the item is known. Otherwise the callback is not called and the caller's
    /// choice stays null.
    /// </summary>
    static IEnumerator Buy(Action<Bag[]> dst)
    {
        yield return OkDialog.Tell(TotalPointRankingEventStaminaChargeUI1, TotalPointRankingEventStaminaChargeUI5);
        var itemNo = GlobalResources.instance.constData.scoreRecoverItemNo;
        if (MorvikSetting.Instance.GetDataOnPlatform() is { IgnoreACShop: false } && GlobalResources.instance.itemData.Find(itemNo) is { } item)
            yield return WebItemBuyAndReceiveControl.Create(dst, ProductSituationCodeType.dp_repair, item, GetStringTable(TotalPointRankingEventStaminaChargeUI1), false);
    }

    static IEnumerator Use(Action<bool> dst, int itemNo)
    {
        // Starts as a failure, so a request that brings no reply ends in the general error
        // message.
        var result = NG;
        yield return CommonUtilBase.WhileConnecting(CommonApi.TotalPointRankingEventStaminaRecoverItemUseStart(reply => result = reply.result, itemNo));
        yield return result switch
        {
            OK => OkDialog.Tell(TotalPointRankingEventStaminaChargeUI1, TotalPointRankingEventStaminaChargeUI2),
            NG_MAX_DEFENSE_ITEM_USE => OkDialog.Tell(TotalPointRankingEventStaminaChargeUI3, DefenseUI1),
            NG_MAX_DEFENSE_STAMINA => OkDialog.Tell(TotalPointRankingEventStaminaChargeUI3, TotalPointRankingEventStaminaChargeUI6),
            _ => OkDialog.Tell(TotalPointRankingEventStaminaChargeUI3, TotalPointRankingEventStaminaChargeUI4),
        };
        // Reported only after the player has closed the message.
        dst(result == OK);
    }
}
