using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Furnishing of houses. Placed furniture is in a separate inventory, so that a piece cannot be placed and stored at the same time. The
/// owner changes a draft, which other players see only once it is saved.
/// </summary>
public sealed class Layouts : Feature
{
    readonly Dictionary<int, LayoutPlan> _plans = [];

    public Layouts(Server server) : base(server)
    {
        OnPlayer<MyRoomGetLayoutInfoRequestPacket>((player, request) =>
        {
            // Opening the layout of the player's own house again starts from the house's current state, and discards an unsaved draft.
            if (request.character_no == player.Character.No)
                _plans.Remove(player.Character.No);
            var result = server.Get<MyRooms>().Check(player.Character, request.character_no);
            player.Session.Send(new MyRoomGetLayoutInfoResponsePacket
            {
                result = result,
                Infos = result != GAMEAPIRESULT_OK ? [] : request.character_no == MyRooms.SampleOwner ? server.Get<MyRooms>().Sample
                    : [.. Placed(request.character_no).Select(Describe)],
            });
        });
        OnPlayer<MyRoomGetHouseGarageRequestPacket>((player, _) => player.Session.Send(new MyRoomGetHouseGarageResponsePacket
        {
            Capaciy = Bag.Places(server, player.Character, InventoryType.MYROOM_FURNITURE),
            BagItems = [.. server.Items.In((int)InventoryType.MYROOM_FURNITURE, player.Character)
                .Select(item => new InventoryListResponsePacket.Bag { itemUniqueNo = item.Uid, itemNo = item.No, itemCount = item.Count })],
        }));
        OnPlayer<MyRoomChangeLayoutRequestPacket>((player, request) =>
            Answer<MyRoomChangeLayoutResponsePacket>(player, Change(player, request.change_type, request.layout)));
        OnPlayer<MyRoomFinishLayoutChangeRequestPacket>((player, _) => Answer<MyRoomFinishLayoutChangeResponsePacket>(player, Finish(player)));
    }

    /// <summary>Puts all furniture into storage that no longer fits after the type of house has changed.</summary>
    public void Refit(Character owner) => Change(owner, plan => plan.Refit());

    /// <summary>Puts all furniture in a character's house into storage.</summary>
    public void Clear(Character owner) => Change(owner, plan => plan.Clear());

    void Change(Character owner, Action<LayoutPlan> change)
    {
        _plans.Remove(owner.No);
        var plan = new LayoutPlan(Server, new Home(Server, owner));
        change(plan);
        plan.Save();
    }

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
        if (!_plans.Remove(player.Character.No, out var plan))
            return GAMEAPIRESULT_OK;
        var result = plan.Keep();
        if (result == GAMEAPIRESULT_OK)
            Server.Get<MyRooms>().TellOfLayout(player.Character);
        return result;
    }

    ServerApiResult Change(Player player, LayoutChange change, MyRoomLayoutInfo layout)
    {
        var owner = player.Character;
        if (!Server.Get<MyRooms>().IsFurnishing(player))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (Server.Items.Find(owner, layout.item_unique_id) is not { Place: (int)InventoryType.MYROOM_FURNITURE or (int)InventoryType.MYROOM_LAYOUT } item)
            return GAMEAPIRESULT_MYROOM_NOT_FOUND_IN_THE_GARAGE;
        if (!_plans.TryGetValue(owner.No, out var plan))
        {
            plan = new(Server, new Home(Server, owner));
            _plans.Add(owner.No, plan);
        }
        var result = GAMEAPIRESULT_OK;
        if (change != LayoutChange.Remove)
            result = plan.Put(item, new(layout.client_pos_x, layout.client_pos_y, layout.direction, Math.Max(0, layout.parent_item_unique_id), layout.placement_no));
        else if (!plan.PutAway(item.Uid))
            result = GAMEAPIRESULT_MYROOM_LAYOUT_EMPTY;
        // If one change fails, the whole draft is discarded, because a half-changed room would be useless.
        if (result != GAMEAPIRESULT_OK)
            _plans.Remove(owner.No);
        return result;
    }
}
