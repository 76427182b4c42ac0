using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;

/// <summary>Lets the player throw things away until there is room for others. It closes by itself then.</summary>
public sealed partial class ItemBagDestroyController : ItemListController
{
    Action<ResultParam> resultAction = null!;
    SettingParam setting;
    ResultParam resParam = new(false, []);

    /// <param name="needRemnantCount">So many places have to be free.</param>
    /// <param name="needRemnantWeight">So much must the player be able to carry.</param>
    /// <param name="dontDestroyItems">What has to stay.</param>
    public readonly record struct SettingParam(int needRemnantCount, int needRemnantWeight, int[] dontDestroyItems);

    public readonly record struct ResultParam(bool success, List<MinimumItemInfo> destroyItems);

    public override string frameTitle => StringTable.GetStringTable(ItemCheckUI4);

    public static ItemBagDestroyController Create(Action<ResultParam> resultAction, SettingParam setting, FrameWindowNavigation? navigation)
    {
        var window = Create<ItemBagDestroyController>(navigation);
        (window.resultAction, window.setting) = (resultAction, setting);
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
            (maxWeight, maxFrameCount) = (PlayerController.inst.playerStatus.maxWeight, reply.inBagFrameCount);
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
}
