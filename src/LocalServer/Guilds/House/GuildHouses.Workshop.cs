/*
 * Runs the furniture workshop of a guild hall, from reserving a workbench to collecting the
 * finished piece. A leading member reserves a bench through Choose, which only notes the player in
 * _choosing. Make demands that reservation, takes the materials and puts a Craft with an end time
 * into the hall's Crafts. Nothing here marks a craft as finished: Describe, Hurry and Fetch
 * compare its end with Server.Now. Fetch turns a finished craft into a stored item through Store,
 * which also adds the experience that the hall's level depends on.
 */
using static GuildRoomHouseSloteState;
using static ServerApiResult;

namespace LocalServer;

// Workshop of guild halls. The master and deputies start making furniture. All members may speed it up, and collect it when it is finished.
public sealed partial class GuildHouses
{
    /// <summary>
    /// Players who are choosing what to make, by guild and workbench. The workbench becomes free again if the player's connection is lost.
    /// </summary>
    readonly Dictionary<(long guild, int bench), Player> _choosing = [];

    void RegisterWorkshop()
    {
        OnPlayer<GuildRoomHouseSlotInfoRequestPacket>((player, _) => player.Session.Send(new GuildRoomHouseSlotInfoResponsePacket
        {
            info = _guilds.Of(player.Character) is { House: { } house } ? [.. Server.Tables.guildRoomHouseSlotData.values.Select(bench => Describe(house, bench))] : [],
        }));
        OnPlayer<GuildRoomHouseCreateCategoryGetRequestPacket>((player, _) => player.Session.Send(new GuildRoomHouseCreateCategoryGetResponsePacket
        {
            category_list = _guilds.Of(player.Character) is { House: { } house }
                ? [.. Server.Tables.guildRoomHouseCategoryData.values.Where(row => IsOpen(house, row)).Select(row => row.category)] : [],
        }));
        OnPlayer<GuildRoomHouseSlotOpenRequestPacket>((player, request) => AnswerAndTell<GuildRoomHouseSlotOpenResponsePacket>(player, OpenBench(player, request.slot_id)));
        // Uses Answer rather than AnswerAndTell, because Describe reports nothing about
        // reservations, so the other players' windows would show no difference.
        OnPlayer<GuildRoomHouseSlotLockRequestPacket>((player, request) =>
            Answer<GuildRoomHouseSlotLockResponsePacket>(player, Choose(player, request.slot_index, request.lock_start)));
        OnPlayer<GuildRoomHouseCreateRequestPacket>((player, request) => AnswerAndTell<GuildRoomHouseCreateResponsePacket>(player, Make(player, request)));
        OnPlayer<GuildRoomHouseTimeItemRequestPacket>((player, request) =>
            AnswerAndTell<GuildRoomHouseTimeItemResponsePacket>(player, Hurry(player, request.slot_id, request.item_unique_id)));
        // A command only returns its result and does not pass through AnswerAndTell, so Fetch
        // calls TellHall itself.
        OnPlayerCommand("GuildRoomTakeFurniture", (player, args) => Fetch(player, args.Int(0)));
    }

    /// <summary>
    /// A craft decides the state first, so a finished piece keeps the bench in use, with 0 seconds
    /// left, until it is fetched. Seconds are rounded up: 0.2 seconds are sent as 1, so a craft
    /// shows 0 only when Fetch would accept it.
    /// </summary>
    GuildRoomHouseSlotInfo Describe(GuildHouse house, GuildRoomHouseSlotElement bench)
    {
        var craft = house.Crafts.GetValueOrDefault(bench.id);
        return new()
        {
            slot_index = bench.id,
            recipe_no = craft?.Recipe ?? 0,
            left_time = craft is null ? 0 : (int)Math.Clamp(Math.Ceiling((craft.End - Server.Now).TotalSeconds), 0, int.MaxValue),
            state = craft is not null ? HOUSNG_SLOT_STATE_USE
                : Has(house, bench) ? HOUSNG_SLOT_STATE_EMPTY
                : LevelOf(house) >= bench.need_level ? HOUSNG_SLOT_STATE_LOCK_ENABLE_OPEN
                : HOUSNG_SLOT_STATE_LOCK_DISABLE_OPEN,
        };
    }

    /// <summary>
    /// Benches that are open by default are not added to house.Benches by OpenBench, so both
    /// sources have to be checked.
    /// </summary>
    static bool Has(GuildHouse house, GuildRoomHouseSlotElement bench) => bench.default_open != 0 || house.Benches.Contains(bench.id);

    /// <summary>
    /// A category is open at start_date itself and closed at end_date itself. Comparisons with null
    /// are false, so with these negations a null date would set no limit.
    /// </summary>
    bool IsOpen(GuildHouse house, GuildRoomHouseCategoryElement row) =>
        LevelOf(house) >= row.need_level && !(row.start_date > Server.EventTime.Now) && !(row.end_date <= Server.EventTime.Now);

    ServerApiResult OpenBench(Player player, int no)
    {
        if (_guilds.LedBy(player.Character) is not { House: { } house } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        // Has covers both default and bought benches, so a guild cannot pay for a bench that it
        // already has.
        if (Server.Tables.guildRoomHouseSlotData.Find(no) is not { } bench || Has(house, bench))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (LevelOf(house) < bench.need_level)
            return GAMEAPIRESULT_GUILD_ROOM_NOT_UNLOCK;
        if (guild.Points < bench.guild_point)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        house.Benches.Add(no);
        _guilds.Spend(guild, bench.guild_point);
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Reserves a workbench for a player who is choosing what to make. The reservation ends when the player leaves.</summary>
    ServerApiResult Choose(Player player, int no, bool isBeginning)
    {
        if (_guilds.LedBy(player.Character) is not { House: { } house } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        var bench = (guild.No, no);
        // A reservation is not cleared when its holder goes away. It is judged here instead: it
        // blocks others only while the holder is connected, inside the hall and still leading this
        // same guild.
        if (_choosing.TryGetValue(bench, out var other) && other != player && !other.HasLeft && IsInside(other) && _guilds.LedBy(other.Character) == guild)
            return GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE;
        // Removes the player's own reservation or a lapsed one. This comes before the check of the
        // player's position, so a bench can also be released from outside the hall.
        _choosing.Remove(bench);
        if (!isBeginning)
            return GAMEAPIRESULT_OK;
        if (!IsInside(player))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (Server.Tables.guildRoomHouseSlotData.Find(no) is not { } row || !Has(house, row) || house.Crafts.ContainsKey(no))
            return GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE;
        _choosing[bench] = player;
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Make(Player player, GuildRoomHouseCreateRequestPacket wish)
    {
        if (_guilds.LedBy(player.Character) is not { House: { } house } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        // Only the player who holds the reservation may start, so two leaders cannot fill the same
        // bench. Without a reservation the lookup gives null, which is refused too.
        if (_choosing.GetValueOrDefault((guild.No, wish.slot_index)) != player || house.Crafts.ContainsKey(wish.slot_index))
            return GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE;
        var recipes = Server.Tables.guildRoomHouseRecipeData;
        var points = wish.use_guild_point;
        var level = RowOf(house);
        if (Server.Tables.guildRoomHouseCategoryData.Find(wish.category) is not { } kind || !IsOpen(house, kind) || points < 0 || points > level.use_gp_max)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // The points offered help to select the recipes, and those above the hall's level are
        // dropped. The list must not be empty, because one entry is drawn from it below.
        var possible = recipes.GetMadePossibleList(wish.category, points).FindAll(recipe => recipe.need_level <= level.level);
        if (possible.Count == 0)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (guild.Points < points)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        var stone = Server.Tables.constData.stoneItemId;
        var wood = Server.Tables.constData.woodItemId;
        // Looks for the key only in the place that the player named: a key in the garage does not
        // count if the request says bag. A category whose key_item_id is 0 needs no key, so null
        // is accepted for it below.
        var key = player.Bag.Free(kind.key_item_id).Find(pile => pile.Place == (int)(wish.use_key_from_bag ? InventoryType.BAG : InventoryType.GARAGE));
        if (house.Stock.GetValueOrDefault(stone) < kind.material_stone
            || house.Stock.GetValueOrDefault(wood) < kind.material_wood
            || kind.key_item_id > 0 && key is null)
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        // Next excludes its upper bound, so with 3 recipes the index is 0, 1 or 2, each equally
        // likely.
        var recipe = possible[Server.Random.Next(possible.Count)];
        Server.Database.Transact(() =>
        {
            if (kind.key_item_id > 0)
                player.Bag.Take(key!, 1);
            // Cannot fall below zero, because the stock was checked above: 50 stones minus a cost
            // of 30 leave 20.
            house.Stock[stone] = house.Stock.GetValueOrDefault(stone) - kind.material_stone;
            house.Stock[wood] = house.Stock.GetValueOrDefault(wood) - kind.material_wood;
            house.Crafts[wish.slot_index] = new() { Recipe = recipe.id, End = Server.Now + TimeSpan.FromHours(recipe.create_time) };
            _guilds.Spend(guild, points);
        });
        // From here on the entry in Crafts keeps the bench occupied, so the reservation is no
        // longer needed.
        _choosing.Remove((guild.No, wish.slot_index));
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Hurry(Player player, int no, long uid)
    {
        if (_guilds.Of(player.Character) is not { House: { } house } guild)
            return GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD;
        // Fails if the furniture is already finished, so that no item is wasted on speeding it up.
        if (house.Crafts.GetValueOrDefault(no) is not { } craft || craft.End <= Server.Now)
            return GAMEAPIRESULT_INVAILD_STATE;
        var helper = Server.Tables.constData.guildRoomHouseShorteningItem;
        // The uid picks one pile, but only among the piles of the configured item, so no other
        // item can be used up.
        if (player.Bag.Free(helper).Find(pile => pile.Uid == uid) is not { } item || Server.Tables.itemData.Find(helper) is not { generalValue1: > 0 and var minutes })
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        Server.Database.Transact(() =>
        {
            player.Bag.Take(item, 1);
            // The end may move into the past. With 20 minutes left, an item worth 30 puts it 10
            // minutes back; Describe then shows 0 and Fetch accepts the craft.
            craft.End -= TimeSpan.FromMinutes(minutes);
            _guilds.Save(guild);
        });
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Fetch(Player player, int no)
    {
        if (_guilds.Of(player.Character) is not { House: { } house } guild)
            return GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD;
        if (house.Crafts.GetValueOrDefault(no) is not { } craft || craft.End > Server.Now)
            return GAMEAPIRESULT_INVAILD_STATE;
        // Stored and placed pieces count together. With a maximum of 100, the 100th piece can
        // still be fetched; after that, finished furniture waits on its bench.
        if (StoredIn(guild).Count + PlacedIn(guild).Count >= MostFurniture(guild))
            return GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW;
        Server.Database.Transact(() =>
        {
            Store(guild, craft);
            house.Crafts.Remove(no);
            _guilds.Save(guild);
        });
        TellHall(player);
        return GAMEAPIRESULT_OK;
    }

    /// <summary>
    /// Does not check the end time, because a merger also stores crafts that are still running. The
    /// guild must have a hall, and is not saved here, so Fetch saves it afterwards. If the recipe
    /// is unknown, neither an item nor experience is added.
    /// </summary>
    void Store(Guild guild, Craft craft)
    {
        if (Server.Tables.guildRoomHouseRecipeData.Find(craft.Recipe) is not { } recipe)
            return;
        Server.Items.Add(new() { Owner = guild.Owner, Place = (int)InventoryType.GUILD_FURNITURE, No = recipe.create_item, Count = 1, GotAt = Server.Now });
        guild.House!.Exp += recipe.exp;
    }
}
