/*
 * Runs the making of furniture in a house. HandIn collects materials in room.Deliveries under the
 * recipe number, Start turns a complete delivery into an entry of room.Crafts under its place,
 * Hurry brings its end closer, and HandOver gives out the finished piece. No timer is needed,
 * since an entry only stores its end time, which is compared with the clock on request. Checks
 * come before the transactions that change items, money and the room.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>Workshop in players' houses, where furniture is made. Work continues while the player is away.</summary>
public sealed class HomeWorkshop : Feature
{
    public HomeWorkshop(Server server) : base(server)
    {
        OnPlayer<MyRoomGetCreateInfoRequestPacket>((player, _) => player.Session.Send(Tell(player.Character)));
        OnPlayer<MyRoomReceiveCreateItemRequestpacket>((player, request) =>
            Answer<MyRoomReceiveCreateItemResponsePacket>(player, HandOver(player.Character, request.create_slot_index)));
        OnPlayer<MyRoomFurnitureBuildShorteningRequestPacket>((player, request) =>
            Answer<MyRoomFurnitureBuildShorteningResponsePacket>(player, Hurry(player, request)));
        RegisterOrders();
    }

    /// <summary>Number of pieces of furniture that can be made at the same time.</summary>
    public int PlacesOf(Character owner) => owner.MyRoom is not { } room ? 0
        : (Server.Tables.myRoomLevelUpTableData.Find(Server.Get<MyRooms>().LevelOf(room))?.create_slot_count ?? 0) + BagSize.Benches.Of(owner, Server);

    /// <summary>
    /// Lists running and finished work as well as free places. The seconds left are rounded up, so
    /// 0.2 shows as 1 and 0 appears only once HandOver would accept the piece. Work on a place
    /// beyond the current number of places is still listed.
    /// </summary>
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
        // Work that ends exactly now counts as finished.
        if (craft.End > Server.Now)
            return GAMEAPIRESULT_MYROOM_NOT_YET_FINISH;
        // Looked up before anything changes, so work whose recipe or product is unknown stays in
        // its place.
        if (Server.Tables.myRoomRecipeData.Find(craft.Recipe) is not { } recipe || Server.Tables.itemData.Find(recipe.create_item) is not { } kind)
            return GAMEAPIRESULT_NO_SUCH_ITEMMASTER;
        var isDone = Server.Database.TryTransact(() =>
        {
            // If the storage is full, the finished piece stays in the workshop and can be
            // collected later.
            if (!Bag.Add(Server, owner, InventoryType.MYROOM_FURNITURE, kind, 1))
                return false;
            room.Crafts.Remove(place);
            // Experience for the house is given on collection, not when the work starts, so each
            // piece counts once.
            room.Exp += recipe.exp;
            Server.Characters.Save(owner);
            return true;
        });
        return isDone ? GAMEAPIRESULT_OK : GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW;
    }

    /// <summary>
    /// Shortens work by a fixed number of minutes per item used. With 30 minutes per item and 70
    /// minutes left, up to 3 items are accepted, since 70 / 30 is rounded up. For finished work the
    /// limit is 0 or less, so no amount is accepted.
    /// </summary>
    ServerApiResult Hurry(Player player, MyRoomFurnitureBuildShorteningRequestPacket request)
    {
        if (player.Character.MyRoom?.Crafts.GetValueOrDefault(request.slotID) is not { } craft)
            return GAMEAPIRESULT_MYROOM_INVALID_SLOT_INDEX;
        var helper = Server.Tables.constData.myRoomShorteningItem;
        // The client names the item, but only the one from the constants is accepted. Its value
        // must be positive, because the remaining time is divided by it.
        if (request.itemID != helper || Server.Tables.itemData.Find(helper) is not { generalValue1: > 0 and var minutes })
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // Refuses more items that speed up the work than the remaining time requires, so that none are wasted.
        if (request.amount < 1 || request.amount > Math.Ceiling((craft.End - Server.Now).TotalMinutes / minutes))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // Counts only the piles that the bag reports as free, and takes from the same piles below.
        var piles = player.Bag.Free(helper);
        if (piles.Sum(pile => pile.Count) < request.amount)
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        Server.Database.Transact(() =>
        {
            foreach (var (pile, count) in Bag.Choose(piles, request.amount))
                player.Bag.Take(pile, count);
            // The last item may move the end into the past: 3 items of 30 minutes put 70 minutes
            // of work 20 minutes back. Tell then shows 0 seconds left.
            craft.End -= TimeSpan.FromMinutes(minutes * request.amount);
            Server.Characters.Save(player.Character);
        });
        return GAMEAPIRESULT_OK;
    }

    // Players first hand in the materials for a piece of furniture, and then start to make it. Until then, the materials are stored with
    // the recipe.

    void RegisterOrders()
    {
        OnPlayer<MyRoomGetDeliveryInfoRequestPacket>((player, _) => player.Session.Send(Tell(player.Character.MyRoom?.Deliveries)));
        OnPlayer<MyRoomDeliveryItemRequestPacket>((player, request) =>
            Answer<MyRoomDeliveryItemResponsePacket>(player, HandIn(player, request.recipe_id, request.items!)));
        OnPlayer<MyRoomStartCreateRequestPacket>((player, request) =>
        {
            // Starting costs money, so the player's status is sent after the answer.
            Answer<MyRoomStartCreateResponsePacket>(player, Start(player, request.recipe_id, request.create_slot_index));
            player.ShowStatus();
        });
    }

    /// <summary>
    /// No house and a house without deliveries get different result codes, but both give an empty
    /// list.
    /// </summary>
    static MyRoomGetDeliveryInfoResponsePacket Tell(Dictionary<int, int[]>? deliveries) => new()
    {
        result = deliveries is null ? GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED : deliveries.Count == 0 ? GAMEAPIRESULT_MYROOM_DELIVER_STATUS_EMPTY : GAMEAPIRESULT_OK,
        DeliveryInfoArray = [.. (deliveries ?? []).Select(recipe => new MyRoomDeliveryInfo { recipe_id = recipe.Key, amount_array = recipe.Value })],
    };

    /// <summary>
    /// Stores materials for a recipe, in one or several visits. All items are checked and counted
    /// on copies first, so one bad item refuses the whole request and nothing is taken.
    /// </summary>
    ServerApiResult HandIn(Player player, int recipeNo, MyRoomDeliveryItemInfo[] items)
    {
        if (player.Character.MyRoom is not { } room)
            return GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED;
        // Each entry is compared with the full size of its pile, so naming a pile twice could ask
        // for more than it holds: 5 and 5 from a pile of 8 would each pass.
        if (FindOffer(player, room, recipeNo) is not { } recipe || items.Length == 0 || items.DistinctBy(item => item.unique_item_id).Count() < items.Length)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // The spread makes a new array, so a request that is refused halfway leaves the stored
        // amounts as they were. A first delivery starts with zeros.
        int[] delivered = [.. room.Deliveries.GetValueOrDefault(recipeNo) ?? new int[MyRoomRecipeElement.kMaxMaterialItemCount]];
        var given = new List<(Item pile, int count)>();
        foreach (var item in items)
        {
            // The pile must belong to the player, hold enough and be among the free piles of its
            // kind.
            if (Server.Items.Find(player.Character, item.unique_item_id) is not { } pile || item.count < 1 || item.count > pile.Count
                || !player.Bag.Free(pile.No).Exists(free => free.Uid == pile.Uid))
                return GAMEAPIRESULT_TOO_LOW_COSTITEM;
            // Since delivered is updated on each pass, several piles of one material together
            // cannot exceed what the recipe needs.
            if (!Add(recipe, delivered, pile.No, item.count))
                return GAMEAPIRESULT_INVAILD_PARAMETER;
            given.Add((pile, item.count));
        }
        Server.Database.Transact(() =>
        {
            foreach (var (pile, count) in given)
                player.Bag.Take(pile, count);
            room.Deliveries[recipeNo] = delivered;
            Server.Characters.Save(player.Character);
        });
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Adds a material wherever the recipe still needs it; returns false if there is more of it than needed.</summary>
    static bool Add(MyRoomRecipeElement recipe, int[] delivered, int material, int count)
    {
        // The same material may be wanted in several places. If place 0 still needs 2 and place 2
        // needs 5, a count of 6 is split into 2 and 4, and the result is true. A count of 8 leaves
        // 1 over, and the result is false.
        for (var place = 0; place < delivered.Length; place++)
        {
            var wanted = recipe.material_items[place];
            if (!wanted.IsWanted || wanted.item_id != material)
                continue;
            var part = Math.Min(count, wanted.item_amount - delivered[place]);
            delivered[place] = delivered[place] + part;
            count -= part;
        }
        return count == 0;
    }

    /// <summary>
    /// Begins work on a recipe whose materials have been handed in, on a place that the player
    /// chooses.
    /// </summary>
    ServerApiResult Start(Player player, int recipeNo, int place)
    {
        var character = player.Character;
        if (character.MyRoom is not { } room)
            return GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED;
        if (FindOffer(player, room, recipeNo) is not { } recipe)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (recipe.need_housing_level > Server.Get<MyRooms>().LevelOf(room))
            return GAMEAPIRESULT_MYROOM_NOT_ENOUGH_HOUSING_LEVEL;
        // Places count from 0, so with 2 places only 0 and 1 are valid. A finished piece blocks
        // its place until it is collected.
        if (place < 0 || place >= PlacesOf(character) || room.Crafts.ContainsKey(place))
            return GAMEAPIRESULT_MYROOM_INVALID_SLOT_INDEX;
        var delivered = room.Deliveries.GetValueOrDefault(recipeNo);
        // Missing deliveries count as 0, so a recipe that wants no materials can start without
        // any.
        if (recipe.material_items.Where((material, index) => material.IsWanted && material.item_amount > (delivered?[index] ?? 0)).Any())
            return GAMEAPIRESULT_MYROOM_NOT_YET_DERIVERY;
        if (character.Money < recipe.cost)
            return GAMEAPIRESULT_TOO_LOW_MONEY;
        Server.Database.Transact(() =>
        {
            character.Money -= recipe.cost;
            // The materials are used up here, so the next piece from this recipe needs a new
            // delivery.
            room.Deliveries.Remove(recipeNo);
            // Saves the end as a point in time, which is why work goes on while the player is
            // away.
            room.Crafts[place] = new() { Recipe = recipeNo, End = Server.Now + recipe.create_time };
            Server.Characters.Save(character);
        });
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Finds a recipe that the player can see now.</summary>
    MyRoomRecipeElement? FindOffer(Player player, MyRoom room, int recipeNo)
    {
        if (Server.Tables.myRoomRecipeData.Find(recipeNo) is not { } recipe || Server.Tables.myRoomRecipeCategoryData.Find(recipe.category) is not { } category)
            return null;
        // A category's required level only limits making its furniture. Below that level, players can already see recipes and hand in
        // materials. A seasonal recipe stays available after its season if the player has already handed in materials for it.
        var isOpen = room.Deliveries.ContainsKey(recipeNo) || category.IsOpen(int.MaxValue, Server.EventTime.Now) && (category.key_item == 0 || Held(category.key_item) > 0);
        // The table decides which recipes of the category are visible, given how many of the
        // recipe's key item the player has and which recipes already have deliveries.
        var possible = Server.Tables.myRoomRecipeData.FindAll(
            recipe.category, [new(recipe.key_item.item_id, Held(recipe.key_item.item_id))], [.. room.Deliveries.Keys]);
        // Both the category and the recipe itself must be available. HandIn and Start share this
        // check, so a recipe may be refused at the start even though materials could be handed in
        // before.
        return isOpen && possible.Contains(recipe) ? recipe : null;

        int Held(int item) => RecipeRules.Owned(player, item, CreatinRequest.CreationMode.Npc);
    }
}
