using static ServerApiResult;

namespace LocalServer;

/// <summary>Guild halls: sells them, lets members in, and stores stone and wood.</summary>
public sealed partial class GuildHouses : Feature
{
    readonly Guilds _guilds;

    public GuildHouses(Server server) : base(server)
    {
        _guilds = server.Get<Guilds>();
        OnCommand("GuildRoomOpenCheck", (session, _) => [session.Player is { } player && _guilds.Of(player.Character) is { House: not null } ? 1 : 0]);
        OnPlayerCommand("GuildRoomOpen", (player, _) => Buy(player.Character));
        OnPlayer<GuildRoomHouseLevelGetRequestPacket>((player, _) => player.Session.Send(_guilds.Of(player.Character) is { House: { } house }
            ? new() { level = LevelOf(house), exp = house.Exp } : new GuildRoomHouseLevelGetResponsePacket()));
        AddDoors();
        RegisterWorkshop();
        RegisterFurniture();
        _guilds.Merging += Move;
        _guilds.Ending += Clear;
    }

    /// <summary>Level of a guild hall, which rises with the furniture that is made there.</summary>
    public int LevelOf(GuildHouse house) =>
        Server.Tables.guildRoomHouseLevelUpData.values.Where(level => level.exp <= house.Exp).Select(level => level.level).DefaultIfEmpty(1).Max();

    /// <summary>How much more stone or wood can be stored; 0 for other items, which are not stored.</summary>
    public int RoomFor(GuildHouse house, int item)
    {
        var constants = Server.Tables.constData;
        var row = RowOf(house);
        var most = item == constants.stoneItemId ? row.stone_max : item == constants.woodItemId ? row.wood_max : 0;
        return Math.Max(0, most - house.Stock.GetValueOrDefault(item));
    }

    /// <summary>Maximum number of pieces of furniture on the floor, including those that stand on other pieces.</summary>
    public int MostThings(GuildHouse house) => RowOf(house).floor_obj_max;

    /// <summary>Answers a player, and updates the open windows of the other players in the hall.</summary>
    public void AnswerAndTell<T>(Player player, ServerApiResult result) where T : ResultResponsePacket, new()
    {
        Answer<T>(player, result);
        if (result == GAMEAPIRESULT_OK)
            TellHall(player);
    }

    void TellHall(Player player)
    {
        if (IsInside(player))
            TellOthers(player, "notify_hall_change");
    }

    /// <summary>Sends a notification to all other players in the same hall or on the same farm.</summary>
    public void TellOthers(Player player, string key, params object?[] args) =>
        Server.Presence.Notify(player.Field.Players.Where(other => other != player).Select(other => other.Character.No), key, args);

    GuildRoomHouseLevelUpElement RowOf(GuildHouse house) => Server.Tables.guildRoomHouseLevelUpData.FindInLevel(LevelOf(house)) ?? new();

    ServerApiResult Buy(Character buyer)
    {
        var constants = Server.Tables.constData;
        if (_guilds.Of(buyer) is not { } guild)
            return GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD;
        if (_guilds.LedBy(buyer) is null)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (guild.House is not null)
            return GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE;
        if (guild.Level < constants.guildRoomCreateRank)
            return GAMEAPIRESULT_TOO_LOW_LV;
        if (guild.Points < constants.guildRoomCreateGP)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        Server.Database.Transact(() =>
        {
            guild.House = new();
            _guilds.Spend(guild, constants.guildRoomCreateGP);
            MyRooms.Furnish(Server, type: 0, guild.Owner, InventoryType.GUILD_ROOM_LAYOUT);
        });
        _guilds.Notify(guild, "notify_guild_room_open");
        return GAMEAPIRESULT_OK;
    }

    // The guild that remains after a merger keeps its own hall. Furniture from the other guild's hall is put into storage.
    void Move(Guild guest, Guild host)
    {
        var isNew = host.House is null;
        host.House ??= guest.House;
        foreach (var place in (InventoryType[])[InventoryType.GUILD_FURNITURE, InventoryType.GUILD_ROOM_LAYOUT])
        {
            foreach (var piece in Server.Items.In((int)place, guest.Owner))
            {
                piece.Owner = host.Owner;
                if (!isNew)
                {
                    piece.Place = (int)InventoryType.GUILD_FURNITURE;
                    piece.Spot = null;
                }
                Server.Items.Save(piece);
            }
        }
        if (isNew && host.House is not null)
            _guilds.Notify(host, "notify_guild_room_open");
        if (isNew || guest.House is not { } house)
            return;
        foreach (var (item, count) in house.Stock)
            host.House!.Stock[item] = host.House.Stock.GetValueOrDefault(item) + Math.Min(count, RoomFor(host.House, item));
        host.House!.Benches = [.. host.House.Benches.Union(house.Benches)];
        foreach (var craft in house.Crafts.Values)
            Store(host, craft);
    }

    void Clear(Guild guild)
    {
        foreach (var piece in (Item[])[.. StoredIn(guild), .. PlacedIn(guild)])
        {
            piece.Count = 0;
            Server.Items.Save(piece);
        }
    }
}
