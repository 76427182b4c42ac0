using static GuildRoomFarmKind;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Farms of guilds. Plants also grow while all players are offline, and any member may work on them.</summary>
public sealed partial class GuildFarms : Feature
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
            AnswerAndUpdate<GuildRoomFarmPlantSeedResponsePacket>(player, Change(player, spot, spot => Plant(player, spot, request))));
        OnPlot<GuildRoomFarmTimeItemRequestPacket>((player, spot, request) =>
            Answer<GuildRoomFarmTimeItemResponsePacket>(player, Change(player, spot, spot => Hurry(player, spot, request.item_unique_id))));
        Harvests();
    }

    /// <summary>A plot, together with its farm, facility and guild.</summary>
    sealed record Spot(Guild Guild, GuildRoomFacilityElement Facility, Farm Farm, FarmPlot Plot);

    GuildRoomSeedItemData Seeds => Server.Tables.guildRoomSeedItemData;

    /// <summary>Describes all plots of a farm to a client.</summary>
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

    /// <summary>Finds the plot that a request names. Only players who are on the farm may work there.</summary>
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

    /// <summary>Changes a plot, and shows the change to the other players on the farm.</summary>
    ServerApiResult Change(Player player, Spot? spot, Func<Spot, ServerApiResult> change)
    {
        var result = spot is null ? GAMEAPIRESULT_GUILD_ROOM_NO_RENTAL : change(spot);
        if (result == GAMEAPIRESULT_OK)
            Server.Get<GuildHouses>().TellOthers(player, "notify_plot_change", (int)spot!.Plot.Kind, spot.Plot.Index);
        return result;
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

    /// <summary>Plants a seed, and draws the contents of its harvest.</summary>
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
        // If the player chose a seed from the bag and it is gone, does not buy a new one instead.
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
        // Refuses an item that speeds up growth if nothing on the plot still has to grow, so that the item is not wasted.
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
}
