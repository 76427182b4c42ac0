using System.Collections;
using Equip;
using static StringTable.TableData;

/// <summary>
/// A window with two lists, between which the player moves things: from what he has on the left to what he has picked on the right.
/// What becomes of that, and what may move, is up to the windows that derive from it.
/// </summary>
public abstract partial class ItemTradeListController : FrameWindowController
{
    protected const string contentViewPath = "GELM/ItemList/ItemTradeListContentView";

    /// <summary>None until it has begun.</summary>
    protected ItemTradeListContentView? currentContent;
    /// <summary>If there is one already, set it before the page begins.</summary>
    protected ConsumableEquipChecker equipChecker = new();

    /// <summary>The side on which the player did something last.</summary>
    protected ItemTradeListSide selectingSide = null!;

    public override string frameTitle => "";

    public ItemList leftList => currentContent!.left.itemList;
    public ItemList rightList => currentContent!.right.itemList;
    public ItemList selectingItemList => selectingSide.itemList;
    public bool isSelectingLeft => selectingSide == currentContent!.left;

    /// <summary>What the button says that moves the chosen thing to the other side.</summary>
    protected string moveText => isSelectingLeft ? StringTable.GetStringTable(QuestDetailUI10) : StringTable.PutBack;

    /// <summary>The same where things are only chosen.</summary>
    protected string pickText => StringTable.GetStringTable(isSelectingLeft ? Common_Selection : Common_Deselection);

    /// <summary>Whether clicks show things. Otherwise they move them at once.</summary>
    public bool IsDispDesc => currentContent!.DescDispToggle.IsOn;

    /// <summary>Whether items that are alike share a row.</summary>
    protected virtual bool isPseudo => false;

    protected IEnumerable<ItemTradeListSide> sides => [currentContent!.left, currentContent.right];

    public override void OnStartContent(CategoryInfo info) => StartTask(StartContent((ItemTradeListContentView)info.contentView!));

    /// <summary>Makes the page work, all at once. Windows add their own steps after it.</summary>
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

    /// <summary>Shows how heavy and how full both sides are.</summary>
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
        list.isUnderCellClick = false;
        list.isPseudo = isPseudo;
        list.noneText?.Value = StringTable.GetStringTable(ItemSelectUI3);
        side.searchPlaceholderText.Value = StringTable.GetStringTable(ItemBagMenuUI45);
        side.searchInputField.OnValueChanged.Add(_ => SearchIn(side));
        side.displayOptionButton.OnClick.Add(() =>
        {
            Select(side);
            side.isOptionShown = !side.isOptionShown;
        });
        SetupSortDropdown(side);
        SetupFilteringDropdown(side);
    }
}
