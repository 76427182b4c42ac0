using static GuildRoomFarmKind;
using static ServerApiResult;

namespace LocalServer;

/// <summary>The plots of guilds' farms. They grow by the server's clock, whether somebody is there or not, and any member may work them.</summary>
public sealed class GuildFarms : Feature
{
    readonly Guilds _guilds;
    readonly GuildRentals _rentals;

    public GuildFarms(Server server) : base(server)
    {
        _guilds = server.Get<Guilds>();
        _rentals = server.Get<GuildRentals>();
        OnPlot<GuildRoomFarmSingleGetRequestPacket>((player, spot, _) => player.Session.Send(spot is null
            ? new GuildRoomFarmSingleGetResponsePacket { result = GAMEAPIRESULT_GUILD_ROOM_NO_RENTAL }
            : new GuildRoomFarmSingleGetResponsePacket
            {
                result = GAMEAPIRESULT_OK, info = Describe(spot.Plot), exp = spot.Farm.ExpOf(spot.Plot.Kind), level = LevelOf(spot),
            }));
        OnPlot<GuildRoomFarmPlantSeedPacket>((player, spot, request) =>
            Answer<GuildRoomFarmPlantSeedResponsePacket>(player, spot is null ? GAMEAPIRESULT_GUILD_ROOM_NO_RENTAL : Plant(player, spot, request)));
        OnPlot<GuildRoomFarmTimeItemRequestPacket>((player, spot, request) =>
            Answer<GuildRoomFarmTimeItemResponsePacket>(player, spot is null ? GAMEAPIRESULT_GUILD_ROOM_NO_RENTAL : Hurry(player, spot, request.item_unique_id)));
        Harvests();
    }

    /// <summary>A plot with all to which it belongs.</summary>
    sealed record Spot(Guild Guild, GuildRoomFacilityElement Facility, Farm Farm, FarmPlot Plot);

    GuildRoomSeedItemData Seeds => Server.Tables.guildRoomSeedItemData;

    /// <summary>Tells of all plots of a farm.</summary>
    public GuildRoomFacilityEntryResponsePacket Show(Guild guild, GuildRoomFacilityElement facility)
    {
        var farm = FarmOf(guild, facility.id);
        GuildRoomSectionInfo section = new() { exp = new int[(int)kTypeCount], level = new int[(int)kTypeCount] };
        var plots = new List<GuildRoomFacilityInfo>();
        for (var kind = kField; kind < kTypeCount; kind++)
        {
            var count = CountOf(facility, farm, kind);
            section.SetSectionCount(count, (int)kind);
            section.exp[(int)kind] = farm.ExpOf(kind);
            section.level[(int)kind] = LevelOf(facility, farm, kind);
            for (var i = 0; i < count; i++)
                plots.Add(Describe(PlotOf(guild, farm, kind, i)));
        }
        return new() { info = [.. plots], section_info = section };
    }

    void OnPlot<T>(Action<Player, Spot?, T> answer) where T : FarmPlotRequestPacket => OnPlayer<T>((player, request) => answer(player, Find(player, request), request));

    /// <summary>The plot that a request names. Only who stands on the farm works there.</summary>
    Spot? Find(Player player, FarmPlotRequestPacket request)
    {
        if (_guilds.Of(player.Character) is not { } guild || _rentals.Around(player, guild, request.facility_type) is not { } facility)
            return null;
        var farm = FarmOf(guild, facility.id);
        var kind = (GuildRoomFarmKind)request.farm_kind;
        return request.farm_index >= 0 && request.farm_index < CountOf(facility, farm, kind)
            ? new(guild, facility, farm, PlotOf(guild, farm, kind, request.farm_index))
            : null;
    }

    static Farm FarmOf(Guild guild, int facility) => guild.Farms.TryGetValue(facility, out var farm) ? farm : guild.Farms[facility] = new();

    static int CountOf(GuildRoomFacilityElement facility, Farm farm, GuildRoomFarmKind kind) => facility.GetSectionCount((int)kind, farm.ExpOf(kind));

    int LevelOf(GuildRoomFacilityElement facility, Farm farm, GuildRoomFarmKind kind) =>
        Server.Tables.guildRoomFacilityLevelUpData.FindInExp(facility.GetSectionID((int)kind), farm.ExpOf(kind)).level;

    int LevelOf(Spot spot) => LevelOf(spot.Facility, spot.Farm, spot.Plot.Kind);

    FarmPlot PlotOf(Guild guild, Farm farm, GuildRoomFarmKind kind, int index)
    {
        var plot = farm.Plots.Find(plot => plot.Kind == kind && plot.Index == index);
        if (plot is not null)
            return plot;
        plot = new() { Kind = kind, Index = index };
        farm.Plots.Add(plot);
        GrowByItself(plot);
        _guilds.Save(guild);
        return plot;
    }

    GuildRoomFacilityInfo Describe(FarmPlot plot) => new()
    {
        farm_kind = (int)plot.Kind,
        farm_index = plot.Index,
        seed_item_id = plot.Seed,
        bonus_value = plot.Bonus,
        harvest_flg = plot.IsSeen,
        time_left = plot.Seed == 0 ? 0 : (int)Math.Clamp(Math.Ceiling((plot.Ripe - Server.Now).TotalSeconds), 0, int.MaxValue),
    };

    /// <summary>Begins to grow something, and settles what it will bring.</summary>
    void Grow(FarmPlot plot, GuildRoomSeedItemElement seed)
    {
        var rows = Server.Tables.guildRoomSeedLotteryData.FindAll(seed.lottery_id);
        var better = rows.FindAll(row => row.bonus > 0);
        rows = plot.Bonus > 0 && better.Count > 0 ? better : rows.FindAll(row => row.bonus == 0);
        var draw = rows.Count > 0 ? rows[Server.Random.Next(rows.Count)] : new();
        plot.Seed = seed.id;
        plot.Ripe = Server.Now + (plot.Kind == kFish ? draw.fish_time : seed.harvest_time);
        plot.Harvest = [.. draw.items.Where(part => part.item > 0 && Server.Random.NextSingle() < part.rate)
            .Select(part => new FarmYield { Item = part.item, Count = part.count })];
    }

    void GrowByItself(FarmPlot plot)
    {
        if (Seeds.Find(plot.Kind switch { kTree => Seeds.GetTreeSeedID(), kMine => Seeds.GetMineSeedID(), _ => 0 }) is { } seed)
            Grow(plot, seed);
    }

    ServerApiResult Plant(Player player, Spot spot, GuildRoomFarmPlantSeedPacket request)
    {
        var plot = spot.Plot;
        var owner = player.Character;
        if (plot.Seed != 0)
            return GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE;
        if (!Seeds.FindAll((int)plot.Kind, LevelOf(spot), Server.EventTime.Now).Contains(request.item_id) || Seeds.Find(request.item_id) is not { } seed)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var piles = player.Bag.Free(seed.id);
        var pile = request.item_unique_id == 0 ? piles.FirstOrDefault() : piles.Find(pile => pile.Uid == request.item_unique_id);
        // Players who think that they have it do not want to buy it.
        if (pile is null && request.item_unique_id != 0)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        if (pile is null && owner.Money < seed.cost)
            return GAMEAPIRESULT_TOO_LOW_MONEY;
        Server.Database.Transact(() =>
        {
            if (pile is not null)
                player.Bag.Take(pile, 1);
            else
            {
                owner.Money -= seed.cost;
                Server.Characters.Save(owner);
            }
            Grow(plot, seed);
            _guilds.Save(spot.Guild);
        });
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Hurry(Player player, Spot spot, long uid)
    {
        var helper = Server.Tables.constData.guildRoomFarmShorteningItem;
        if (player.Bag.Free(helper).Find(pile => pile.Uid == uid) is not { } pile || Server.Tables.itemData.Find(helper) is not { generalValue1: > 0 and var minutes })
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        // Time that is not left costs nothing.
        if (spot.Plot.Seed == 0 || spot.Plot.Ripe <= Server.Now)
            return GAMEAPIRESULT_GUILD_ROOM_FARM_EMPTY;
        Server.Database.Transact(() =>
        {
            player.Bag.Take(pile, 1);
            spot.Plot.Ripe -= TimeSpan.FromMinutes(minutes);
            _guilds.Save(spot.Guild);
        });
        return GAMEAPIRESULT_OK;
    }

    // What is ripe. The first to take a part of it has it; what is thrown away, or left when the plot is cleared, is gone.

    /// <summary>How likely it is that a plot does well the next time.</summary>
    const float Luck = 0.2f;

    void Harvests()
    {
        OnPlot<GuildRoomFarmHarvestRequestPacket>((player, spot, _) => player.Session.Send(spot is null
            ? new GuildRoomFarmHarvestResponsePacket { result = GAMEAPIRESULT_GUILD_ROOM_NO_RENTAL } : Look(spot)));
        OnPlot<GuildRoomFarmHarvestGainRequestPacket>((player, spot, request) =>
            Answer<GuildRoomFarmHarvestGainResponsePacket>(player, spot is null ? GAMEAPIRESULT_GUILD_ROOM_NO_RENTAL : Gain(player, spot, request)));
        OnPlot<GuildRoomFarmHarvestClearRequestPacket>((player, spot, _) =>
            Answer<GuildRoomFarmHarvestClearResponsePacket>(player, spot is null ? GAMEAPIRESULT_GUILD_ROOM_NO_RENTAL : Clear(spot)));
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

    /// <summary>Stone and wood belong into the hall, and nowhere else.</summary>
    ServerApiResult Store(Guild guild, int item, int count, bool isBag)
    {
        if (isBag || guild.House is not { } house)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (Server.Get<GuildHouses>().RoomFor(house, item) < count)
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        house.Stock[item] = house.Stock.GetValueOrDefault(item) + count;
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Leaves the plot to whatever grows there next. Only what somebody has seen can be cleared, so that it happens once.</summary>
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
