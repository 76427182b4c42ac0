using GuildRoom;

namespace GuildRoomEdit;

public partial class EditManager
{
    public void RemovalCeilingFurniture(int placement_no) => Empty(m_ceilings.GetValueOrDefault(placement_no));
    public void RemovalWallFurniture(int placement_no) => Empty(m_walls.GetValueOrDefault(placement_no));

    public void RemovalFloorFurniture(long uid)
    {
        Empty(m_floors.GetValueOrDefault(uid));
        m_floors.Remove(uid);
    }

    public void RemovalAccessoryFurniture(long uid)
    {
        Empty(m_accessorys.GetValueOrDefault(uid));
        m_accessorys.Remove(uid);
    }

    public void RemovalFurniture(SceneObject display_object)
    {
        if (Places.FirstOrDefault(place => place.model?.Object == display_object) is { } place)
            RemovalFurniture(place.furniture.uid);
    }

    public void RemovalFurniture(long uid)
    {
        foreach (var slot in m_ceilings.Values.Concat(m_walls.Values))
        {
            if (slot.furniture.id > 0 && slot.furniture.uid == uid)
                Empty(slot);
        }
        RemovalFloorFurniture(uid);
        RemovalAccessoryFurniture(uid);
    }

    public void ClearCeilingFurniture() => Array.ForEach([.. m_ceilings.Keys], RemovalCeilingFurniture);
    public void ClearWallFurniture() => Array.ForEach([.. m_walls.Keys], RemovalWallFurniture);
    public void ClearFloorFurniture() => Array.ForEach([.. m_floors.Keys], RemovalFloorFurniture);

    void Empty(FurniturePlace? place)
    {
        if (place is null)
            return;
        foreach (var accessory in (place.model?.furniture ?? place.furniture).accessorys)
            RemovalAccessoryFurniture(accessory.furniture.uid);
        DestroyFurnitureObject(place.model);
        place.furniture = new Furniture();
        place.model = null;
    }
}
