/*
 * Shows the items in the case and keeps the total protection on its page up to date. The base
 * class fills the right list through ListUp and uses PutIn and TakeOut to move items; each hands a
 * server result to its callback. ShowProtection loads the totals for the page from Welcome and
 * again from MoveListAfterProcess, while ShowTotal puts the same kind of totals into a dialog.
 * Taking an item out can need a second request, which moves it from the bag to the common case.
 */
using System.Collections;
using static ItemElement;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;

/// <summary>The case for items that protect from status ailments.</summary>
public sealed class ConditionCaseController : EquipmentCaseController
{
    /// <summary>
    /// Welcome and MoveListAfterProcess both pass this handle by reference to RestartTask, so they
    /// share one task for the display instead of starting separate ones.
    /// </summary>
    TaskHandle? protection;

    protected override Words words { get; } = new(ConditionCaseUI1, ConditionCaseUI33, ConditionCaseUI8, ConditionCaseUI9, ConditionCaseUI6, ConditionCaseUI29);
    protected override (bool, int) release => (ConditionCaseUtil.ConditionCaseEnableCheck(), ConditionCaseUtil.GetConditionCaseReleaseLv());
    protected override byte talk => 6;
    protected override string openMessageKey => "ConditionCaseOpen";
    protected override string pagePath => ConditionCaseContentView.path;
    protected override UiWindowNameEnum helpBook => UiWindowNameEnum.ConditionCase;
    protected override SortKind[] sortKinds => [SortKind.CATEGORY];
    protected override (bool, bool) isOpen => (GlobalResources.instance.constData.enableResistCaseIn, GlobalResources.instance.constData.enableResistCaseOut);

    public static ConditionCaseController CreateNpc(int npcNo, FrameWindowNavigation? navigation) => Create<ConditionCaseController>(npcNo, navigation);

    protected override (string name, List<NewItemKind> kinds)[] GetFilteringData() => [(StringTable.GetStringTable(ItemBagMenuUI5), [NewItemKind.ARMOR])];

    protected override void CreateDetailFilteringButtons() => AddFilters(ItemDispCheck.ArmorGroup, ItemDispCheck.RegistArmorGroup);

    protected override TaskHandle ListUp(Action<Bag[], int> dst) => CommonApi.ListupBadStatusResistCaseStart(list => dst(list.dataS, list.capacity));

    protected override IEnumerator PutIn(Action<ServerApiResult> dst, Bag item)
    {
        yield return CommonApi.BadStatusResistCaseMarkingStart(dst, item.itemUniqueNo, -1);
    }

    protected override IEnumerator TakeOut(Action<ServerApiResult> dst, Bag item)
    {
        // Starts as a failure, so a request that ends without an answer is reported as failed.
        // IsInBag also removes the item from its set, so it must be asked only after success;
        // after a refusal the item stays in the set for the next attempt.
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonApi.BadStatusResistCaseUnMarkingStart((ServerApiResult answer) => result = answer, item.itemUniqueNo);
        // If the common case is full, the item stays in the bag.
        if (result == GAMEAPIRESULT_OK && IsInBag(item))
            yield return CommonApi.CommonCasePutIn(_ => { }, item.itemUniqueNo);
        // Reports the first request's result, and only after the second has ended: the item has
        // left this case even if the common case did not accept it.
        dst(result);
    }

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        yield return base.StartContent(contentView);
        foreach (var side in sides)
            side.displayOptionButton.Object.Active = false;
    }

    protected override IEnumerator Welcome()
    {
        // Not waited for, so the totals load while the base class may still be showing its
        // explanation.
        RestartTask(ref protection, ShowProtection());
        return base.Welcome();
    }

    protected override void MoveListAfterProcess() => RestartTask(ref protection, ShowProtection());

    protected override IEnumerator ShowTotal()
    {
        // Stays null if no reply arrives, and then no dialog opens. Unlike the text dialog that
        // StatusCaseController opens at once, this one is created when its lines are known.
        BadStatusResistCaseGetAddStatusResponse? sums = null;
        yield return CommonUtilBase.WhileConnecting(CommonApi.BadStatusResistCaseGetAddStatusStart(reply => sums = reply));
        if (sums is null)
            yield break;
        var dialog = ConditionCaseTotalValueDialog.Create();
        foreach (var (icon, text) in ConditionCaseUtil.GetTotalAddStatusString(sums))
            dialog.AddStatus(icon, text);
        yield return Until.Gone(dialog);
    }

    IEnumerator ShowProtection()
    {
        var page = (ConditionCaseContentView)currentContent!;
        yield return CommonApi.BadStatusResistCaseGetAddStatusStart(reply =>
        {
            // Old lines are removed when the reply is there, so they stay visible during the
            // request. Without this step each reload would add its lines below the old ones.
            page.ResetStatusList();
            foreach (var (icon, text) in ConditionCaseUtil.GetTotalAddStatusString(reply))
                page.AddStatus(icon, text);
        });
    }
}
