using static ServerApiResult;

namespace LocalServer;

// Harvests. Each item of a harvest belongs to the member who takes it first. Items that are thrown away, or not taken before the plot is
// cleared, are lost.
public partial class GuildFarms
{
    /// <summary>Chance that a plot gets a bonus for its next harvest.</summary>
    const float Luck = 0.2f;

    void Harvests()
    {
        OnPlot<GuildRoomFarmHarvestRequestPacket>((player, spot, _) => player.Session.Send(spot is null
            ? new GuildRoomFarmHarvestResponsePacket { result = GAMEAPIRESULT_GUILD_ROOM_NO_RENTAL } : Look(spot)));
        OnPlot<GuildRoomFarmHarvestGainRequestPacket>((player, spot, request) =>
            Answer<GuildRoomFarmHarvestGainResponsePacket>(player, spot is null ? GAMEAPIRESULT_GUILD_ROOM_NO_RENTAL : Gain(player, spot, request)));
        OnPlot<GuildRoomFarmHarvestClearRequestPacket>((player, spot, _) =>
            Answer<GuildRoomFarmHarvestClearResponsePacket>(player, Change(player, spot, Clear)));
    }

    GuildRoomFarmHarvestResponsePacket Look(Spot spot)
    {
        var plot = spot.Plot;
        if (plot.Seed == 0 || plot.Ripe > Server.Now)
            return new() { result = GAMEAPIRESULT_GUILD_ROOM_FARM_EMPTY };
        if (!plot.IsSeen)
        {
            plot.IsSeen = true;
            plot.NextBonus = Server.Random.NextSingle() < Luck ? 1 : 0;
            _guilds.Save(spot.Guild);
        }
        return new()
        {
            result = GAMEAPIRESULT_OK,
            harvest_info = [.. plot.Harvest.Select((part, index) => new GuildRoomHarvestInfo { harvest_index = index, item_id = part.Item, item_count = part.Count })
                .Where(part => part.item_count > 0)],
            new_bonus_value = plot.NextBonus,
        };
    }

    ServerApiResult Gain(Player player, Spot spot, GuildRoomFarmHarvestGainRequestPacket request)
    {
        if (!spot.Plot.IsSeen || spot.Plot.Harvest.ElementAtOrDefault(request.harvest_index) is not { Count: > 0 } part)
            return GAMEAPIRESULT_GUILD_ROOM_FARM_EMPTY;
        if (request.gain_count < 1 || request.request_get && request.gain_count > part.Count)
            return GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW;
        if (Server.Tables.itemData.Find(part.Item) is not { } kind)
            return GAMEAPIRESULT_NO_SUCH_ITEMMASTER;
        var count = Math.Min(request.gain_count, part.Count);
        var result = GAMEAPIRESULT_OK;
        Server.Database.TryTransact(() =>
        {
            if (request.request_get)
                result = IsMaterial(part.Item) ? Store(spot.Guild, part.Item, count, request.is_bag)
                    : player.Bag.Add(kind, count, request.is_bag ? InventoryType.BAG : InventoryType.GARAGE) ? GAMEAPIRESULT_OK : player.Bag.Refusal;
            if (result != GAMEAPIRESULT_OK)
                return false;
            part.Count -= count;
            _guilds.Save(spot.Guild);
            return true;
        });
        return result;
    }

    bool IsMaterial(int item) => item == Server.Tables.constData.stoneItemId || item == Server.Tables.constData.woodItemId;

    /// <summary>Adds harvested stone or wood to the stock of the guild hall, the only place where they can be stored.</summary>
    ServerApiResult Store(Guild guild, int item, int count, bool isBag)
    {
        if (isBag || guild.House is not { } house)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (Server.Get<GuildHouses>().RoomFor(house, item) < count)
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        house.Stock[item] = house.Stock.GetValueOrDefault(item) + count;
        return GAMEAPIRESULT_OK;
    }

    /// <summary>
    /// Clears a plot for the next seed. Only works after a member has looked at the harvest, so that a repeated request does not clear the
    /// next one.
    /// </summary>
    ServerApiResult Clear(Spot spot)
    {
        var plot = spot.Plot;
        if (!plot.IsSeen)
            return GAMEAPIRESULT_GUILD_ROOM_FARM_EMPTY;
        spot.Farm.Exp[plot.Kind] = spot.Farm.ExpOf(plot.Kind) + (Seeds.Find(plot.Seed)?.exp ?? 0);
        plot.Seed = 0;
        plot.IsSeen = false;
        plot.Bonus = plot.NextBonus;
        plot.Harvest = [];
        GrowByItself(plot);
        _guilds.Save(spot.Guild);
        return GAMEAPIRESULT_OK;
    }
}
