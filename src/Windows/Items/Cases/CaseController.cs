using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;

/// <summary>
/// Window of a case (a container whose items give bonuses). Its content is on the right, items that can be put in are on the left. The
/// server decides on every move.
/// </summary>
public abstract class CaseController : ItemTradeListController
{
    const float connectDialogHiddenTime = 0.5f;

    const string taskBlockKey = "CaseController::taskBlockKey";

    /// <summary>Ways of sorting by all values that items in a case can give.</summary>
    protected static SortKind[] statusSorts =>
    [
        SortKind.CATEGORY, SortKind.ALPHABET_ASC, SortKind.MinAtk, SortKind.MaxAtk, SortKind.MinMatk, SortKind.MaxMatk, SortKind.Def, SortKind.Mdef,
        SortKind.Str, SortKind.Vit, SortKind.Int, SortKind.Men, SortKind.Dex, SortKind.HP, SortKind.SP,
    ];

    protected virtual string pagePath => contentViewPath;
    protected abstract UiWindowNameEnum helpBook { get; }

    /// <summary>Texts of the buttons that put items in and take them out.</summary>
    protected virtual (StringTable.TableData putIn, StringTable.TableData takeOut) commands => (CrystalCaseMenuUI9, CrystalCaseMenuUI10);

    /// <summary>Whether the game's constants allow players to put items in, and to take them out.</summary>
    protected virtual (bool putIn, bool takeOut) isOpen => (true, true);

    /// <summary>Fetches all data and fills both lists. Calls back only if all data have arrived.</summary>
    protected abstract IEnumerator Fetch(Action done);

    protected abstract IEnumerator PutIn(Action<ServerApiResult> dst, Bag item);

    protected abstract IEnumerator TakeOut(Action<ServerApiResult> dst, Bag item);

    /// <summary>Title and text that tell why an item could not be moved.</summary>
    protected abstract (string title, string text) RefusalOf(ServerApiResult result, bool isPutIn);

    /// <summary>Asks for confirmation before an item is put in or taken out, if the player may regret it.</summary>
    protected abstract IEnumerator Confirm(Action<bool> result, Bag item, bool isPutIn);

    /// <summary>Checks whether the case may be opened, and calls back with the result. It may show texts first.</summary>
    protected virtual IEnumerator ReleaseCheck(Action<bool> callback)
    {
        callback(true);
        yield break;
    }

    /// <summary>Shows a text when the case has been opened.</summary>
    protected virtual IEnumerator Welcome()
    {
        yield break;
    }

    protected override IEnumerator StartWindow()
    {
        var isReleased = false;
        var isRead = false;
        UIUtil.Visible(frameWindow, false);
        yield return ReleaseCheck(yes => isReleased = yes);
        if (!isReleased)
        {
            Close();
            yield break;
        }
        frameWindowNavigation.PushFrameWindow(this, false);
        AddCategory(0, StringTable.GetStringTable(CommonCaseUI1), pagePath, helpBook);
        SelectCategoryById(0);
        yield return CommonUtilBase.WhileConnecting(Fetch(() => isRead = true));
        if (!isRead)
        {
            yield return OkDialog.Create(null, frameTitle, StringTable.SystemUI1);
            Close();
            yield break;
        }
        ShowBoth();
        yield return Welcome();
    }

    protected static void Fill(ItemTradeListSide side, IEnumerable<Bag> items, int maxFrameCount)
    {
        side.itemList.ClearAllItem();
        side.itemList.AddItem([.. items]);
        side.maxFrameCount = maxFrameCount;
    }

    protected override void SetDescription(Bag item)
    {
        if (!IsDispDesc)
            return;
        CreateCommand(item);
        currentContent!.chosen.SetPermitPreview(false);
        currentContent.chosen.Show(item, selectingItemList, Describe(item));
    }

    protected virtual string Describe(Bag item) => ItemDescription.CreateCaseDescription(item).desc;

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        AddButton(StringTable.GetStringTable(isSelectingLeft ? commands.putIn : commands.takeOut), item, chosen => MoveItem(chosen, 1),
            isSelectingLeft ? isOpen.putIn : isOpen.takeOut);
    }

    protected override void MoveItem(Bag item, int count)
    {
        StartTask(taskBlockGroup.Alone(() => Move(item, isSelectingLeft), taskBlockKey));
    }

    /// <summary>Whether there is no room for an item, so that the server need not be asked.</summary>
    protected virtual bool IsTooLarge(Bag item) => false;

    IEnumerator Move(Bag item, bool isPutIn)
    {
        var isMeant = false;
        var result = GAMEAPIRESULT_FAIL;
        yield return Confirm(yes => isMeant = yes, item, isPutIn);
        if (!isMeant)
            yield break;
        if (isPutIn && IsTooLarge(item))
            result = GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW;
        else
            yield return CommonUtilBase.WhileConnecting(isPutIn ? PutIn(Take, item) : TakeOut(Take, item), connectDialogHiddenTime);
        if (result == GAMEAPIRESULT_OK)
        {
            Select(isPutIn ? currentContent!.left : currentContent!.right);
            OnMoveList(item, item.itemCount);
            yield break;
        }
        var (title, text) = RefusalOf(result, isPutIn);
        yield return OkDialog.Create(null, title, text);

        void Take(ServerApiResult answer) => result = answer;
    }

    /// <summary>Adds filters to one list and switches them all on. Items that belong to none of them are never shown.</summary>
    protected void AddFilters(ItemTradeListSide side, ItemDispCheck.DetailFilteringElement[] groups)
    {
        foreach (var group in groups)
        {
            side.AddFilteringButton(group, currentContent!.filteringButtonTemplate, check => ClickFilteringButton(side, check));
            side.itemDispButtons[^1].ChengeDisplay(true);
        }
        side.isAlwaysFiltered = true;
    }

    // If the left list is empty, the right one gets the focus.
    void ShowBoth()
    {
        SelectionRight();
        SortAndFiltering(true);
        SelectionLeft();
        SortAndFiltering(true);
        if (leftList.displayItemUniqueNoCount == 0)
        {
            SelectionRight();
            rightList.InitialSelectionSetting(rightList.displayTopItemUniqueNo, 0, true);
        }
        UpdateBagInfo();
    }
}
