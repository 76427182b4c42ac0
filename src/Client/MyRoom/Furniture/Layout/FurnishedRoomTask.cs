using System.Collections;

namespace GuildRoomEdit;

/// <summary>Builds the furniture of a room from the server's data when the player enters it.</summary>
public abstract class FurnishedRoomTask : RoomTask
{
    /// <summary>Ambient light inside the room. Walls keep the sun out, but reflect light from the windows.</summary>
    static readonly Color Indoors = new(0.34f, 0.32f, 0.285f);

    /// <summary>
    /// Layout of the room's furniture. If it could not be loaded, only the default coverings, such as the wallpaper, are shown.
    /// </summary>
    protected PlacementData? placement { get; set; }

    protected abstract IDefaultPatternManager Defaults { get; }
    protected abstract IPlacementFurnitureManager Reader { get; }

    public override IEnumerator Init()
    {
        yield return Reader.GetPlacementFurniture(room => placement = room);
    }

    /// <summary>
    /// Paths of all furniture models. They are loaded together with the map, so that the furniture does not appear piece by piece.
    /// </summary>
    public override string[] GetLoadResourcePaths() =>
        [.. (placement ?? Bare).furnitures.Select(piece => piece.furniture_element is { } row ? GetResourcePath(row) : "").Where(path => path.Length > 0).Distinct()];

    /// <summary>Returns the path of a furniture model for this type of room.</summary>
    protected abstract string GetResourcePath(FurnitureElement furniture);

    /// <summary>Places all furniture as soon as its footprints are loaded.</summary>
    protected void Build(EditManager editor, IFurnitureMoveManager floor, Action then)
    {
        SceneSettings.AmbientLight = Indoors;
        // Extends the shadow distance to the whole room. Otherwise the sun would shine through the roof.
        var world = floor.converter.grid_world;
        SceneSettings.ShadowDistance = Math.Max(SceneSettings.UsualShadowDistance, (world.field_bottom - world.field_top) * 0.75f);
        editor.converter = floor.converter;
        GridLoader.LoadGridStart(() =>
        {
            // Does nothing if the player has left the room while the footprints were loading.
            if (!editor.Exists())
                return;
            PlacementFurniture.PlacementStart(placement ?? Bare, editor);
            then();
        });
    }

    /// <summary>Tells the player why the room cannot be furnished.</summary>
    protected static IEnumerator Explain(StringTable.TableData reason)
    {
        yield return new Until(() => !NetManager.inst.isLoginWorking);
        if (NetManager.inst.isLogin)
            yield return OkDialog.Tell(StringTable.TableData.GuildRoomUI90, reason);
    }

    /// <summary>
    /// Restores layout changes that were not published when the connection was lost. Furniture that the player no longer has is left out.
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
