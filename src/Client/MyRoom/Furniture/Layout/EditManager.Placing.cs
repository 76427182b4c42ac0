using GuildRoom;
using static FurnitureData;

namespace GuildRoomEdit;

public partial class EditManager
{
    public void PlacementCeilingFurniture(Action callback, int placement_no, Furniture furniture) =>
        Hang(m_ceilings, PlacementCategory.kCeiling, placement_no, furniture, _ => callback());

    public void PlacementWallFurniture(Action callback, int placement_no, Furniture furniture) =>
        Hang(m_walls, PlacementCategory.kWall, placement_no, furniture, _ => callback());

    public void PlacementStartCeilingAndAccessoryFurniture(int placement_no, Furniture furniture) =>
        Hang(m_ceilings, PlacementCategory.kCeiling, placement_no, furniture, AddAccessories);

    public void PlacementStartWallAndAccessoryFurniture(int placement_no, Furniture furniture) =>
        Hang(m_walls, PlacementCategory.kWall, placement_no, furniture, AddAccessories);

    public void PlacementFloorFurniture(Action callback, FloorPlaceInfo place) => Stand(place, _ => callback());
    public void PlacementStartFloorAndAccessoryFurniture(FloorPlaceInfo place) => Stand(place, AddAccessories);

    public void PlacementFloorFurniture(FloorPlaceInfo place, SceneObject display_object)
    {
        var model = display_object.GetOrAdd<FurnitureObject>();
        var floor = FloorOf(place);
        if (floor.model != model)
        {
            DestroyFurnitureObject(floor.model);
            Register(display_object);
        }
        floor.model = model;
        display_object.SetParent(Object);
        model.furniture = place.furniture;
        model.SetCollider();
        Put(model, place);
    }

    public void PlacementAccessory(Action callback, Transform? location, Accessory accessory)
    {
        RemovalAccessoryFurniture(accessory.furniture.uid);
        var place = m_accessorys[accessory.furniture.uid] = new();
        Fill(place, accessory.furniture, Vector3.Zero, 0, model =>
        {
            // Removes the model again if its slot no longer exists, for example because the piece of furniture below was removed meanwhile.
            if (model is not null && location?.Object.Exists() == true)
            {
                model.Object.SetParent(location.Object);
                model.Transform.Place(Vector3.Zero, Angles.Yaw(accessory.angle), Vector3.One);
            }
            else if (model is not null)
                RemovalAccessoryFurniture(accessory.furniture.uid);
            callback();
        });
    }

    void SetPattern(FurniturePlace pattern, Furniture furniture) => Fill(pattern, furniture, Vector3.Zero, 0, _ => { });

    void Hang(SortedDictionary<int, FurniturePlace> slots, PlacementCategory category, int placement_no, Furniture furniture, Action<FurnitureObject?> then)
    {
        if (FindPlace(placement_no, category) is not { } row)
        {
            Log.Warning("room", $"There is no place {placement_no} for {furniture.id} ({category}).");
            then(null);
            return;
        }
        if (!slots.TryGetValue(placement_no, out var place))
        {
            place = new();
            slots.Add(placement_no, place);
        }
        Fill(place, furniture, row.position, row.angle, then);
    }

    void Stand(FloorPlaceInfo place, Action<FurnitureObject?> then)
    {
        var floor = FloorOf(place);
        if (floor.model is { } model)
        {
            Put(model, place);
            then(model);
        }
        else
            Fill(floor, place.furniture, place.GetPosition(converter), place.angle, then);
    }

    FloorObject FloorOf(FloorPlaceInfo place)
    {
        if (!m_floors.TryGetValue(place.furniture.uid, out var floor))
        {
            floor = new(place);
            m_floors.Add(place.furniture.uid, floor);
        }
        floor.place_info = place;
        floor.furniture = place.furniture;
        return floor;
    }

    void Put(FurnitureObject model, FloorPlaceInfo place) => model.Transform.Place(place.GetPosition(converter), Angles.Yaw(place.angle), Vector3.One);

    void AddAccessories(FurnitureObject? model)
    {
        foreach (var accessory in model?.furniture.accessorys ?? [])
            PlacementAccessory(() => { }, model!.GetLocation(accessory.placement_no), accessory);
    }

    /// <summary>Puts a piece of furniture into a slot. The callback is always called, with the model if there is one.</summary>
    void Fill(FurniturePlace place, Furniture furniture, Vector3 position, float angle, Action<FurnitureObject?> then)
    {
        place.furniture = furniture;
        if (furniture.id < 1)
        {
            Empty(place);
            then(null);
            return;
        }
        SetFurnitureStart(model =>
        {
            // Another piece of furniture was put into this slot while this model was loading, so the model is not used.
            if (place.furniture != furniture)
            {
                DestroyFurnitureObject(model);
                model = null;
            }
            else if (model is not null || furniture.furniture_element is not { is_pattern: true })
            {
                DestroyFurnitureObject(place.model);
                place.model = model;
                model?.SetCollider();
            }
            then(model);
        }, furniture, position, angle);
    }
}
