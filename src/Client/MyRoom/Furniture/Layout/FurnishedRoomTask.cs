using System.Collections;

namespace GuildRoomEdit;

/// <summary>Furnishes a room into which the player comes, as the server has it.</summary>
public abstract class FurnishedRoomTask : RoomTask
{
    /// <summary>Walls keep the sun out and throw the light of its windows to each other.</summary>
    static readonly Color Indoors = new(0.34f, 0.32f, 0.285f);

    /// <summary>What stands where. If the room could not be read, only its usual coverings are seen.</summary>
    protected PlacementData? placement { get; set; }

    protected abstract IDefaultPatternManager Defaults { get; }
    protected abstract IPlacementFurnitureManager Reader { get; }

    public override IEnumerator Init()
    {
        yield return Reader.GetPlacementFurniture(room => placement = room);
    }

    /// <summary>All that stands there loads with the map, so that nobody sees it come.</summary>
    public override string[] GetLoadResourcePaths() =>
        [.. (placement ?? Bare).furnitures.Select(piece => piece.furniture_element is { } row ? GetResourcePath(row) : "").Where(path => path.Length > 0).Distinct()];

    /// <summary>The model of a piece in this room.</summary>
    protected abstract string GetResourcePath(FurnitureElement furniture);

    /// <summary>Puts everything into its place as soon as the footprints are there.</summary>
    protected void Build(EditManager editor, IFurnitureMoveManager floor, Action then)
    {
        SceneSettings.AmbientLight = Indoors;
        // Where shadows end, the sun would shine through the roof.
        var world = floor.converter.grid_world;
        SceneSettings.ShadowDistance = Math.Max(SceneSettings.UsualShadowDistance, (world.field_bottom - world.field_top) * 0.75f);
        editor.converter = floor.converter;
        GridLoader.LoadGridStart(() =>
        {
            // If the player has left meanwhile, this is another field.
            if (!editor.Exists())
                return;
            PlacementFurniture.PlacementStart(placement ?? Bare, editor);
            then();
        });
    }

    /// <summary>Tells an arriving player why furnishing is not possible.</summary>
    protected static IEnumerator Explain(StringTable.TableData reason)
    {
        yield return new Until(() => !NetManager.inst.isLoginWorking);
        if (NetManager.inst.isLogin)
            yield return OkDialog.Tell(StringTable.TableData.GuildRoomUI90, reason);
    }

    /// <summary>Goes on with what the player had not published when his connection broke, as far as he still has it.</summary>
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
