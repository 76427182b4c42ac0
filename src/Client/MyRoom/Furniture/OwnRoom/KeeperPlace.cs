using System.Collections;
using GuildRoomEdit;

namespace MyRoomEdit;

/// <summary>Moves the housekeeper NPC of a player's house aside if furniture stands at his position.</summary>
public static class KeeperPlace
{
    static readonly (int x, int y)[] Ways = [(1, 0), (-1, 0), (0, 1), (0, -1)];

    /// <summary>Waits until the housekeeper NPC has appeared, then moves him if furniture is in his way. Carpets do not count.</summary>
    public static IEnumerator StepAside(IFurnitureMoveManager floor, FloorPlaceInfo[] furniture)
    {
        NPCController? keeper = null;
        yield return new Until(() => (keeper = SceneManager.npcManager.Find(npc => npc is { isRendering: true, NpcElement.npcType: NPCType.MyRoom })) is not null);
        foreach (var piece in furniture.Where(piece => piece.furniture.furniture_element is { type_category: not FurnitureData.TypeCategory.kCarpet }))
            floor.AddFloorPlaceInfo(piece);
        var place = keeper!.Transform.Position;
        var row = keeper.NpcElement;
        if (Find(floor.converter, place) is { } free)
            keeper.SetPositionImmediate(free with { Y = place.Y }, new(0, row.directionY, 0));
    }

    /// <summary>
    /// Returns the centre of the nearest free cell that can be reached from the door, which is in the middle of the last row. The cell in
    /// front of the returned one must be free as well, so that furniture does not hide the housekeeper.
    /// </summary>
    public static Vector3? Find(Grid3DConverter floor, Vector3 wanted)
    {
        var world = floor.grid_world;
        var toMiddle = new Vector3(floor.grid_size, 0, -floor.grid_size) / 2;
        var reached = new HashSet<(int x, int y)>();
        var next = new Queue<(int x, int y)>([(-1, world.field_bottom), (0, world.field_bottom)]);
        while (next.TryDequeue(out var cell))
        {
            var block = new GridBlock { grids = [[true]], x = cell.x, y = cell.y, category = byte.MaxValue };
            if (world.IsOverWall(block, 0, 0) != 0 || world.IsOverlapping(block) || !reached.Add(cell))
                continue;
            foreach (var (x, y) in Ways)
                next.Enqueue((cell.x + x, cell.y + y));
        }
        return reached.Where(cell => reached.Contains((cell.x, cell.y + 1))).Select(cell => (Vector3?)(floor.GetPosition(cell.x, cell.y) + toMiddle))
            .MinBy(place => Vector3.DistanceSquared(place!.Value, wanted));
    }
}
