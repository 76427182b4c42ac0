using System.Collections;
using Equip;
using static StringTable.TableData;

/// <summary>
/// Base class of windows with two lists, between which the player moves items: those that they have on the left, those that they have
/// picked on the right. Derived windows decide which items can be moved, and what happens to the picked ones.
/// </summary>
public abstract partial class ItemTradeListController : FrameWindowController
{
    protected const string contentViewPath = "GELM/ItemList/ItemTradeListContentView";

    /// <summary>The page; null until the window has begun.</summary>
    protected ItemTradeListContentView? currentContent;
    /// <summary>Tells which items are in use. If a window already has such data, it sets them before the page begins.</summary>
    protected ConsumableEquipChecker equipChecker = new();

    /// <summary>The list that has the focus, which is the one that the player used last.</summary>
    protected ItemTradeListSide selectingSide = null!;

    public override string frameTitle => "";

    public ItemList leftList => currentContent!.left.itemList;
    public ItemList rightList => currentContent!.right.itemList;
    public ItemList selectingItemList => selectingSide.itemList;
    public bool isSelectingLeft => selectingSide == currentContent!.left;

    /// <summary>Text of the button that moves the chosen item to the other list.</summary>
    protected string moveText => isSelectingLeft ? StringTable.GetStringTable(QuestDetailUI10) : StringTable.PutBack;

    /// <summary>Text of the button for the chosen item in windows where items are only picked and put back, not moved.</summary>
    protected string pickText => StringTable.GetStringTable(isSelectingLeft ? Common_Selection : Common_Deselection);

    /// <summary>Whether a click shows an item. Otherwise it moves the item at once.</summary>
    public bool IsDispDesc => currentContent!.DescDispToggle.IsOn;

    /// <summary>Whether identical items share a row.</summary>
    protected virtual bool isPseudo => false;

    protected IEnumerable<ItemTradeListSide> sides => [currentContent!.left, currentContent.right];

    public override void OnStartContent(CategoryInfo info) => StartTask(StartContent((ItemTradeListContentView)info.contentView!));

    /// <summary>Sets up the page. Derived windows add their own steps.</summary>
    protected virtual IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        if (!contentView.Exists())
            yield break;
        currentContent = contentView;
        selectingSide = contentView.left;
        foreach (var side in sides)
            InitSide(side);
        InitDescDispToggle();
        ClearDescription();
        CreateDetailFilteringButtons();
        UpdateBagInfo();
        rightList.UpdateDisplay();
        SortAndFiltering(true);
    }

    /// <summary>Shows the weight and the number of used slots for both lists.</summary>
    protected virtual void UpdateBagInfo()
    {
        if (!currentContent.Exists())
            return;
        foreach (var side in sides)
            side.UpdateBagInfo();
    }

    void InitSide(ItemTradeListSide side)
    {
        var list = side.itemList;
        list.equipChecker = equipChecker;
        list.onClickCell.Add(item => OnClickList(side, item));
        list.onSelectItem.Add(OnSelectItem);
        list.onFocus = item =>
        {
            if (!IsDispDesc)
                return;
            Select(side);
            list.SelectItem(item, true);
        };
        list.isUnderCellClick = false;
        list.isPseudo = isPseudo;
        list.noneText?.Value = StringTable.GetStringTable(ItemSelectUI3);
        side.searchPlaceholderText.Value = StringTable.GetStringTable(ItemBagMenuUI45);
        side.searchInputField.OnValueChanged.Add(_ => SearchIn(side));
        side.displayOptionButton.OnClick.Add(() =>
        {
            Select(side);
            side.isOptionShown = !side.isOptionShown;
            if (side.isOptionShown)
                side.itemDispButtons.LeadIn();
        });
        SetupSortDropdown(side);
        SetupFilteringDropdown(side);
    }
}
