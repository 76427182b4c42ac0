using GuildRoom;
using static FurnitureData;

namespace GuildRoomEdit;

/// <summary>
/// Furniture of a room, with its positions and models. Types of rooms differ in their furniture slots and in the furniture that fits.
/// </summary>
public partial class EditManager : Component, IEditManager
{
    const string HallSuffix = "_g";

    readonly FurniturePlace m_ceiling_pattern = new(), m_wall_pattern = new(), m_floor_pattern = new();
    readonly SortedDictionary<int, FurniturePlace> m_ceilings = [], m_walls = [];
    readonly Dictionary<long, FloorObject> m_floors = [];
    readonly Dictionary<long, FurniturePlace> m_accessorys = [];

    public Grid3DConverter converter { private get; set; } = new();

    public virtual int roomTypeId => 0;

    public int placement_floor_count => m_floors.Count + m_floors.Values.Sum(floor => floor.furniture.accessorys.Count(accessory => accessory.furniture.id >= 1));

    public Furniture ceiling_pattern { get => m_ceiling_pattern.furniture; set => SetPattern(m_ceiling_pattern, value); }
    public Furniture wall_pattern { get => m_wall_pattern.furniture; set => SetPattern(m_wall_pattern, value); }
    public Furniture floor_pattern { get => m_floor_pattern.furniture; set => SetPattern(m_floor_pattern, value); }

    public CeilingWallPlaceInfo[] ceiling_furnitures => [.. m_ceilings.Select(slot => new CeilingWallPlaceInfo(slot.Value.furniture, slot.Key))];
    public CeilingWallPlaceInfo[] wall_furnitures => [.. m_walls.Select(slot => new CeilingWallPlaceInfo(slot.Value.furniture, slot.Key))];
    public FloorPlaceInfo[] floor_furnitures => [.. m_floors.Values.Select(floor => floor.place_info)];

    IEnumerable<FurniturePlace> Places => [.. m_ceilings.Values, .. m_walls.Values, .. m_floors.Values, .. m_accessorys.Values];

    /// <summary>Returns the path of a furniture model in guild halls. Coverings, such as wallpaper, have a special size there.</summary>
    public static string GetHallPath(FurnitureElement furniture) => furniture.resource_path + (furniture.is_pattern ? HallSuffix : "");

    public static EditManager Create() => new SceneObject("GuildRoomEditManager").Add<EditManager>();

    public Furniture? GetCeilingFurniture(int placement_no) => Of(m_ceilings, placement_no);
    public Furniture? GetWallFurniture(int placement_no) => Of(m_walls, placement_no);
    public FloorPlaceInfo? GetFloorFurniture(long uid) => m_floors.GetValueOrDefault(uid)?.place_info;
    public FloorPlaceInfo? GetFloorFurniture(SceneObject display_object) => m_floors.Values.FirstOrDefault(floor => floor.model?.Object == display_object)?.place_info;
    public SceneObject? GetFloorFurnitureObject(long uid) => m_floors.GetValueOrDefault(uid)?.model?.Object;
    public FurnitureObject? GetFurnitureObject(long uid) => Places.FirstOrDefault(place => place.furniture.id > 0 && place.furniture.uid == uid)?.model;

    public int GetRestFloorFurniturePlacementCount(int max) =>
        Math.Max(0, max - m_floors.Count - m_ceilings.Values.Concat(m_walls.Values).Concat(m_floors.Values).Sum(place => place.furniture.GetAccessoryCount()));

    protected override void OnCreate() => AddPlaces();

    /// <summary>Creates the furniture slots on walls and ceiling. All of them are empty.</summary>
    protected void AddPlaces()
    {
        foreach (var (slots, category) in new[] { (m_ceilings, PlacementCategory.kCeiling), (m_walls, PlacementCategory.kWall) })
        {
            for (var no = 1; no <= GetNumberPlaced(category); no++)
                slots.TryAdd(no, new());
        }
    }

    protected virtual int GetNumberPlaced(PlacementCategory category) => GlobalResources.instance.furniturePlacementData.GetNumberPlaced(category);
    protected virtual FurniturePlacementElement? FindPlace(int placement_no, PlacementCategory category) =>
        GlobalResources.instance.furniturePlacementData.Find(placement_no, category);
    protected virtual string GetResourcePath(FurnitureElement furniture) => GetHallPath(furniture);

    static Furniture? Of(SortedDictionary<int, FurniturePlace> slots, int placement_no) =>
        slots.GetValueOrDefault(placement_no)?.furniture is { id: > 0 } furniture ? furniture : null;
}
