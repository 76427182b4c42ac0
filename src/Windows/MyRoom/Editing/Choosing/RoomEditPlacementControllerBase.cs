using System.Collections;
using GuildRoom;
using static FurnitureData;
using static StringTable;
using static StringTable.TableData;

/// <summary>Offers what is in the store and may come to a place.</summary>
public abstract class RoomEditPlacementControllerBase : RoomEditFurnitureSelectControllerBase
{
    public override string frameTitle => GetStringTable(GuildRoomUI121, GetPlacementInfo(category)?.name ?? "");

    protected abstract PlacementCategory category { get; }

    /// <summary>Whether the place may also stay empty.</summary>
    protected virtual bool canBeEmpty => false;

    protected virtual bool CanTake(FurnitureElement kind) => !kind.is_pattern && (kind.placement_category & category) != 0;

    /// <summary>Puts a piece there. It is in the store until then, and what was there goes into the store.</summary>
    protected abstract IEnumerator Place(Furniture chosen);

    protected override void SetText()
    {
        contentView.placeButtonLabel.Value = GetStringTable(GuildRoomUI120);
        contentView.removeButton.Object.Active = false;
        contentView.ShowChoices(ofCategory: false, ofOrder: true);
    }

    protected override void SetList()
    {
        contentView.ClearBars();
        if (canBeEmpty)
            AddBar(new Furniture(), NameOf(null));
        var roomType = param.editManager.roomTypeId;
        foreach (var piece in InOrder(param.warehouseManager.FindAll(kind => CanTake(kind) && kind.CheckSupportRoomType(roomType)), piece => piece))
            AddBar(piece, NameOf(piece), piece);
        contentView.noneLabel.Object.Active = !contentView.barInstanceList.Any(bar => bar.data is Furniture { id: > 0 });
        OnClickFurnitureBar(contentView.barInstanceList.FirstOrDefault());
    }

    protected override void Show(RoomEditItemBar? bar)
    {
        var piece = bar?.data as Furniture;
        Describe(piece);
        contentView.placeButton.Interactable = piece is not null;
        if (piece is { id: > 0 })
            Preview(piece);
        else
            contentView.PreviewNothing();
    }

    protected override void OnClickPlace() => Run(PlaceTask, Close);

    protected override IEnumerator PlaceTask()
    {
        if (selectedBar?.data is Furniture chosen)
            yield return Place(chosen);
    }

    /// <summary>A piece is heard when it comes to its place, or when the place becomes empty.</summary>
    protected static void PlaySound(Furniture chosen) => SoundManager.AddWorkSound(chosen.id > 0 ? "Sound/311_SET_DOWN" : "Sound/312_LIFT");

    /// <summary>Waits until the room has taken something up, which it always tells.</summary>
    protected static IEnumerator Wait(Action<Action> place)
    {
        var isDone = false;
        place(() => isDone = true);
        yield return new Until(() => isDone);
    }
}
