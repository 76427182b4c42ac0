using System.Collections;
using SystemExtension.GameNumber;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;

/// <summary>The window in which players exchange items from the bag, storage and wardrobe for recycling points.</summary>
public sealed class RecyclePointConvertController : ItemSelectInventoryListController
{
    const int MostInRequest = 250;
    const string taskBlockKey = "RecyclePointConvertController::ConvertTask";

    readonly RecyclePointConvertData data = new();

    public override string frameTitle => StringTable.GetStringTable(RecyclePointUI2);

    protected override bool isPseudo => true;
    protected override string templatePath => ItemSellContentView.path;
    protected override ItemCell.InfoType itemCellInfoType => ItemCell.InfoType.RecyclePoint;
    protected override SortKind[] sortKinds => [SortKind.CATEGORY, SortKind.ALPHABET_ASC, SortKind.RecyclePoint];

    ItemSellContentView view => (ItemSellContentView)currentContent!;

    public static RecyclePointConvertController Create() => Create<RecyclePointConvertController>(navi: null);

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(data.InitTask());
        SetData(data.inventoryListData, data.equipChecker);
        yield return base.StartWindow();
    }

    protected override void StartContentAfterProcess()
    {
        view.buyButtonText.Value = StringTable.GetStringTable(RecyclePointUI23);
        view.amountLabel.Value = StringTable.GetStringTable(RecyclePointUI17);
        view.haveMoneyLabel.Value = StringTable.GetStringTable(RecyclePointUI18);
        view.buyButton.OnClick.Add(() => StartTask(taskBlockGroup.Alone(ConvertTask, taskBlockKey)));
    }

    protected override IEnumerator MoveToSelectItemListConfirmTask(Action<bool> callBack, Bag item)
    {
        var warning = Equip.EquipUpgradeUtil.GetConfirmMessageOfValuableItem(item);
        if (warning.Length == 0)
            callBack(true);
        else
            yield return YesNoDialog.Create(callBack, StringTable.GetStringTable(Common_Confirm_Title), warning);
    }

    protected override void UpdateItemCountText()
    {
        base.UpdateItemCountText();
        view.buyButton.Interactable = data.inventoryListData.IsExistsSelectItem();
        view.amount.Value = NeedText.Mark(Points(data.GetSelectItemTotalRecyclePoint()), isEnough: !data.isOverLimit);
        view.haveMoney.Value = Points(data.possessionRecyclePoint);
    }

    IEnumerator ConvertTask()
    {
        if (data.isOverLimit)
        {
            yield return OkDialog.Tell(RecyclePointUI28,
                $"{StringTable.GetStringTable(RecyclePointUI62)}\n{StringTable.GetStringTable(RecyclePointUI61, data.recyclePointLimit)}");
            yield break;
        }
        var isMeant = false;
        yield return YesNoDialog.Create(isYes => isMeant = isYes, StringTable.GetStringTable(Common_Confirm_Title), StringTable.GetStringTable(RecyclePointUI48)).ForGood();
        if (!isMeant)
            yield break;
        var isDone = false;
        yield return CommonUtilBase.WhileConnecting(ConvertAll(() => isDone = true));
        ReDisplay();
        yield return isDone ? OkDialog.Tell(RecyclePointUI24, RecyclePointUI25) : OkDialog.Tell(RecyclePointUI27, RecyclePointUI49);
    }

    /// <summary>
    /// Exchanges the items in several requests until one is refused. Then loads the lists again, because some items may have been exchanged
    /// before the refusal.
    /// </summary>
    IEnumerator ConvertAll(Action onDone)
    {
        var result = GAMEAPIRESULT_FAIL;
        foreach (var some in data.GetExchangeItemInfos().Chunk(MostInRequest))
        {
            result = GAMEAPIRESULT_FAIL;
            yield return CommonApi.RecyclePointConvertPoint(reply => result = reply.result,
                Array.ConvertAll(some, part => new Recycle.ExchangeItemInfo(part.itemUniqueNo, (byte)part.itemCount)));
            if (result != GAMEAPIRESULT_OK)
                break;
            foreach (var item in some)
                GameSystem.inst.questData.UpdateCollectDiff(item.itemNo, -item.itemCount);
        }
        yield return data.UpdateTask();
        yield return ShortCutManager.m_inst?.AllItemShortCutUpdate();
        if (result == GAMEAPIRESULT_OK)
            onDone();
    }

    static string Points(long count) => count.RpText().RpPrefixed();
}
