/*
 * Shows furniture as a list that can be filtered and sorted, with details of the chosen piece.
 * Create stores the list, limit and title before the window starts; StartWindow opens the page,
 * and OnStartContent prepares the row pool and the dropdowns. After that, each change of a
 * dropdown runs ShowList, which rebuilds the rows from originInfoList, and a row that is switched
 * on shows its piece. Subclasses can replace the count and the text for an empty list.
 */
using System.Collections;
using GuildRoom;
using static FurnitureData;
using static StringTable;
using static StringTable.TableData;
using SortKind = SortFilterUtil.SortKind;

namespace GELM;

/// <summary>Lists furniture: first the pieces that stand in a room, then those in its storeroom.</summary>
public class GuildRoomGarageController : FrameWindowController
{
    /// <summary>
    /// This and the row pool are set in OnStartContent and cannot be used before it.
    /// </summary>
    MyRoomGarageContentView contentView = null!;
    PartPool<MyRoomGarageToggleBar> bars = null!;
    string _frameTitle = "";

    /// <summary>All pieces of furniture, and the highest possible number of pieces; 0 if there is no limit.</summary>
    protected List<FurniturePlaceInfo> originInfoList { get; private set; } = [];
    protected int garageMaxNum { get; set; }

    /// <summary>Number of pieces that count towards the limit. In a guild's hall, this includes furniture in use.</summary>
    protected virtual int garageNum => originInfoList.Count;

    /// <summary>Text that is shown if the list is empty.</summary>
    protected virtual TableData emptyText => MyRoomUI47;

    public override string frameTitle => _frameTitle;

    public static GuildRoomGarageController Create(List<FurniturePlaceInfo> list, int maxNum, string title, FrameWindowNavigation? navigation = null)
    {
        var window = Create<GuildRoomGarageController>(navigation);
        // The caller's list itself is kept, not a copy, so later changes to it appear the next
        // time ShowList runs.
        window.originInfoList = list;
        window.garageMaxNum = maxNum;
        window._frameTitle = title;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        ShowPage(MyRoomGarageContentView.templatePath, UiWindowNameEnum.MyRoom);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        contentView = (MyRoomGarageContentView)info.contentView!;
        bars = new(() =>
        {
            var bar = UIUtil.CreateUI<MyRoomGarageToggleBar>(MyRoomGarageToggleBar.templatePath, contentView.barScrollView.Content!.Object);
            // All rows share one group, which ShowList uses to switch them off together.
            bar.toggle.Group = contentView.barToggleGroup;
            bar.toggle.GetOrAddComponent<PressedByFocus>();
            return bar;
        });
        // With 12 pieces and a limit of 50, the text receives 12 and 50. Without a limit both
        // labels are emptied, and the sort dropdown is hidden below.
        if (garageMaxNum > 0)
            contentView.garageNumAmountText.Value = GetStringTable(MyRoomUI10, garageNum, garageMaxNum);
        else
        {
            contentView.garageNumTitleText.Value = "";
            contentView.garageNumAmountText.Value = "";
        }
        contentView.emptyText.Value = GetStringTable(emptyText);
        contentView.sortDropdownWrapper.Object.Active = garageMaxNum > 0;
        contentView.categoryDropdownWrapper.AddOptions([.. placements.Select(surface => KeyValuePair.Create(surface.category, surface.name))]);
        // Filled even when hidden, because ShowList reads its key in any case and the cast would
        // fail on null.
        contentView.sortDropdownWrapper.AddOptions([.. new[] { SortKind.OLDER, SortKind.ALPHABET_ASC }
            .Select(kind => KeyValuePair.Create(kind, SortFilterUtil.ConvertSortKindToString(kind)!))]);
        // Set after both dropdowns have their options, since ShowList needs a key from each. The
        // first list comes from the direct call below.
        contentView.categoryDropdownWrapper.onValueChanged = _ => ShowList();
        contentView.sortDropdownWrapper.onValueChanged = _ => ShowList();
        ShowList();
    }

    void ShowList()
    {
        var surface = (PlacementCategory)contentView.categoryDropdownWrapper.GetKey()!;
        List<FurniturePlaceInfo> list = [.. Sort(originInfoList.Where(info => IsOf(info.furniture, surface)), (SortKind)contentView.sortDropdownWrapper.GetKey()!)];
        contentView.barScrollView.VerticalNormalizedPosition = 1;
        // Done before the rows are reused and without raising events, so handlers from the
        // previous list do not run.
        contentView.barToggleGroup.SwitchAllOff(raises: false);
        bars.Clear();
        foreach (var info in list)
        {
            var bar = bars.Next();
            bar.text.Value = info.furniture.furniture_element?.name ?? info.furniture.item_element?.jpName ?? "";
            bar.ShowPicture(info.furniture.item_element?.iconPath ?? "");
            bar.markText.Object.Active = info.is_arranged;
            // Rows come from a pool; a handler left from earlier use would also show the piece
            // that the row stood for then.
            bar.toggle.OnValueChanged.Clear();
            bar.toggle.OnValueChanged.Add(isOn =>
            {
                if (isOn)
                    contentView.ShowFurniture(info.furniture.id);
            });
        }
        contentView.detailRootObj.Active = list.Count > 0;
        contentView.emptyText.Object.Active = list.Count == 0;
        // Comes last, when the handlers are attached and the detail area is active: switching on
        // the first row shows its piece. An empty list has no first row, so nothing happens.
        bars.active.FirstOrDefault()?.toggle.IsOn = true;
    }

    /// <summary>
    /// Categories are bit flags, and one shared bit is enough: a piece with 6 (2 and 4) is listed
    /// under 4 but not under 1. A piece without a furniture element counts as 0 and appears only
    /// under kAll.
    /// </summary>
    static bool IsOf(Furniture furniture, PlacementCategory surface) =>
        surface == PlacementCategory.kAll || ((furniture.furniture_element?.placement_category ?? 0) & surface) != 0;

    /// <summary>Sorts the list. Furniture in use always comes first.</summary>
    static IEnumerable<FurniturePlaceInfo> Sort(IEnumerable<FurniturePlaceInfo> list, SortKind kind)
    {
        // Descending puts true before false. The second key must be added with ThenBy, as another
        // OrderBy would break up this grouping. Any kind other than ALPHABET_ASC sorts by
        // ascending uid.
        var sorted = list.OrderByDescending(info => info.is_arranged);
        return kind == SortKind.ALPHABET_ASC
            ? sorted.ThenBy(info => info.furniture.item_element?.furigana ?? "", StringComparer.Ordinal)
            : sorted.ThenBy(info => info.furniture.uid);
    }
}
