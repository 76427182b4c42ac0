using System.Collections;
using System.Runtime.CompilerServices;
using GuildRoom;
using static FurnitureData;
using static StringTable;
using static StringTable.TableData;
using SortKind = SortFilterUtil.SortKind;

namespace GELM;

/// <summary>Lists all furniture that the player has: first what stands in the room, then what waits in the storeroom.</summary>
public sealed class MyRoomGarageController : FrameWindowController
{
    MyRoomGarageContentView contentView = null!;
    PartPool<MyRoomGarageToggleBar> bars = null!;
    List<FurniturePlaceInfo> originInfoList = [];
    int garageMaxNum;

    public override string frameTitle => GetStringTable(MyRoomUI6);

    [ModuleInitializer]
    internal static void Register() => MyRoomController.AddWindow(MyRoomUI6, navigation => Create(navigation));

    public static MyRoomGarageController Create(FrameWindowNavigation? navigation = null) => Create<MyRoomGarageController>(navigation);

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(GetFurnitureInfoList());
        AddCategory(0, "", MyRoomGarageContentView.templatePath, UiWindowNameEnum.MyRoom);
        SelectCategoryById(0);
        frameWindowNavigation.PushFrameWindow(this, false);
    }

    public override void OnStartContent(CategoryInfo info)
    {
        contentView = (MyRoomGarageContentView)info.contentView!;
        bars = new(() =>
        {
            var bar = UIUtil.CreateUI<MyRoomGarageToggleBar>(MyRoomGarageToggleBar.templatePath, contentView.barScrollView.Content!.Object);
            bar.toggle.Group = contentView.barToggleGroup;
            return bar;
        });
        contentView.garageNumAmountText.Value = GetStringTable(MyRoomUI10, originInfoList.Count, garageMaxNum);
        contentView.categoryDropdownWrapper.AddOptions([.. placements.Select(surface => KeyValuePair.Create(surface.category, surface.name))]);
        contentView.sortDropdownWrapper.AddOptions([.. new[] { SortKind.OLDER, SortKind.ALPHABET_ASC }.Select(kind => KeyValuePair.Create(kind, SortFilterUtil.ConvertSortKindToString(kind)!))]);
        contentView.categoryDropdownWrapper.onValueChanged = contentView.sortDropdownWrapper.onValueChanged = _ => ShowList();
        ShowList();
    }

    IEnumerator GetFurnitureInfoList()
    {
        yield return CommonApi.GetMyRoomLayoutInfos((_, infos) => originInfoList = [.. infos.Select(info => Describe(info.item_no, info.item_unique_id, isArranged: true))], PlayerController.inst.playerNo);
        yield return CommonApi.GetMyRoomGarage(reply =>
        {
            garageMaxNum = reply.Capaciy;
            originInfoList.AddRange(reply.BagItems!.Select(item => Describe(item.itemNo, item.itemUniqueNo, isArranged: false)));
        });
    }

    static FurniturePlaceInfo Describe(int no, long uid, bool isArranged) => new(new() { id = no, uid = uid }, isArranged);

    void ShowList()
    {
        var surface = (PlacementCategory)contentView.categoryDropdownWrapper.GetKey()!;
        List<FurniturePlaceInfo> list = [.. Sort(originInfoList.Where(info => IsOf(info.furniture, surface)), (SortKind)contentView.sortDropdownWrapper.GetKey()!)];
        contentView.barScrollView.VerticalNormalizedPosition = 1;
        contentView.barToggleGroup.SwitchAllOff(raises: false);
        bars.Clear();
        foreach (var info in list)
        {
            var bar = bars.Next();
            bar.text.Value = info.furniture.furniture_element?.name ?? info.furniture.item_element?.jpName ?? "";
            bar.markText.Object.Active = info.is_arranged;
            bar.toggle.OnValueChanged.Clear();
            bar.toggle.OnValueChanged.Add(isOn =>
            {
                if (isOn)
                    contentView.ShowFurniture(info.furniture.id);
            });
        }
        (contentView.detailRootObj.Active, contentView.emptyText.Object.Active) = (list.Count > 0, list.Count == 0);
        bars.active.FirstOrDefault()?.toggle.IsOn = true;
    }

    static bool IsOf(Furniture furniture, PlacementCategory surface) =>
        surface == PlacementCategory.kAll || ((furniture.furniture_element?.placement_category ?? 0) & surface) != 0;

    /// <summary>What stands in the room always comes first.</summary>
    static IEnumerable<FurniturePlaceInfo> Sort(IEnumerable<FurniturePlaceInfo> list, SortKind kind)
    {
        var sorted = list.OrderByDescending(info => info.is_arranged);
        return kind == SortKind.ALPHABET_ASC
            ? sorted.ThenBy(info => info.furniture.item_element is { } item ? item.furigana.Length > 0 ? item.furigana : item.jpName : "", StringComparer.Ordinal)
            : sorted.ThenBy(info => info.furniture.uid);
    }
}
