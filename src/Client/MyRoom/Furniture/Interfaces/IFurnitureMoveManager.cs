using GuildRoom;

namespace GuildRoomEdit;

/// <summary>
/// Lets the player move a piece of furniture over the floor. In each frame, call <see cref="Update"/> and then <see cref="CanPlacement"/>.
/// </summary>
public interface IFurnitureMoveManager
{
    IEditManager edit_manager { set; }
    GridWorld grid_world { get; }
    Grid3DConverter converter { get; }

    /// <summary>Registers a piece of furniture that already stands on the floor.</summary>
    void AddFloorPlaceInfo(FloorPlaceInfo place);

    void MovementSrart(Furniture furniture, SceneObject display_object);
    void Update();

    /// <summary>Whether the piece of furniture fits at its current position.</summary>
    bool CanPlacement();

    void PlacementFurniture();

    /// <summary>
    /// Cancels the movement: the piece of furniture returns to its earlier position, or is removed if it is new in the room.
    /// </summary>
    void PlacementCancel();

    void Remove(long uid);
    void Clear();
    void Rotate90();
}
