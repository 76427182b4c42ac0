using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Window in which players move items between their bag, on the left, and their storage.</summary>
public sealed class GarageController : ItemTradeListController
{
    const string LEFT_SORT_SETTING_KEY = "LeftItemBagSortSetting", RIGHT_SORT_SETTING_KEY = "RightItemBagSortSetting";

    const string taskBlockKey = "GarageController::taskBlockKey";

    /// <summary>Number of pieces by which stacks in the bag can be larger than usual, and maximum size of a stack in the storage.</summary>
    int bagItemMaxStack, garageItemMaxStack;

    /// <summary>Whether bag and storage were fetched. If not, nothing can be moved, and the skill bar is not updated.</summary>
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
        bagItemMaxStack = Status.bagStackBonus;
        garageItemMaxStack = Status.garageStack;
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
        // The placeholders of the search fields also tell which list is the bag and which is the storage.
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
        var isBagRead = false;
        var isGarageRead = false;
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
        side.maxFrameCount = maxFrameCount;
        side.maxWeight = maxWeight;
        return true;
    }

    protected override void MoveItem(Bag item, int count)
    {
        if (item.itemElement is { } element && isRead)
            StartTask(taskBlockGroup.Alone(() => MoveItemTask(item, element, count), taskBlockKey));
    }

    IEnumerator MoveItemTask(Bag item, ItemElement element, int count)
    {
        var isToGarage = isSelectingLeft;
        var isMeant = false;
        yield return AskForValuables(yes => isMeant = yes, item, equipChecker, isToGarage);
        if (!isMeant)
            yield break;
        count = CountThatFits(item, element, count < 1 ? item.itemCount : count, isToGarage, out var refusal);
        if (refusal is { } reason)
            yield return OkDialog.Tell(WarehouseDepositUI18, reason);
        else if (isToGarage && element.isDeposit == 0)
            Tell(WarehouseDepositUI11);
        else if (!item.CanDeposit(PlayerController.inst.playerNo, isToGarage))
            Tell(isToGarage ? WarehouseDepositUI26 : WarehouseDepositUI27);
        else
            yield return MoveGarageBagTask(item, count, isToGarage);
    }

    /// <summary>Number of pieces, out of those to be moved, for which there is room; if there is none, also the reason.</summary>
    int CountThatFits(Bag item, ItemElement element, int count, bool isToGarage, out StringTable.TableData? refusal)
    {
        var side = isToGarage ? currentContent!.right : currentContent!.left;
        var room = Math.Max(side.maxFrameCount - side.itemList.frameCount, 0);
        // Items that do not stack need a slot for each piece, even if they share a row of the list.
        if (MostOnPile(item.itemNo, isToGarage) is >= 2 and var most)
            room = room * most + Joined(side.itemList, item).Sum(pile => Math.Max(most - pile.itemCount, 0));
        var strength = isToGarage || element.weight < 1 ? int.MaxValue : (side.maxWeight - side.itemList.weight) / element.weight;
        refusal = equipChecker.IsUsed(item.itemUniqueNo) ? WarehouseDepositUI19
            : room < 1 ? WarehouseDepositUI20
            : strength < 1 ? WarehouseDepositUI21
            : null;
        return Math.Min(count, Math.Min(room, strength));
    }

    /// <summary>Stacks which the item can join. Locked and unlocked items are kept in separate stacks.</summary>
    static List<Bag> Joined(ItemList items, Bag item) => items.GetItems(item.itemNo).FindAll(pile => pile.locked == item.locked);

    int MostOnPile(int itemNo, bool isToGarage) =>
        GlobalResources.instance.itemData.Find(itemNo) is not { maxStack: >= 2 and var stack } ? 1 : isToGarage ? garageItemMaxStack : stack + bagItemMaxStack;

    /// <summary>Moves pieces in parts that each fit on one stack, up to the first that is refused.</summary>
    IEnumerator MoveGarageBagTask(Bag item, int count, bool isToGarage)
    {
        var from = isToGarage ? leftList : rightList;
        var moved = new List<ItemList.ItemInfo>();
        var arrived = new List<ItemList.ItemInfo>();
        yield return CommonUtilBase.WhileConnecting(Carry());
        if (moved.Count > 0)
            OnMoveList(moved, arrived);

        IEnumerator Carry()
        {
            var most = MostOnPile(item.itemNo, isToGarage);
            var others = Joined(isToGarage ? rightList : leftList, item);
            foreach (var pile in from.GetCountItems(item.itemUniqueNo, count).SelectMany(pile => Parts(pile, others, most)))
            {
                GarageMovetoBagRespons? reply = null;
                yield return isToGarage
                    ? CommonApi.MoveToGarageStart(answer => reply = answer, pile.itemUniqueNo, pile.itemCount)
                    : CommonApi.MoveFromGarageStart(answer => reply = answer, pile.itemUniqueNo, pile.itemCount);
                if (reply?.result != GAMEAPIRESULT_OK)
                {
                    Tell(isToGarage ? WarehouseDepositUI23 : WarehouseDepositUI24);
                    yield break;
                }
                moved.Add(new(pile));
                if (reply.toItemInfo.inventoryType == InventoryType.MYROOM_FURNITURE)
                    InformTextWindow.ShowText(StringTable.GetStringTable(NoticeMailUI34, pile.itemElement!.jpName));
                else
                    arrived.Add(new(pile with { itemUniqueNo = reply.toItemInfo.itemUniqueNo }));
            }
        }
    }

    /// <summary>
    /// Divides a stack into parts that fit on the existing ones. The stacks with the most room are filled first, then new stacks are
    /// created.
    /// </summary>
    static IEnumerable<Bag> Parts(Bag pile, List<Bag> others, int most)
    {
        var rooms = new Queue<int>(others.Select(other => most - other.itemCount).Where(room => room > 0).OrderDescending());
        for (var rest = pile.itemCount; rest > 0;)
        {
            var part = Math.Min(rest, rooms.TryDequeue(out var room) ? room : most);
            rest -= part;
            yield return pile with { itemCount = part };
        }
    }

    static void Tell(StringTable.TableData text) => InformTextWindow.ShowText(StringTable.GetStringTable(text));

    /// <summary>
    /// Asks for confirmation if the player may miss the item, for example in a saved set. Otherwise it calls back at once.
    /// </summary>
    public static IEnumerator AskForValuables(Action<bool> result, Bag item, ConsumableEquipChecker equipChecker, bool isToGarage)
    {
        var warnings = new List<StringTable.TableData>();
        var uid = item.itemUniqueNo;
        if (isToGarage && item.itemElement is { } element)
        {
            if (element.isEquipItem && equipChecker.IsUsedEquipSet(uid) && !equipChecker.IsUsedEquip(uid)
                || element.isAvatar && equipChecker.IsUsedAvatarSet(uid) && !equipChecker.IsUsedAvatar(uid))
                warnings.Add(WarehouseDepositUI15);
            if (element.itemKind == ItemElement.NewItemKind.USE && ShortCutManager.m_inst is { } bar && bar.normalShortcut.IsRegistered(uid))
                warnings.Add(WarehouseDepositUI16);
        }
        if (item.locked)
            warnings.Add(WarehouseDepositUI17);
        if (warnings.Count == 0)
            result(true);
        else
            yield return YesNoDialog.Create(result, StringTable.GetStringTable(WarehouseDepositUI14), string.Join('\n', warnings.Select(StringTable.GetStringTable)));
    }
}
