using System.Collections;
using Equip;
using static ItemElement;
using static StringTable.TableData;
using SortKind = SortFilterUtil.SortKind;

/// <summary>Base class of windows with a list of items, in which the player uses one of them or chooses several.</summary>
public abstract partial class ItemListController : FrameWindowController
{
    public const string CONTENT_VIEW_PATH = "GELM/ItemList/ItemListContentView";
    const string maxColorTag = "<color=#FF0000>", endColorTag = "</color>";

    protected ItemListContentView? currentContent;
    protected ItemList itemList = null!;

    /// <summary>Limits for the weight and the number of slots; 0 hides the limit.</summary>
    protected int maxWeight, maxFrameCount;
    protected int filterType;
    protected string searchWord = "";
    protected SortKind sortKind;
    protected readonly Dictionary<int, List<NewItemKind>> filterDatas = [];
    protected FilteringType[] filteringTypes = [];
    /// <summary>Tells which items are in use. If a window already has such data, it sets them before the page begins.</summary>
    protected ConsumableEquipChecker equipChecker = new();

    public enum FilteringType { ASTERISK, USE, WEAPON, ARMOR, AVATAR, COLLECTION, AvatarWeapon, AvatarArmor }

    public override string frameTitle => "";

    /// <summary>Additional menu for windows that need one.</summary>
    public DropDown extrtaDropDown => currentContent!.ExtraDropDown;

    /// <summary>Whether identical items share a row.</summary>
    protected virtual bool isPseudo => false;

    public override void OnStartContent(CategoryInfo info) => StartTask(StartContent(info.contentView as ItemListContentView));

    protected override void OnCreate()
    {
        base.OnCreate();
        if (sortKind == SortKind.OLDER)
            sortKind = SortKind.CATEGORY;
        SettingFilteringType();
        foreach (var (type, kinds) in KindsOfTypes)
            filterDatas[(int)type] = kinds;
    }

    /// <summary>Sets up the page.</summary>
    protected virtual IEnumerator StartContent(ItemListContentView? contentView)
    {
        if (!contentView.Exists())
            yield break;
        currentContent = contentView;
        InitItemList(contentView.itemList);
        InitText(contentView);
        InitControls(contentView);
        CreateSortElement();
        CreateFilteringElement(contentView.FilterDownMenu);
        CreateDetailFilteringButtons();
        UpdateBagInfo();
        UpdateSelectionCount();
        SortAndFiltering(sortKind, true);
    }

    void InitItemList(ItemList list)
    {
        itemList = list;
        list.equipChecker = equipChecker;
        list.onClickCell.Add(_ => currentContent!.DisableOption());
        list.onSelectItem.Add(OnSelectItem);
        list.isPseudo = isPseudo;
        list.choosesByFocus = true;
    }

    static void InitText(ItemListContentView page)
    {
        page.WeightLabelText.Value = StringTable.GetStringTable(ItemBagMenuUI2);
        page.FrameLabelText.Value = StringTable.GetStringTable(ItemBagMenuUI3);
        page.SearchPlaceholderlText.Value = StringTable.GetStringTable(ItemBagMenuUI45);
        page.itemList.noneText?.Value = StringTable.GetStringTable(ItemSelectUI3);
    }

    void InitControls(ItemListContentView page)
    {
        page.SearchInputField.OnEndEdit.Add(ChangeSearchWord);
        page.SearchInputField.OnValueChanged.Add(ChangeSearchWord);
        page.chosen.Clear();
        page.DisplayOptionButton.OnClick.Add(() =>
        {
            if (page.OptionView.Active)
                page.DisableOption();
            else
            {
                page.EnableOption();
                page.itemDispButtons.LeadIn();
            }
        });
    }
}
