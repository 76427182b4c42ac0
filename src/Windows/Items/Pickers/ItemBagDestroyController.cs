using System.Collections;
using SystemExtension.GameNumber;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;
using static DialogBase;
using static InventoryDumpResponsePacket;
using static StringTable.TableData;

/// <summary>Lets the player destroy items until there is room for new ones. It then closes automatically.</summary>
public sealed class ItemBagDestroyController : ItemListController
{
    Action<ResultParam> resultAction = null!;
    SettingParam setting;
    ResultParam resParam = new(false, []);

    /// <param name="needRemnantCount">Number of slots that must become free.</param>
    /// <param name="needRemnantWeight">Weight that the player must still be able to carry.</param>
    /// <param name="dontDestroyItems">Items that cannot be destroyed here.</param>
    public readonly record struct SettingParam(int needRemnantCount, int needRemnantWeight, int[] dontDestroyItems);

    public readonly record struct ResultParam(bool success, List<MinimumItemInfo> destroyItems);

    public override string frameTitle => StringTable.GetStringTable(ItemCheckUI4);

    public static ItemBagDestroyController Create(Action<ResultParam> resultAction, SettingParam setting, FrameWindowNavigation? navigation)
    {
        var window = Create<ItemBagDestroyController>(navigation);
        window.resultAction = resultAction;
        window.setting = setting;
        return window;
    }

    public override void OnClickBackButton()
    {
        if (!canGoBack)
            return;
        resultAction(resParam);
        base.OnClickBackButton();
    }

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(equipChecker.Initialize());
        AddCategory(1, "", CONTENT_VIEW_PATH);
        SelectCategoryById(1);
        frameWindowNavigation.PushFrameWindow(this, false);
        yield return InfoUpdate();
        extrtaDropDown.Object.Active = false;
    }

    protected override void CreateSortElement() => SetSortKinds(pickerSortKinds);

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        if (!item.locked)
            AddButton(StringTable.GetStringTable(ItemDestroyUI3), item, OnClickDestroy);
    }

    IEnumerator InfoUpdate()
    {
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetInventoryItemListStart(reply =>
        {
            maxWeight = PlayerController.inst.playerStatus.maxWeight;
            maxFrameCount = reply.inBagFrameCount;
            itemList.AddRangeItem(reply.inBag, SortKind.CATEGORY);
        }));
        UpdateBagInfo();
    }

    void OnClickDestroy(Bag item)
    {
        if (equipChecker.CheckConsumable(item.itemUniqueNo))
            OkDialog.Create(null, frameTitle, StringTable.GetStringTable(ItemCheckUI6));
        else if (setting.dontDestroyItems.Contains(item.itemNo))
            OkDialog.Create(null, frameTitle, StringTable.GetStringTable(ItemCheckUI17));
        else
            StartTask(ItemCountConfirmAndDestroyTask((reply, count) => OnDestroyed(item, reply, count), item));
    }

    void OnDestroyed(Bag item, InventoryDumpResponsePacket? reply, int count)
    {
        if (reply is null || count < 1)
            return;
        if (reply.inResult != InventoryDumpResponsePacket.Result.OK)
        {
            StartTask(InfoUpdate());
            return;
        }
        AddDestroyResultParam(item, count);
        SubItem(item, count);
        if (itemList.weight + setting.needRemnantWeight > maxWeight || itemList.frameCount + setting.needRemnantCount > maxFrameCount)
            return;
        resParam = resParam with { success = true };
        OnClickBackButton();
    }

    void AddDestroyResultParam(Bag item, int count)
    {
        var gone = resParam.destroyItems;
        if (gone.FindIndex(known => known.item_uid == item.itemUniqueNo) is >= 0 and var at)
            gone[at] = gone[at] with { item_amount = gone[at].item_amount + count };
        else
            gone.Add(new() { item_uid = item.itemUniqueNo, item_no = item.itemNo, item_amount = count });
    }

    /// <summary>Asks how many pieces of an item to destroy, and for confirmation. Calls back with 0 if the player cancels.</summary>
    /// <param name="dst">Receives the number.</param>
    /// <param name="item">The item.</param>
    /// <param name="count">Number that is proposed.</param>
    public static IEnumerator ConfirmCount(Action<int> dst, Bag item, int count)
    {
        var isMeant = true;
        if (item.itemCount >= 2)
        {
            var dialog = CountInputDialogWithItem.Create(answer => (isMeant, count) = (answer.result, answer.inputCount), item.itemCount, 1, count,
                StringTable.GetStringTable(ItemDestroyUI1), StringTable.GetStringTable(ItemDestroyUI2));
            dialog.itemCell.SetInfo(new(item, null, 0, false));
            yield return dialog;
        }
        if (isMeant)
        {
            var lost = RecipeUtil.MadeOnlyWith(item.itemNo);
            yield return YesNoDialog.Create(yes => isMeant = yes, StringTable.GetStringTable(ItemDestroyUI5),
                $"{StringTable.GetStringTable(ItemCheckUI10, item.itemElement?.jpName.KeyCountText(count))}\n"
                + (lost.Count > 0 ? $"\n{StringTable.NeverMadeWithout}\n{string.Join('\n', lost)}\n\n" : "")
                + StringTable.GetStringTable(ItemCheckUI11), BackgroundType.Tint).ForGood();
        }
        dst(isMeant ? count : 0);
    }

    /// <summary>Asks how many pieces of an item to destroy, and does so. Calls back with null and 0 if the player cancels.</summary>
    public static IEnumerator ItemCountConfirmAndDestroyTask(Action<InventoryDumpResponsePacket?, int> resultAct, Bag item)
    {
        var name = item.itemElement?.jpName ?? "";
        var count = 0;
        yield return ConfirmCount(answer => count = answer, item, item.itemCount);
        var isMeant = count > 0;
        if (isMeant && ValuableItemFinder.IsValuable(item))
            yield return YesNoDialog.Create(yes => isMeant = yes, StringTable.GetStringTable(ValuableItemConfirmationUI12),
                $"{StringTable.GetStringTable(ValuableItemConfirmationUI1)}\n\n<color=red>{StringTable.GetStringTable(ValuableItemConfirmationUI14)}</color>\n\n"
                + $"{StringTable.GetStringTable(ValuableItemConfirmationUI13)}\n\n{name} x {count}\n",
                StringTable.GetStringTable(ItemDestroyUI3), StringTable.GetStringTable(ItemDestroyUI4), BackgroundType.Tint).ForGood();
        if (!isMeant)
        {
            resultAct(null, 0);
            yield break;
        }
        InventoryDumpResponsePacket? reply = null;
        yield return ItemDestroyTask(answer => reply = answer, item, count);
        resultAct(reply, count);
    }

    static IEnumerator ItemDestroyTask(Action<InventoryDumpResponsePacket?> resultAct, Bag item, int count)
    {
        InventoryDumpResponsePacket? reply = null;
        yield return CommonUtilBase.WhileConnecting(
            NetManager.inst.ExchangePacket<InventoryDumpResponsePacket>(answer => reply = answer, new InventoryDumpRequestPacket(item.itemUniqueNo, count)));
        if (reply?.inResult == Result.OK)
            yield return OkDialog.Create(null, StringTable.GetStringTable(ItemDestroyEnterUI1),
                StringTable.GetStringTable(ItemDestroyEnterUI2, $"{item.itemElement?.jpName} x {count}"));
        else
            yield return OkDialog.Tell(ItemCheckUI4, reply?.inResult switch
            {
                Result.NG_EQUIP => ItemCheckUI16,
                Result.NG_NON => ItemCheckUI17,
                _ => ItemCheckUI15,
            });
        resultAct(reply);
    }
}
