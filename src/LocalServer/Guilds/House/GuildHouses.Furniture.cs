using static ServerApiResult;

namespace LocalServer;

// Furnishing of guild halls. The master or a deputy arranges the furniture in a draft. Its changes become visible when the whole draft is
// published.
public sealed partial class GuildHouses
{
    /// <summary>ID of the member who is furnishing a hall, and the draft of the new layout.</summary>
    sealed record Furnishing(int Editor)
    {
        public LayoutPlan? Plan { get; set; }
    }

    readonly Dictionary<long, Furnishing> _furnishing = [];

    void RegisterFurniture()
    {
        OnPlayer<GuildRoomHouseGarageGetRequestPacket>((player, _) => player.Session.Send(_guilds.Of(player.Character) is not { } guild
            ? new() { dataS = [] } : new GuildRoomHouseGarageGetResponsePacket
            {
                capacity = MostFurniture(guild),
                dataS = [.. StoredIn(guild).Select(item => new InventoryListResponsePacket.Bag { itemUniqueNo = item.Uid, itemNo = item.No, itemCount = item.Count })],
            }));
        OnPlayer<GuildRoomHouseLayoutGetRequestPacket>((player, _) =>
        {
            var guild = _guilds.Of(player.Character);
            // Opening the layout again starts from the current state of the hall, and discards an unpublished draft.
            if (guild is not null && _furnishing.GetValueOrDefault(guild.No) is { } plan && plan.Editor == player.Character.No)
                plan.Plan = null;
            player.Session.Send(new GuildRoomHouseLayoutGetResponsePacket { info = guild is null ? [] : [.. PlacedIn(guild).Select(Describe)] });
        });
        OnPlayer<GuildRoomHouseLayoutStartRequestPacket>((player, request) =>
            Answer<GuildRoomHouseLayoutStartResponsePacket>(player, request.bStart ? Begin(player) : Finish(player)));
        OnPlayer<GuildRoomHouseLayoutChangeRequestPacket>((player, request) => Answer<GuildRoomHouseLayoutChangeResponsePacket>(player, Change(player, request)));
        OnPlayer<GuildRoomFirnitureSelRequestPacket>((player, request) => AnswerAndTell<GuildRoomFurnitureSelResponsePacket>(player, Sell(player, request.item_no)));
    }

    List<Item> StoredIn(Guild guild) => Server.Items.In((int)InventoryType.GUILD_FURNITURE, guild.Owner);
    List<Item> PlacedIn(Guild guild) => Server.Items.In((int)InventoryType.GUILD_ROOM_LAYOUT, guild.Owner);

    /// <summary>
    /// Maximum number of pieces of furniture for a guild. Pieces from the halls of merged guilds do not count, because they cannot be sold.
    /// </summary>
    int MostFurniture(Guild guild) => Server.Tables.constData.furnitureGarageMax
        + StoredIn(guild).Concat(PlacedIn(guild)).Count(piece => piece.BoundTo != 0 && piece.BoundTo != guild.Owner);

    static GuildRoomLayoutInfo Describe(Item item)
    {
        var spot = item.Spot ?? new();
        return new()
        {
            item_unique_id = item.Uid,
            item_no = item.No,
            direction = spot.Angle,
            parent_item_id = spot.Parent,
            attach_point = spot.PlaceOnParent,
            client_position_1 = spot.X,
            client_position_2 = spot.Y,
        };
    }

    bool IsFurnishing(Player player, Guild guild) => player.Field.No == FurnishingHall && player.Character.Copy == guild.Host;

    /// <summary>
    /// Lets one member at a time furnish a hall, as long as that member stays in the furnishing room. After a lost connection, the hall
    /// stays reserved for a while, so that the member can continue.
    /// </summary>
    ServerApiResult Begin(Player player)
    {
        if (_guilds.LedBy(player.Character) is not { House: not null } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (!IsFurnishing(player, guild))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (_furnishing.GetValueOrDefault(guild.No) is { } other && other.Editor != player.Character.No && guild.Find(other.Editor) is { IsLeading: true }
            && Server.Presence.IsThere(other.Editor) && (Server.World.Find(other.Editor) is not { } editor || IsFurnishing(editor, guild)))
            return GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE;
        _furnishing[guild.No] = new(player.Character.No);
        return GAMEAPIRESULT_OK;
    }

    // A player who returns after publishing may continue furnishing, unless another member has started in the meantime.
    ServerApiResult GoOn(Player player) => Find(player) is null ? Begin(player) : GAMEAPIRESULT_OK;

    /// <summary>Publishes the changes of the draft, if there are any. If they are refused, the player can continue furnishing.</summary>
    ServerApiResult Finish(Player player)
    {
        if (GoOn(player) is not GAMEAPIRESULT_OK and var refusal)
            return refusal;
        var (guild, work) = Find(player)!.Value;
        var plan = work.Plan;
        work.Plan = null;
        if (plan?.Keep() is { } result and not GAMEAPIRESULT_OK)
            return Translate(result);
        _furnishing.Remove(guild.No);
        if (plan is not null && Server.World.Copies.Find(guild.Host, Hall) is { } hall)
            Server.Presence.Notify(hall.Field.Players.Select(other => other.Character.No), "notify_guild_layout_change");
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Change(Player player, GuildRoomHouseLayoutChangeRequestPacket wish)
    {
        if (GoOn(player) is not GAMEAPIRESULT_OK and var refusal)
            return refusal;
        var (guild, work) = Find(player)!.Value;
        if (StoredIn(guild).Concat(PlacedIn(guild)).FirstOrDefault(piece => piece.Uid == wish.item_no) is not { } item)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        var plan = work.Plan ??= new(Server, new GuildHall(Server, guild));
        var result = GAMEAPIRESULT_OK;
        if (wish.change_type != GuildRoomLayoutChangeType.MoveToGarage)
            result = plan.Put(item, new(wish.position_1, wish.position_2, wish.direction, Math.Max(0, wish.parent_item_no), wish.attach_point));
        else if (!plan.PutAway(item.Uid))
            result = GAMEAPIRESULT_INVAILD_STATE;
        // If one change fails, the whole draft is discarded, because a half-changed room would be useless.
        if (result != GAMEAPIRESULT_OK)
            work.Plan = null;
        return Translate(result);
    }

    (Guild guild, Furnishing work)? Find(Player player) => _guilds.LedBy(player.Character) is { } guild && IsFurnishing(player, guild)
        && _furnishing.GetValueOrDefault(guild.No) is { } work && work.Editor == player.Character.No ? (guild, work) : null;

    static ServerApiResult Translate(ServerApiResult result) => result switch
    {
        GAMEAPIRESULT_MYROOM_LAYOUT_MAX => GAMEAPIRESULT_GUILD_ROOM_LAYOUT_MAX,
        GAMEAPIRESULT_MYROOM_INVALID_LAYOUT_TYPE => GAMEAPIRESULT_INVAILD_PARAMETER,
        GAMEAPIRESULT_MYROOM_NOT_FOUND_IN_THE_GARAGE => GAMEAPIRESULT_ITEM_NOTFOUND_UID,
        _ => result,
    };

    ServerApiResult Sell(Player player, long uid)
    {
        if (_guilds.LedBy(player.Character) is not { House: not null } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (StoredIn(guild).Find(piece => piece.Uid == uid) is not { } item)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        if (Server.Tables.itemData.Find(item.No) is not { isSale: not 0 } || Server.Tables.furnitureData.Find(item.No) is not { sale_gp: > 0 and var price }
            || item is not { IsLocked: false, BoundTo: 0 })
            return GAMEAPIRESULT_ITEMMAS_PERMISSION;
        if (guild.Points + price > Server.Tables.constData.guildPointMax)
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        Server.Database.Transact(() =>
        {
            item.Count = 0;
            Server.Items.Save(item);
            guild.Points += price;
            _guilds.Save(guild);
        });
        return GAMEAPIRESULT_OK;
    }
}
