using static FurnitureData;

namespace MyRoomEdit;

/// <summary>Furniture of a player's house. The furniture slots depend on the size of the house.</summary>
public sealed class EditManager : GuildRoomEdit.EditManager
{
    MyRoomTypeElement? m_room_type_element;

    public override int roomTypeId => m_room_type_element?.myroom_type_id ?? 0;

    MyRoomSizeElement? Size => m_room_type_element?.room_size_element;

    public static new EditManager Create() => new SceneObject("MyRoomEditManager").Add<EditManager>();

    /// <summary>Sets the type of the house. Must be called before all other methods.</summary>
    public void SetRoomType(int roomType)
    {
        m_room_type_element = GlobalResources.instance.myRoomTypeData.Find(roomType);
        AddPlaces();
    }

    protected override int GetNumberPlaced(PlacementCategory category) =>
        Size is { } size ? GlobalResources.instance.myRoomFurniturePlacementData.GetNumberPlaced(size.id, category) : 0;

    protected override FurniturePlacementElement? FindPlace(int placement_no, PlacementCategory category) =>
        Size is { } size ? GlobalResources.instance.myRoomFurniturePlacementData.Find(size.id, placement_no, category) : null;

    protected override string GetResourcePath(FurnitureElement furniture) => Size?.GetResourcePath(furniture) ?? furniture.resource_path;
}
