using static ServerApiResult;

namespace LocalServer;

/// <summary>Keeps what is being made in homes, which goes on while nobody is there, and hands it over.</summary>
public sealed partial class HomeWorkshop : Feature
{
    public HomeWorkshop(Server server) : base(server)
    {
        OnPlayer<MyRoomGetCreateInfoRequestPacket>((player, _) => player.Session.Send(Tell(player.Character)));
        OnPlayer<MyRoomReceiveCreateItemRequestpacket>((player, request) =>
            Answer<MyRoomReceiveCreateItemResponsePacket>(player, HandOver(player.Character, request.create_slot_index)));
        OnPlayer<MyRoomFurnitureBuildShorteningRequestPacket>((player, request) =>
            Answer<MyRoomFurnitureBuildShorteningResponsePacket>(player, Hurry(player, request)));
        TakeOrders();
    }

    /// <summary>How many things can be made at once.</summary>
    public int PlacesOf(Character owner) => owner.MyRoom is not { } room ? 0
        : (Server.Tables.myRoomLevelUpTableData.Find(Server.Get<MyRooms>().LevelOf(room))?.create_slot_count ?? 0) + BagSize.Benches.Of(owner, Server);

    MyRoomGetCreateInfoResponsePacket Tell(Character owner) => owner.MyRoom is not { } room
        ? new() { result = GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED }
        : new()
        {
            result = GAMEAPIRESULT_OK,
            ActiveSlotArray = [.. room.Crafts.OrderBy(craft => craft.Key).Select(craft => new MyRoomCreateSlotInfo
            {
                slot_index = craft.Key,
                recipe_id = craft.Value.Recipe,
                left_time = (int)Math.Clamp(Math.Ceiling((craft.Value.End - Server.Now).TotalSeconds), 0, int.MaxValue),
            })],
            EmptySlotIndexArray = [.. Enumerable.Range(0, PlacesOf(owner)).Where(place => !room.Crafts.ContainsKey(place))],
        };

    ServerApiResult HandOver(Character owner, int place)
    {
        if (owner.MyRoom is not { } room)
            return GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED;
        if (room.Crafts.GetValueOrDefault(place) is not { } craft)
            return GAMEAPIRESULT_MYROOM_INVALID_SLOT_INDEX;
        if (craft.End > Server.Now)
            return GAMEAPIRESULT_MYROOM_NOT_YET_FINISH;
        if (Server.Tables.myRoomRecipeData.Find(craft.Recipe) is not { } recipe || Server.Tables.itemData.Find(recipe.create_item) is not { } kind)
            return GAMEAPIRESULT_NO_SUCH_ITEMMASTER;
        var isDone = Server.Database.Try(() =>
        {
            if (!Bag.Add(Server, owner, InventoryType.MYROOM_FURNITURE, kind, 1))
                return false;
            room.Crafts.Remove(place);
            room.Exp += recipe.exp;
            Server.Characters.Save(owner);
            return true;
        });
        return isDone ? GAMEAPIRESULT_OK : GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW;
    }

    ServerApiResult Hurry(Player player, MyRoomFurnitureBuildShorteningRequestPacket request)
    {
        if (player.Character.MyRoom?.Crafts.GetValueOrDefault(request.slotID) is not { } craft)
            return GAMEAPIRESULT_MYROOM_INVALID_SLOT_INDEX;
        var helper = Server.Tables.constData.GetValue("MyRoomShorteningItem", 0);
        if (request.itemID != helper || Server.Tables.itemData.Find(helper) is not { generalValue1: > 0 and var minutes })
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // Nobody pays for time that is not left.
        if (request.amount < 1 || request.amount > Math.Ceiling((craft.End - Server.Now).TotalMinutes / minutes))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var piles = player.Bag.Free(helper);
        if (piles.Sum(pile => pile.Count) < request.amount)
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        Server.Database.Together(() =>
        {
            foreach (var (pile, count) in Bag.Part(piles, request.amount).ToArray())
                player.Bag.Take(pile, count);
            craft.End -= TimeSpan.FromMinutes(minutes * request.amount);
            Server.Characters.Save(player.Character);
        });
        return GAMEAPIRESULT_OK;
    }
}
