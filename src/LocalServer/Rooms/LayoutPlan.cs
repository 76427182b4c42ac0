using static FurnitureData;
using static ServerApiResult;

namespace LocalServer;

/// <summary>How somebody means to furnish his home. It is put together piece by piece, and counts when it is kept: all of it or nothing.</summary>
sealed class LayoutPlan
{
    const int Quarter = 90, FullTurn = 360;

    readonly record struct Piece(FurnitureElement Kind, FurnitureSpot Spot)
    {
        /// <summary>Whether it counts among the things for which there is only so much room: those on the floor, and those on others.</summary>
        public bool Stands => Kind is { is_pattern: false, placement_category: PlacementCategory.kFloor };
    }

    readonly Server server;
    readonly Character owner;
    readonly Dictionary<long, Piece> pieces = [];

    /// <summary>Begins with the home as it is.</summary>
    public LayoutPlan(Server server, Character owner)
    {
        (this.server, this.owner) = (server, owner);
        foreach (var item in server.Items.In((int)InventoryType.MYROOM_LAYOUT, owner))
        {
            if (KindOf(item) is { } kind)
                pieces.Add(item.Uid, new(kind, item.Spot ?? new()));
        }
    }

    public ServerApiResult Put(Item item, FurnitureSpot spot)
    {
        if (KindOf(item) is not { } kind || !Fits(new(kind, spot)))
            return GAMEAPIRESULT_MYROOM_INVALID_LAYOUT_TYPE;
        var piece = new Piece(kind, spot);
        if (piece.Stands && !pieces.ContainsKey(item.Uid) && pieces.Values.Count(other => other.Stands) >= server.Get<MyRooms>().MostThings(owner.MyRoom!))
            return GAMEAPIRESULT_MYROOM_LAYOUT_MAX;
        // A surface has one covering.
        if (kind.is_pattern)
            PutAway(other => other.Kind.type_category == kind.type_category);
        pieces[item.Uid] = piece;
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Puts a piece into the store, with all that stands on it. False if it stood nowhere.</summary>
    public bool PutAway(long uid)
    {
        if (!pieces.Remove(uid))
            return false;
        PutAway(other => other.Spot.Parent == uid);
        return true;
    }

    /// <summary>Puts away what does not fit into the home any more, because that has become another one.</summary>
    public void Refit() => PutAway(piece => !Fits(piece));

    public void Clear() => pieces.Clear();

    public ServerApiResult Keep()
    {
        if (!pieces.Values.All(Fits) || !IsClear())
            return GAMEAPIRESULT_MYROOM_INVALID_LAYOUT_TYPE;
        var owned = Owned();
        // What was sold meanwhile stands nowhere.
        if (pieces.Keys.Except(owned.Select(item => item.Uid)).Any())
            return GAMEAPIRESULT_MYROOM_NOT_FOUND_IN_THE_GARAGE;
        Save(owned);
        return GAMEAPIRESULT_OK;
    }

    public void Save() => Save(Owned());

    void Save(List<Item> owned) => server.Database.Together(() =>
    {
        foreach (var item in owned)
        {
            var spot = pieces.TryGetValue(item.Uid, out var piece) ? piece.Spot : null;
            var place = (int)(spot is null ? InventoryType.MYROOM_FURNITURE : InventoryType.MYROOM_LAYOUT);
            if ((item.Place, item.Spot) == (place, spot))
                continue;
            (item.Place, item.Spot) = (place, spot);
            server.Items.Save(item);
        }
    });

    List<Item> Owned() => [.. server.Items.In((int)InventoryType.MYROOM_LAYOUT, owner), .. server.Items.In((int)InventoryType.MYROOM_FURNITURE, owner)];

    FurnitureElement? KindOf(Item item) => server.Tables.furnitureData.Find(item.No);

    void PutAway(Func<Piece, bool> match)
    {
        foreach (var (uid, _) in pieces.Where(piece => match(piece.Value)).ToArray())
            PutAway(uid);
    }

    bool Fits(Piece piece)
    {
        var (kind, spot) = piece;
        if (spot.Parent > 0)
            return kind.on_pedestal && spot.PlaceOnParent > 0 && pieces.TryGetValue(spot.Parent, out var parent) && parent.Kind.is_peddestal;
        return server.Tables.myRoomTypeData.Find(owner.MyRoom?.Type ?? 0) is { room_size_element: { } size } type && kind.CheckSupportRoomType(type.myroom_type_id)
            && (kind.is_pattern || (kind.placement_category == PlacementCategory.kFloor ? IsOnFloor(kind, size, spot)
                : server.Tables.myRoomFurniturePlacementData.Find(size.id, spot.X, kind.placement_category) is not null));
    }

    static bool IsOnFloor(FurnitureElement kind, MyRoomSizeElement size, FurnitureSpot spot)
    {
        // Far numbers would run over while they are counted.
        if (spot.Angle is < 0 or >= FullTurn || spot.Angle % Quarter != 0 || Math.Abs((long)spot.X) > size.grid_count_x || Math.Abs((long)spot.Y) > size.grid_count_y)
            return false;
        var floor = new GridWorld();
        floor.SetSize(size.grid_count_x, size.grid_count_y);
        return floor.IsOverWall(BlockOf(kind, spot), 0, 0) == 0;
    }

    /// <summary>Whether nothing stands in the way of anything else. That is asked at the end, since two pieces that change places meet on their way.</summary>
    bool IsClear()
    {
        var (floor, taken) = (new GridWorld(), new HashSet<(PlacementCategory, long, int)>());
        foreach (var (uid, (kind, spot)) in pieces)
        {
            if (kind.is_pattern)
                continue;
            if (spot.Parent == 0 && kind.placement_category == PlacementCategory.kFloor)
            {
                var block = BlockOf(kind, spot);
                if (floor.IsOverlapping(block))
                    return false;
                floor.AddBlock(uid, block);
            }
            else if (!taken.Add((kind.placement_category, spot.Parent, spot.Parent > 0 ? spot.PlaceOnParent : spot.X)))
                return false;
        }
        return true;
    }

    static GridBlock BlockOf(FurnitureElement kind, FurnitureSpot spot) => new() { grids = kind.grid, x = spot.X, y = spot.Y, angle = spot.Angle, category = kind.grid_category };
}
