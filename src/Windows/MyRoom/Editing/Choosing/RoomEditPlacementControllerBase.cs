using System.Collections;
using GuildRoom;
using static FurnitureData;
using static StringTable;
using static StringTable.TableData;

/// <summary>Base class of windows that list the furniture in the storeroom that fits the chosen spot.</summary>
public abstract class RoomEditPlacementControllerBase : RoomEditFurnitureSelectControllerBase
{
    public override string frameTitle => GetStringTable(GuildRoomUI121, GetPlacementInfo(category)?.name ?? "");

    protected abstract PlacementCategory category { get; }

    /// <summary>Whether the spot can be left empty.</summary>
    protected virtual bool canBeEmpty => false;

    protected virtual bool CanTake(FurnitureElement kind) => !kind.is_pattern && (kind.placement_category & category) != 0;

    /// <summary>Puts a piece of furniture on its spot. The previous one goes to the storeroom.</summary>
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

    /// <summary>Plays the sound for setting a piece down, or for lifting it if the spot becomes empty.</summary>
    protected static void PlaySound(Furniture chosen) => SoundManager.AddWorkSound(chosen.id > 0 ? "Sound/311_SET_DOWN" : "Sound/312_LIFT");

    /// <summary>Waits until the room reports that it shows the change.</summary>
    protected static IEnumerator Wait(Action<Action> place)
    {
        var isDone = false;
        place(() => isDone = true);
        yield return new Until(() => isDone);
    }
}
