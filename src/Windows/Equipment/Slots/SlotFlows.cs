/*
 * Registers the three slot commands and runs them for one item. Each command first checks that the
 * item has a slot to work on and otherwise ends at once. Unlocking and taking out then depend on
 * enableFunctionalItemsAggregate: if it is set, they count stones through CountStones, if not,
 * Choose looks for usable items in the bag and opens a window for them. Setting beads in goes
 * through Choose either way. Early exits do not call the result callback, so a caller must take
 * silence as no change.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using SystemExtension.GameNumber;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Commands for the slots of a single item: unlock them, set beads in, take beads out.</summary>
public static class SlotFlows
{
    static ConstData Constants => GlobalResources.instance.constData;

    [ModuleInitializer]
    internal static void Register()
    {
        GrowthCommands.Add(EquipUpgradeCommand.SlotUnLock, ItemDetailUI41, EquipUpgradeUtil.EquipSlotUnLock, BagCommandMenu.Kind.SlotUnlock);
        GrowthCommands.Add(EquipUpgradeCommand.SlotAttach, ItemDetailUI39, EquipUpgradeUtil.EquipSlotAttach, BagCommandMenu.Kind.SlotAttach);
        GrowthCommands.Add(EquipUpgradeCommand.SlotDetach, ItemDetailUI40, EquipUpgradeUtil.EquipSlotDetach, BagCommandMenu.Kind.SlotDetach);
    }

    extension(EquipUpgradeUtil)
    {
        /// <summary>
        /// Unlocks slots, for stones or with special items. The callback receives true if any was unlocked; it is not called if that is
        /// impossible.
        /// </summary>
        public static IEnumerator EquipSlotUnLock(Action<bool> result, Bag target, FrameWindowNavigation? navigation) =>
            target.slot_cnt >= target.slot_cap ? Nothing()
            : Constants.enableFunctionalItemsAggregate ? OpenForStones(result, target)
            : Choose(EquipUpgradeUtil.CanSlotUnlockUseList, target, ItemBagMenuUI25, keys => EquipSlotUnLockController.Create(result, keys, target, navigation));

        // There is no way with stones here, since the beads themselves are what is used. An item
        // whose open slots are all filled, or that has none open, ends without a message.
        public static IEnumerator EquipSlotAttach(Action<bool> result, Bag target, FrameWindowNavigation? navigation) =>
            EquipUpgradeUtil.FilledSlots(target) >= target.slot_cnt ? Nothing()
            : Choose(EquipUpgradeUtil.CanSlotAttachUseList, target, ItemBagMenuUI21, orbs => EquipSlotItemAttachController.Create(result, orbs, target, navigation));

        public static IEnumerator EquipSlotDetach(Action<bool> result, Bag target, FrameWindowNavigation? navigation) =>
            EquipUpgradeUtil.FilledSlots(target) == 0 ? Nothing()
            : Constants.enableFunctionalItemsAggregate ? TakeOutForStones(result, target, navigation)
            : Choose(EquipUpgradeUtil.CanSloDetachUseList, target, ItemBagMenuUI26, tools => EquipSlotDetachController.Create(result, tools, target, navigation));
    }

    /// <summary>Lets the player choose among the items of the bag that can be used on an item, or tells that there are none.</summary>
    internal static IEnumerator Choose(Func<IEnumerable<Bag>, Bag, List<Bag>> find, Bag target, StringTable.TableData none, Func<List<Bag>, FrameWindowController> open)
    {
        List<Bag> fitting = [];
        // The bag is fetched anew for each command, and find runs inside the reply, so the list is
        // complete before the window is built from it.
        yield return CommonUtilBase.WhileConnecting(CommonApi.ListupBagStart((items, _) => fitting = find(items, target)));
        if (fitting.Count == 0)
            yield return OkDialog.Tell(ItemDetailUI46, none);
        else
        {
            var window = open(fitting);
            yield return Until.Gone(window);
        }
    }

    /// <summary>
    /// An empty coroutine, so that the commands can return something to wait for instead of null.
    /// </summary>
    static IEnumerator Nothing()
    {
        yield break;
    }

    static IEnumerator OpenForStones(Action<bool> result, Bag target)
    {
        var owned = 0;
        yield return CountStones(free => owned = free);
        // If there are no stones, CountStones has already told the player, so this leaves without
        // a second message.
        if (owned < 1 || Constants.slotStoneItemElement is not { } stone)
            yield break;
        // Price of a single slot, which grows with the item's level: a rate of 2 at level 30 makes
        // 60 stones.
        var price = Constants.slotStoneItemUnlockCostRate * target.itemElement!.itemLv;
        var count = 0;
        var dialog = CountInputDialog.Create(answer => count = answer.inputCount, target.slot_cap - target.slot_cnt, 1, 1, "", "");
        dialog.countInput.onValueChangedEvent.Add(ShowPrice);
        // Called once by hand, so that text and button already fit the starting number before the
        // player changes it.
        ShowPrice(dialog.countInput.nowCount);
        yield return dialog;
        // count is still 0 if the dialog gave no answer. Otherwise the item is repeated once for
        // each slot, so 3 slots mean a list of three entries, each with its own request. One
        // success is enough to report true.
        if (count > 0)
            yield return SlotAction.DoAll(done => result(done.Count > 0), [.. Enumerable.Repeat(target, count)],
                (answer, _, _) => CommonApi.WeaponSlotLockRelease(answer, target.itemUniqueNo, stone.itemNo));

        void ShowPrice(int slots)
        {
            // With 150 stones and a price of 60, two slots cost 120 and can be confirmed; three
            // cost 180, which marks the price and disables the button.
            var isEnough = owned >= slots * price;
            var cost = NeedText.Mark((slots * price).ItemCountText(), isEnough);
            dialog.messageText.Value = StringTable.GetStringTable(ItemBagMenuUI61, stone.fullName, cost, owned.ItemCountText());
            dialog.yesButton.Interactable = isEnough;
        }
    }

    static IEnumerator TakeOutForStones(Action<bool> result, Bag target, FrameWindowNavigation? navigation)
    {
        var owned = 0;
        // At a rate of 0 taking beads out needs no stones, so a player without any is not turned
        // away. The window then receives 0 as the number owned.
        if (Constants.slotStoneItemDetouchCostRate > 0)
        {
            yield return CountStones(free => owned = free);
            if (owned < 1)
                yield break;
        }
        List<Bag> orbs = [];
        yield return CommonUtilBase.WhileConnecting(SlotAction.GetSlottedSoulOrbs(found => orbs = found, target));
        var window = DetachSoulController.Create(result, orbs, target, owned, navigation);
        yield return Until.Gone(window);
    }

    // Calls back with the number of usable stones. If there are none, tells the player so, and how many stones are locked.
    static IEnumerator CountStones(Action<int> result)
    {
        var owned = 0;
        var locked = 0;
        yield return StoneCount.Fetch((free, rest) => (owned, locked) = (free, rest), Constants.slotStoneItemNo);
        // Reports the number even if it is 0, and does so before the message, so the caller's
        // variable is set when its wait ends.
        result(owned);
        if (owned > 0)
            yield break;
        yield return OkDialog.Create(null, "", StringTable.GetStringTable(ItemBagMenuUI26) + StoneCount.LockedText(locked));
    }
}
