/*
 * Adds the commands for using one item and for opening all boxes of a kind to both bag menus, and
 * runs the latter. ItemFullUseTask checks the season, asks the player, and then leaves the work to
 * BoxOpening while a GainCount listens for the items gained. Afterwards it updates the skill bar
 * and shows either the gains or, if no box was opened, the reasons from Report.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static BagCommandMenu;
using static DialogBase;
using static ItemElement.NewItemSubKind;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// Opens all boxes of one kind, including those in the storage.
public partial class ItemBagController
{
    const string FullUseKey = "ItemBagController::BoxFullOpenTask";

    /// <summary>Map ID of the town, where the storage can be reached.</summary>
    const int GarageField = 10002;

    public IEnumerator ItemFullUseTask(int itenNo)
    {
        // The block lasts until this coroutine ends, dialogs included, so a second call in the
        // meantime does nothing.
        if (taskBlockGroup.CheckBlock(FullUseKey) || GlobalResources.instance.itemData.Find(itenNo) is not { } box)
            yield break;
        using var block = taskBlockGroup.Block(FullUseKey);
        if (!IsItsSeason(box))
        {
            yield return OkDialog.Create(null, StringTable.GetStringTable(ItemCheckUI1), StringTable.OnlyInItsSeason);
            yield break;
        }
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes,
            StringTable.GetStringTable(Common_Confirm_Title), StringTable.GetStringTable(ItemDetailUI85),
            BackgroundType.Tint);
        if (!isMeant)
            yield break;
        // Must exist before the run starts, because it counts only packets that arrive while it is
        // subscribed.
        using var gains = new GainCount();
        var run = new BoxOpening(box, boxOpenparallelCount, bagItemBonusStack, garageItemBonusStack);
        // Covers the run alone, so the block is released again before RefreshBar starts its
        // update.
        using (TaskBlockGroup.Global.Block(CommonUtilBase.skillShortCutUpdateBlockKey))
            yield return run.Run();
        RefreshBar();
        if (box.itemsubKind == SKILL_RESET && run.opened > 0 && ShortCutManager.m_inst is { } bar)
            yield return bar.FollowLearning();
        if (run.opened > 0)
        {
            yield return OkDialog.Create(null, StringTable.GetStringTable(ItemCheckUI1),
                $"{StringTable.GetStringTable(ItemDetailUI90, box.jpName, run.opened)}\n\n{gains}".TrimEnd());
            yield return ResetItemList(false);
        }
        else if (run.Report() is { Length: > 0 } report)
            yield return OkDialog.Create(null, StringTable.GetStringTable(ItemCheckUI1), report);
    }

    [ModuleInitializer]
    internal static void RegisterUse()
    {
        // V1 accepts only items that can be used here and now. V2 accepts every usable kind, and
        // UseCommandV2 then tells the player why an item is refused.
        V1.Add(Kind.Use, ItemDetailUI2, (window, item) => window.UseCommand(item.itemUniqueNo), (window, item) => item.itemElement is { isUseItem: true } element
            && !item.locked && element.itemsubKind != REVIVAL && (!element.isUserRaidStart || SceneManager.inst.currentField is { userraid_start: true })
            && !(element.itemsubKind == RECOVERY && window.isRecoveryInvalidField));
        V2.Add(Kind.Use, ItemDetailUI2, (window, item) => window.UseCommand(item.itemUniqueNo), (_, item) => item.itemElement is { isUseItem: true });
        foreach (var menu in (BagCommandMenu[])[V1, V2])
            menu.Add(Kind.UseAll, ItemDetailUI84, (window, item) => window.ItemFullUseTask(item.itemNo), CanOpenAll);
    }

    /// <summary>
    /// The storage must be within reach, in the town or a lobby, and must accept this box, since
    /// BoxOpening fetches boxes from there and returns those left over.
    /// </summary>
    static bool CanOpenAll(ItemBagController window, Bag item) =>
        Constants.enableBoxFullOpenFunc && SceneManager.inst.currentField is { } field && (field.field_no == GarageField || field.isLobby)
        && item.itemElement is { isUseItem: true, isFullMultiUseItem: true } && window.validToGarage && item.CanDeposit(PlayerController.inst.playerNo, true);
}
