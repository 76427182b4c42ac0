using static FurnitureData;
using static ServerApiResult;

namespace LocalServer;

/// <summary>How homes are furnished. What stands there lies in a store of its own, so that nothing is ever in two places.</summary>
public sealed class Layouts : Feature
{
    const int Quarter = 90, FullTurn = 360;

    /// <summary>The owners who have changed something of which their visitors do not know.</summary>
    readonly HashSet<int> changed = [];

    public Layouts(Server server) : base(server)
    {
        OnPlayer<MyRoomGetLayoutInfoRequestPacket>((player, request) =>
        {
            var result = server.Get<MyRooms>().Check(player.Character, request.character_no);
            player.Session.Send(new MyRoomGetLayoutInfoResponsePacket
            {
                result = result,
                Infos = result != GAMEAPIRESULT_OK ? [] : request.character_no == MyRooms.SampleOwner ? server.Get<MyRooms>().Sample : [.. Placed(request.character_no).Select(Describe)],
            });
        });
        OnPlayer<MyRoomGetHouseGarageRequestPacket>((player, _) => player.Session.Send(new MyRoomGetHouseGarageResponsePacket
        {
            Capaciy = Bag.Capacity,
            BagItems = [.. server.Items.In((int)InventoryType.MYROOM_FURNITURE, player.Character).Select(item => new InventoryListResponsePacket.Bag { itemUniqueNo = item.Uid, itemNo = item.No, itemCount = item.Count })],
        }));
        OnPlayer<MyRoomChangeLayoutRequestPacket>((player, request) => player.Session.Send(new MyRoomChangeLayoutResponsePacket { result = Change(player, request.change_type, request.layout) }));
        OnPlayer<MyRoomFinishLayoutChangeRequestPacket>((player, _) => player.Session.Send(new MyRoomFinishLayoutChangeResponsePacket { result = Finish(player) }));
    }

    /// <summary>Puts away what does not fit into a character's home any more, because that has become another one.</summary>
    public void Refit(Character owner) => Server.Database.Together(() =>
    {
        foreach (var item in Placed(owner.No))
        {
            if (item.Spot is { Parent: 0 } spot && CheckPlace(owner, item, spot) != GAMEAPIRESULT_OK)
                PutAway(owner, item);
        }
    });

    List<Item> Placed(int ownerNo) => Server.Items.In((int)InventoryType.MYROOM_LAYOUT, ownerNo);

    static MyRoomLayoutInfo Describe(Item item)
    {
        var spot = item.Spot ?? new();
        return new()
        {
            item_unique_id = item.Uid,
            item_no = item.No,
            direction = spot.Angle,
            parent_item_unique_id = spot.Parent,
            placement_no = spot.PlaceOnParent,
            client_pos_x = spot.X,
            client_pos_y = spot.Y,
        };
    }

    ServerApiResult Finish(Player player)
    {
        if (!Server.Get<MyRooms>().IsFurnishing(player))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (changed.Remove(player.Character.No))
            Server.Get<MyRooms>().TellOfLayout(player.Character);
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Change(Player player, LayoutChange change, MyRoomLayoutInfo layout)
    {
        var owner = player.Character;
        if (!Server.Get<MyRooms>().IsFurnishing(player))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (Server.Items.Find(owner, layout.item_unique_id) is not { Place: (int)InventoryType.MYROOM_FURNITURE or (int)InventoryType.MYROOM_LAYOUT } item)
            return GAMEAPIRESULT_MYROOM_NOT_FOUND_IN_THE_GARAGE;
        if (change == LayoutChange.Remove)
        {
            if (item.Place != (int)InventoryType.MYROOM_LAYOUT)
                return GAMEAPIRESULT_MYROOM_LAYOUT_EMPTY;
            Server.Database.Together(() => PutAway(owner, item));
        }
        else
        {
            var spot = new FurnitureSpot(layout.client_pos_x, layout.client_pos_y, layout.direction, Math.Max(0, layout.parent_item_unique_id), layout.placement_no);
            if (Check(owner, item, spot) is not GAMEAPIRESULT_OK and var refusal)
                return refusal;
            Server.Database.Together(() => Put(owner, item, spot));
        }
        changed.Add(owner.No);
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Check(Character owner, Item item, FurnitureSpot spot)
    {
        if (item.Place != (int)InventoryType.MYROOM_LAYOUT && Stands(item) && Placed(owner.No).Count(Stands) >= Server.Get<MyRooms>().MostThings(owner.MyRoom!))
            return GAMEAPIRESULT_MYROOM_LAYOUT_MAX;
        return spot.Parent > 0 ? CheckParent(owner, item, spot) : CheckPlace(owner, item, spot);
    }

    ServerApiResult CheckParent(Character owner, Item item, FurnitureSpot spot) =>
        KindOf(item) is { on_pedestal: true } && spot.PlaceOnParent > 0
        && Server.Items.Find(owner, spot.Parent) is { Place: (int)InventoryType.MYROOM_LAYOUT } parent && KindOf(parent) is { is_peddestal: true }
            ? GAMEAPIRESULT_OK : GAMEAPIRESULT_MYROOM_INVALID_LAYOUT_TYPE;

    // What stands in whose way is not asked: two pieces that change places meet on their way.
    ServerApiResult CheckPlace(Character owner, Item item, FurnitureSpot spot)
    {
        var fits = KindOf(item) is { } kind && Server.Tables.myRoomTypeData.Find(owner.MyRoom?.Type ?? 0) is { room_size_element: { } size } type
            && kind.CheckSupportRoomType(type.myroom_type_id)
            && (kind.is_pattern || (kind.placement_category == PlacementCategory.kFloor ? IsOnFloor(kind, size, spot)
                : Server.Tables.myRoomFurniturePlacementData.Find(size.id, spot.X, kind.placement_category) is not null));
        return fits ? GAMEAPIRESULT_OK : GAMEAPIRESULT_MYROOM_INVALID_LAYOUT_TYPE;
    }

    static bool IsOnFloor(FurnitureElement kind, MyRoomSizeElement size, FurnitureSpot spot)
    {
        if (spot.Angle is < 0 or >= FullTurn || spot.Angle % Quarter != 0)
            return false;
        var floor = new GridWorld();
        floor.SetSize(size.grid_count_x, size.grid_count_y);
        // Far numbers would run over while they are counted.
        if (Math.Abs((long)spot.X) > size.grid_count_x || Math.Abs((long)spot.Y) > size.grid_count_y)
            return false;
        return floor.IsOverWall(new GridBlock { grids = kind.grid, x = spot.X, y = spot.Y, angle = spot.Angle }, 0, 0) == 0;
    }

    void Put(Character owner, Item item, FurnitureSpot spot)
    {
        // A surface has one covering.
        if (KindOf(item) is { is_pattern: true } kind)
        {
            foreach (var other in Placed(owner.No).Where(other => other.Uid != item.Uid && KindOf(other)?.type_category == kind.type_category))
                PutAway(owner, other);
        }
        (item.Place, item.Spot) = ((int)InventoryType.MYROOM_LAYOUT, spot);
        Server.Items.Save(item);
    }

    void PutAway(Character owner, Item item)
    {
        foreach (var accessory in Placed(owner.No).Where(other => other.Spot?.Parent == item.Uid))
            PutAway(owner, accessory);
        (item.Place, item.Spot) = ((int)InventoryType.MYROOM_FURNITURE, null);
        Server.Items.Save(item);
    }

    FurnitureElement? KindOf(Item item) => Server.Tables.furnitureData.Find(item.No);

    /// <summary>Whether it counts among the things for which there is only so much room: those on the floor, and those on others.</summary>
    bool Stands(Item item) => KindOf(item) is { is_pattern: false, placement_category: PlacementCategory.kFloor };
}
