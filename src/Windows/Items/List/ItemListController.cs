using System.Collections;
using Equip;
using static ItemElement;
using static StringTable.TableData;
using SortKind = SortFilterUtil.SortKind;

/// <summary>A window with a list of items, for those that let the player do something with one of them or choose some.</summary>
public abstract partial class ItemListController : FrameWindowController
{
    public const string CONTENT_VIEW_PATH = "GELM/ItemList/ItemListContentView";
    const string maxColorTag = "<color=#FF0000>", endColorTag = "</color>";

    protected ItemListContentView? currentContent;
    protected ItemList itemList = null!;

    /// <summary>How much fits in; 0 leaves the number out.</summary>
    protected int maxWeight, maxFrameCount;
    protected int filterType;
    protected string searchWord = "";
    protected SortKind sortKind;
    protected readonly Dictionary<int, List<NewItemKind>> filterDatas = [];
    protected FilteringType[] filteringTypes = [];
    /// <summary>If there is one already, set it before the page begins.</summary>
    protected ConsumableEquipChecker equipChecker = new();

    public enum FilteringType { ASTERISK, USE, WEAPON, ARMOR, AVATAR, COLLECTION, AvatarWeapon, AvatarArmor }

    public override string frameTitle => "";

    /// <summary>For one more choice of a window's own.</summary>
    public DropDown extrtaDropDown => currentContent!.ExtraDropDown;

    /// <summary>Whether items that are alike share a row.</summary>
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

    /// <summary>Makes the page work, all at once.</summary>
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
                page.EnableOption();
        });
    }
}
