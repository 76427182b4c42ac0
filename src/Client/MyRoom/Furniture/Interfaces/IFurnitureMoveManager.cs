using GuildRoom;

namespace GuildRoomEdit;

/// <summary>Lets the player push a piece over the floor. While it moves: each frame <see cref="Update"/>, then <see cref="CanPlacement"/>.</summary>
public interface IFurnitureMoveManager
{
    IEditManager edit_manager { set; }
    GridWorld grid_world { get; }
    Grid3DConverter converter { get; }

    /// <summary>Takes note of a piece that stands on the floor already.</summary>
    void AddFloorPlaceInfo(FloorPlaceInfo place);

    void MovementSrart(Furniture furniture, SceneObject display_object);
    void Update();

    /// <summary>Whether it may stand where it is.</summary>
    bool CanPlacement();

    void PlacementFurniture();

    /// <summary>Puts it back to where it stood. A new one goes.</summary>
    void PlacementCancel();

    void Remove(long uid);
    void Clear();
    void Rotate90();
}
