using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;

/// <summary>The window in which the player carries things between his bag, on the left, and his garage.</summary>
public sealed partial class GarageController : ItemTradeListController
{
    const string LEFT_SORT_SETTING_KEY = "LeftItemBagSortSetting", RIGHT_SORT_SETTING_KEY = "RightItemBagSortSetting";

    /// <summary>So many lie on a pile in the garage without any bonus.</summary>
    const int GarageStack = 999;

    static readonly string taskBlockKey = "GarageController::taskBlockKey";

    /// <summary>By how much piles in the bag are higher, and how high they are in the garage.</summary>
    int bagItemMaxStack, garageItemMaxStack;

    /// <summary>What was never read says nothing about the items on the bar.</summary>
    bool isRead;

    public override string frameTitle => StringTable.GetStringTable(WarehouseDepositUI13);

    protected override bool isPseudo => true;

    static PlayerStatus Status => PlayerController.inst.playerStatus;

    public static GarageController Create(FrameWindowNavigation? navi = null) => Create<GarageController>(navi);

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.Warehouse, _ => Create().Object, NpcServices.Ending.QuestsAndReport);

    protected override void OnCreate()
    {
        base.OnCreate();
        var courses = AccountInfo.inst.user_course_types;
        bagItemMaxStack = PayingCourseInfo.GetBagItemStackAddValue(courses) + Status.appendBagStackSize;
        garageItemMaxStack = PayingCourseInfo.GetGarageItemStackAddValue(courses) + Status.appendGarageStackSize + GarageStack;
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, false);
        AddCategory(0, StringTable.GetStringTable(WarehouseDepositCountUI1), contentViewPath, UiWindowNameEnum.WarehouseDepositWindow);
        SelectCategoryById(0);
        yield return CommonUtilBase.WhileConnecting(Init());
        if (isRead)
            yield break;
        yield return OkDialog.Create(null, frameTitle, StringTable.SystemUI1);
        Close();
    }

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        contentView.left.sortKind = SortSetting(LEFT_SORT_SETTING_KEY);
        contentView.right.sortKind = SortSetting(RIGHT_SORT_SETTING_KEY);
        yield return base.StartContent(contentView);
        // They also tell which side is which.
        contentView.left.searchPlaceholderText.Value = StringTable.GetStringTable(WarehouseDepositCountUI4);
        contentView.right.searchPlaceholderText.Value = StringTable.GetStringTable(WarehouseDrawerCountUI4);
    }

    protected override void OnDestroy()
    {
        if (isRead)
        {
            ShortCutManager.m_inst?.AllItemUpdate([.. leftList.GetAllItems()], equipChecker.EquipList);
            Preferences.Set(LEFT_SORT_SETTING_KEY, (int)currentContent!.left.sortKind);
            Preferences.Set(RIGHT_SORT_SETTING_KEY, (int)currentContent.right.sortKind);
        }
        base.OnDestroy();
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        AddButton(StringTable.GetStringTable(isSelectingLeft ? WarehouseDepositCountUI3 : WarehouseDrawerCountUI3), item, chosen => MoveItem(chosen, countInputValue));
    }

    static SortKind SortSetting(string key) => (SortKind)Math.Max(Preferences.GetInt(key, (int)SortKind.CATEGORY), (int)SortKind.CATEGORY);

    IEnumerator Init()
    {
        yield return CommonApi.GetCharaStatusStart(Status.UpdateStatus);
        yield return equipChecker.Initialize();
        var (isBagRead, isGarageRead) = (false, false);
        var requests = new[]
        {
            CommonApi.GetInventoryItemListStart(reply => isBagRead = Fill(currentContent!.left, reply.inBag, reply.inBagFrameCount, Status.maxWeight)),
            CommonApi.ListupGarageStart((items, capacity) => isGarageRead = Fill(currentContent!.right, items, capacity, 0)),
        };
        foreach (var request in requests)
            yield return request;
        isRead = isBagRead && isGarageRead;
        if (!isRead)
            yield break;
        SelectionRight();
        SortAndFiltering(true);
        SelectionLeft();
        SortAndFiltering(true);
        UpdateBagInfo();
    }

    static bool Fill(ItemTradeListSide side, Bag[] items, int maxFrameCount, int maxWeight)
    {
        side.itemList.ClearAllItem();
        side.itemList.AddItem(items);
        (side.maxFrameCount, side.maxWeight) = (maxFrameCount, maxWeight);
        return true;
    }
}
