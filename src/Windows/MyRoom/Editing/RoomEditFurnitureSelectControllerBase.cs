using System.Collections;
using GELM.Preview;
using GuildRoom;
using static FurnitureData;
using static StringTable;
using static StringTable.TableData;

/// <summary>Base class of windows with a list for furnishing a room. Others see the changes only after they are published.</summary>
public abstract class RoomEditFurnitureSelectControllerBase : FrameWindowControllerAbstract
{
    public enum Sort { GetOrder, AtoZ }

    protected IRoomEditData param { get; private set; } = null!;
    protected RoomEditFurnitureSelectContentView contentView { get; private set; } = null!;
    protected RoomEditItemBar? selectedBar { get; private set; }

    /// <summary>Number of further pieces of furniture that the room can hold on its floor.</summary>
    protected int rest => param.editManager.GetRestFloorFurniturePlacementCount(param.statusManager.status.floor_obj_max);

    protected static T Create<T>(IRoomEditData param, FrameWindowNavigation? navi) where T : RoomEditFurnitureSelectControllerBase, new()
    {
        var window = Create<T>(navi);
        window.param = param;
        return window;
    }

    protected sealed override IEnumerator StartWindow()
    {
        AddCategory(1, "", RoomEditFurnitureSelectContentView.resourcePath);
        SelectCategoryById(1);
        contentView = (RoomEditFurnitureSelectContentView)currentCategoryInfo!.contentView!;
        frameWindowNavigation.PushFrameWindow(this, false);
        contentView.noneLabel.Value = GetStringTable(param is MyRoomEditData ? MyRoomUI48 : MyRoomUI47);
        contentView.categoryDropdown.AddOptions([.. placements.Select(surface => KeyValuePair.Create(surface.category, surface.name))], PlacementCategory.kAll);
        contentView.orderDropdown.AddOptions<Sort>([new(Sort.GetOrder, GetStringTable(GuildRoomUI260)), new(Sort.AtoZ, GetStringTable(GuildRoomUI261))], Sort.GetOrder);
        contentView.categoryDropdown.onValueChanged = _ => SetListFromTop();
        contentView.orderDropdown.onValueChanged = _ => SetListFromTop();
        contentView.descSwitchButton.OnClick.Add(() => contentView.previewEnable = !contentView.previewEnable);
        contentView.placeButton.OnClick.Add(OnClickPlace);
        contentView.removeButton.OnClick.Add(() => Run(RemoveTask));
        contentView.previewEnable = true;
        SetText();
        SetList();
        yield break;
    }

    /// <summary>Sets the texts of the buttons, and hides those that the window does not need.</summary>
    protected abstract void SetText();

    protected abstract void SetList();

    void SetListFromTop()
    {
        contentView.scrollRect.VerticalNormalizedPosition = 1;
        SetList();
    }

    /// <summary>Shows the content of a row; null shows that nothing is chosen.</summary>
    protected abstract void Show(RoomEditItemBar? bar);

    protected virtual void OnClickPlace() => Run(PlaceTask);

    protected virtual IEnumerator PlaceTask()
    {
        yield break;
    }

    protected virtual IEnumerator RemoveTask()
    {
        yield break;
    }

    protected void OnClickFurnitureBar(RoomEditItemBar? bar)
    {
        SelectBar.Deselect(selectedBar);
        SelectBar.Select(bar, true);
        selectedBar = bar;
        Show(bar);
    }

    protected RoomEditItemBar AddBar(object? data, string name, Furniture? piece = null, string remain = "", bool isPlaced = false)
    {
        var bar = contentView.AddBar(data, name, piece, remain, isPlaced);
        // Rows are reused, so old callbacks are removed first.
        bar.onClick.Clear();
        bar.onClick.Add(OnClickFurnitureBar);
        var focus = bar.button.GetOrAddComponent<PressedByFocus>();
        focus.Enabled = true;
        focus.next = contentView.placeButton;
        return bar;
    }

    /// <summary>Runs a coroutine unless another one is still running. The window cannot be left while it runs.</summary>
    protected void Run(Func<IEnumerator> task, Action? then = null)
    {
        if (!taskBlockGroup.isBlocking)
            StartTask(Guarded());

        IEnumerator Guarded()
        {
            using (taskBlockGroup.Block())
                yield return task();
            then?.Invoke();
        }
    }

    protected IEnumerable<T> InOrder<T>(IEnumerable<T> entries, Func<T, Furniture> piece) => contentView.orderDropdown.GetKey() is Sort.AtoZ
        ? entries.OrderBy(entry => ReadingOf(piece(entry)), StringComparer.Ordinal) : entries.OrderBy(entry => piece(entry).uid);

    protected static string NameOf(Furniture? piece) => piece?.furniture_element?.name ?? GetStringTable(GuildRoomUI114);

    protected void Describe(Furniture? piece) => contentView.descriptionLabel.Value = piece?.furniture_element?.FullDescText() ?? "";

    protected void ShowRest() => contentView.remainLabel.Value = NeedText.Mark(GetStringTable(GuildRoomUI273, rest), rest > 0);

    /// <summary>
    /// Previews a single piece of furniture. A covering, such as a wallpaper, is shown in a room of the same size as this one.
    /// </summary>
    protected void Preview(Furniture piece) => contentView.Preview(new MyRoomFurnitureStatusPreveiwInfo(piece.id, Size?.id ?? 0).preview_starter);

    /// <summary>Previews a covering on its surface, such as a wall.</summary>
    protected void PreviewPattern(Furniture pattern) =>
        contentView.Preview(viewer => viewer.PreviewStart(
            pattern.furniture_element is { } row ? Size?.GetPreviewSetting(row) ?? row.preview_element : null, Vector3.Zero));

    MyRoomSizeElement? Size => GlobalResources.instance.myRoomTypeData.Find(param.editManager.roomTypeId)?.room_size_element;

    static string ReadingOf(Furniture piece) => piece.item_element?.furigana ?? "";
}
