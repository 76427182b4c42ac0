using static FurnitureData;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Draft of a room's new layout. It is changed piece by piece, and then saved either completely or not at all.</summary>
sealed class LayoutPlan
{
    const int Quarter = 90, FullTurn = 360;

    readonly record struct Piece(FurnitureElement Kind, FurnitureSpot Spot)
    {
        /// <summary>
        /// Whether a piece of furniture counts towards the limit: all pieces on the floor count, and those that stand on them.
        /// </summary>
        public bool Stands => Kind is { is_pattern: false, placement_category: PlacementCategory.kFloor };
    }

    readonly Server _server;
    readonly IFurnishedRoom _room;
    readonly Dictionary<long, Piece> _pieces = [];

    /// <summary>Starts a draft with the current furniture of the room.</summary>
    public LayoutPlan(Server server, IFurnishedRoom room)
    {
        _server = server;
        _room = room;
        foreach (var item in server.Items.In((int)room.Layout, room.Owner))
        {
            if (KindOf(item) is { } kind)
                _pieces.Add(item.Uid, new(kind, item.Spot ?? new()));
        }
    }

    public ServerApiResult Put(Item item, FurnitureSpot spot)
    {
        if (KindOf(item) is not { } kind || !Fits(new(kind, spot)))
            return GAMEAPIRESULT_MYROOM_INVALID_LAYOUT_TYPE;
        var piece = new Piece(kind, spot);
        if (piece.Stands && !_pieces.ContainsKey(item.Uid) && _pieces.Values.Count(other => other.Stands) >= _room.MostThings)
            return GAMEAPIRESULT_MYROOM_LAYOUT_MAX;
        // Each surface has only one covering, such as a wallpaper, so the former covering is put into storage.
        if (kind.is_pattern)
            PutAway(other => other.Kind.type_category == kind.type_category);
        _pieces[item.Uid] = piece;
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Puts a piece into storage, with everything that stands on it. Returns false if it was not placed.</summary>
    public bool PutAway(long uid)
    {
        if (!_pieces.Remove(uid))
            return false;
        PutAway(other => other.Spot.Parent == uid);
        return true;
    }

    /// <summary>Puts all pieces into storage that no longer fit after the room type has changed.</summary>
    public void Refit() => PutAway(piece => !Fits(piece));

    public void Clear() => _pieces.Clear();

    public ServerApiResult Keep()
    {
        if (!_pieces.Values.All(Fits) || !IsClear())
            return GAMEAPIRESULT_MYROOM_INVALID_LAYOUT_TYPE;
        var owned = Owned();
        // Refuses the layout if it contains a piece of furniture that was sold in the meantime.
        if (_pieces.Keys.Except(owned.Select(item => item.Uid)).Any())
            return GAMEAPIRESULT_MYROOM_NOT_FOUND_IN_THE_GARAGE;
        Save(owned);
        return GAMEAPIRESULT_OK;
    }

    public void Save() => Save(Owned());

    void Save(List<Item> owned) => _server.Database.Transact(() =>
    {
        foreach (var item in owned)
        {
            var spot = _pieces.TryGetValue(item.Uid, out var piece) ? piece.Spot : null;
            var place = (int)(spot is null ? _room.Store : _room.Layout);
            if ((item.Place, item.Spot) == (place, spot))
                continue;
            item.Place = place;
            item.Spot = spot;
            _server.Items.Save(item);
        }
    });

    List<Item> Owned() => [.. _server.Items.In((int)_room.Layout, _room.Owner), .. _server.Items.In((int)_room.Store, _room.Owner)];

    FurnitureElement? KindOf(Item item) => _server.Tables.furnitureData.Find(item.No);

    void PutAway(Func<Piece, bool> match)
    {
        foreach (var (uid, _) in _pieces.Where(piece => match(piece.Value)).ToArray())
            PutAway(uid);
    }

    bool Fits(Piece piece)
    {
        var (kind, spot) = piece;
        if (spot.Parent > 0)
            return kind.on_pedestal && spot.PlaceOnParent > 0 && _pieces.TryGetValue(spot.Parent, out var parent) && parent.Kind.is_peddestal;
        return _room.Takes(kind) && (kind.is_pattern
            || (kind.placement_category == PlacementCategory.kFloor ? IsOnFloor(kind, spot) : _room.HasPlace(kind.placement_category, spot.X)));
    }

    bool IsOnFloor(FurnitureElement kind, FurnitureSpot spot)
    {
        // Rejects positions far outside the room at once, because calculating with them could overflow.
        if (spot.Angle is < 0 or >= FullTurn || spot.Angle % Quarter != 0 || Math.Abs((long)spot.X) > _room.Columns || Math.Abs((long)spot.Y) > _room.Rows)
            return false;
        var floor = new GridWorld();
        floor.SetSize(_room.Columns, _room.Rows);
        return floor.IsOverWall(BlockOf(kind, spot), 0, 0) == 0;
    }

    /// <summary>
    /// Whether no pieces overlap. This is checked only at the end, because two pieces that swap positions overlap in between.
    /// </summary>
    bool IsClear()
    {
        var floor = new GridWorld();
        var taken = new HashSet<(PlacementCategory, long, int)>();
        foreach (var (uid, (kind, spot)) in _pieces)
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

    static GridBlock BlockOf(FurnitureElement kind, FurnitureSpot spot) =>
        new() { grids = kind.grid, x = spot.X, y = spot.Y, angle = spot.Angle, category = kind.grid_category };
}
