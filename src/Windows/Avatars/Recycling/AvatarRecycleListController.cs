using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Base class of windows in which the player picks a certain number of costumes from bag and storage to use them up.</summary>
public abstract class AvatarRecycleListController : ItemSelectInventoryListController
{
    ItemSellContentView itemSellContent = null!;

    /// <summary>Whether any costumes have been used up in this window.</summary>
    protected bool completeRecycle;

    /// <summary>Raised when the player leaves; the value tells whether any costumes were used up.</summary>
    public GameEvent<bool> OnCloseEvent { get; } = new();

    protected override string templatePath => ItemSellContentView.path;

    /// <summary>Item that is made from the costumes.</summary>
    protected abstract ItemElement? Product { get; }
    protected abstract int NeededCount { get; }

    public override void OnClickBackButton()
    {
        base.OnClickBackButton();
        OnCloseEvent.Raise(completeRecycle);
    }

    protected abstract bool CanBeUsed(Bag item);

    protected abstract IEnumerator Recycle(long[] uids);

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(LoadLists());
        yield return base.StartWindow();
    }

    protected IEnumerator LoadLists()
    {
        var lists = new OrderedDictionary<InventoryType, List<Bag>> { [InventoryType.BAG] = [], [InventoryType.GARAGE] = [] };
        yield return equipChecker.Initialize();
        yield return CommonApi.ListupBagStart((items, _) => lists[InventoryType.BAG].AddRange(items.Where(CanBeUsed)));
        yield return CommonApi.ListupGarageStart((items, _) => lists[InventoryType.GARAGE].AddRange(items.Where(CanBeUsed)));
        listData.Init(lists);
        listData.maxBorderNum = NeededCount;
    }

    protected override void StartContentAfterProcess()
    {
        itemSellContent = (ItemSellContentView)currentContent!;
        itemSellContent.buyButtonText.Value = StringTable.GetStringTable(CreateUI5);
        itemSellContent.buyButton.OnClick.Add(() => StartTask(RecycleCommand()));
        foreach (var side in sides)
        {
            side.filterDropDown.Object.Active = false;
            side.displayOptionButton.Object.Active = false;
        }
        // Hides this count of picked costumes, because it would turn red when there are enough, as if a limit were reached. The count is
        // shown elsewhere.
        itemSellContent.right.frameCountText.Object.Active = false;
        itemSellContent.amountLabel.Value = StringTable.GetStringTable(AvatarRecycle2UI9);
        itemSellContent.amount.Value = Product?.jpName ?? "";
        itemSellContent.haveMoneyLabel.Value = StringTable.GetStringTable(AvatarRecycle2UI10);
        UpdateBagInfo();
    }

    protected override void UpdateItemCountText()
    {
        base.UpdateItemCountText();
        if (!itemSellContent.Exists())
            return;
        var isEnough = listData.selectItemNum >= NeededCount;
        itemSellContent.haveMoney.Value = isEnough ? $"{listData.selectItemNum}/{NeededCount}" : $"<color=red>{listData.selectItemNum}/{NeededCount}</color>";
        itemSellContent.buyButton.Interactable = isEnough;
    }

    protected override void OnMoveToRight(Bag item, int count)
    {
        if (listData.IsMaxBorderNum())
            OkDialog.Tell(AvatarRecycle2UI8, AvatarRecycle2UI14);
        else
            base.OnMoveToRight(item, count);
    }

    IEnumerator RecycleCommand()
    {
        var isMeant = false;
        yield return taskBlockGroup.Alone(Ask);
        if (isMeant)
            yield return Recycle([.. listData.selectItemInfoList.Select(info => info.item.itemUniqueNo)]);

        IEnumerator Ask()
        {
            yield return YesNoDialog.Create(isYes => isMeant = isYes, StringTable.GetStringTable(AvatarRecycle2UI18), StringTable.GetStringTable(AvatarRecycle2UI17)).ForGood();
        }
    }
}
