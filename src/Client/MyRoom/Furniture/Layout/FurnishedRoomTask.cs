using System.Collections;

namespace GuildRoomEdit;

/// <summary>Builds the furniture of a room when the player enters it, as it is on the server.</summary>
public abstract class FurnishedRoomTask : RoomTask
{
    /// <summary>Light inside the room. Walls keep the sun out, but reflect light from the windows.</summary>
    static readonly Color Indoors = new(0.34f, 0.32f, 0.285f);

    /// <summary>Layout of the room. If it could not be loaded, only the default coverings are shown.</summary>
    protected PlacementData? placement { get; set; }

    protected abstract IDefaultPatternManager Defaults { get; }
    protected abstract IPlacementFurnitureManager Reader { get; }

    public override IEnumerator Init()
    {
        yield return Reader.GetPlacementFurniture(room => placement = room);
    }

    /// <summary>Models of all furniture. They load together with the map, so that they do not appear one by one.</summary>
    public override string[] GetLoadResourcePaths() =>
        [.. (placement ?? Bare).furnitures.Select(piece => piece.furniture_element is { } row ? GetResourcePath(row) : "").Where(path => path.Length > 0).Distinct()];

    /// <summary>Path of a piece's model in this kind of room.</summary>
    protected abstract string GetResourcePath(FurnitureElement furniture);

    /// <summary>Places all furniture as soon as the footprints are loaded.</summary>
    protected void Build(EditManager editor, IFurnitureMoveManager floor, Action then)
    {
        SceneSettings.AmbientLight = Indoors;
        // Shadows must reach across the whole room, or the sun would shine through the roof.
        var world = floor.converter.grid_world;
        SceneSettings.ShadowDistance = Math.Max(SceneSettings.UsualShadowDistance, (world.field_bottom - world.field_top) * 0.75f);
        editor.converter = floor.converter;
        GridLoader.LoadGridStart(() =>
        {
            // The player may have left the room while the footprints were loading.
            if (!editor.Exists())
                return;
            PlacementFurniture.PlacementStart(placement ?? Bare, editor);
            then();
        });
    }

    /// <summary>Tells an arriving player why the room cannot be furnished.</summary>
    protected static IEnumerator Explain(StringTable.TableData reason)
    {
        yield return new Until(() => !NetManager.inst.isLoginWorking);
        if (NetManager.inst.isLogin)
            yield return OkDialog.Tell(StringTable.TableData.GuildRoomUI90, reason);
    }

    /// <summary>
    /// Restores changes that were not published when the connection was lost, except for furniture that the player no longer has.
    /// </summary>
    protected static PlacementData Resume(PlacementData meant, PlacementData published, FurnitureWarehouseManager store)
    {
        foreach (var piece in published.furnitures.Where(piece => piece.uid > 0))
            store.Add(new() { id = piece.id, uid = piece.uid });
        var room = meant.Keep(piece => piece.uid == 0 || store.Find(own => own.uid == piece.uid) is not null, published);
        Array.ForEach([.. room.furnitures], store.Remove);
        return room;
    }

    PlacementData Bare => MyRoomEdit.PlacementFurnitureManager.Arrange([], Defaults);
}
