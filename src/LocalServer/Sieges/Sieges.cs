namespace LocalServer;

/// <summary>
/// The evenings on which alliances fight over forts. Whoever breaks the core of one holds it, until somebody else does. Owners who hold it when
/// the evening is over may visit it, and find something in its chest.
/// </summary>
public sealed partial class Sieges : Feature
{
    readonly NumberedRecords<Fort> forts;

    /// <summary>Whether a siege was running when the clock was looked at last; unknown when the server starts.</summary>
    bool? wasRunning;

    public Sieges(Server server) : base(server)
    {
        forts = new(server.Database, "forts");
        OnPlayer<FortInfoListRequest>((player, _) => player.Session.Send(new FortInfoListResponse { infoS = [.. Kinds.Select(Show)] }));
        OnPlayer<FortInfoDetailRequest>((player, _) => player.Session.Send(new FortInfoDetailResponse { info = Detail(player) }));
        server.Get<Alliances>().Ending += Free;
        server.World.Due += Watch;
        Doors();
        Guardians();
        Chests();
    }

    /// <summary>The siege that runs, or else the next one.</summary>
    public SiegeTimeTableElement? Next => Server.Tables.siegeTimeTableData.FindMostRecent(Server.EventTime.Now);

    public bool IsRunning => Next?.Holds(Server.EventTime.Now) is true;

    IEnumerable<SiegeFortsElement> Kinds => Server.Tables.siegeFortsData.values;

    /// <summary>What is kept of a fort that belongs to somebody.</summary>
    public Fort? Find(int kind) => forts.All.FirstOrDefault(fort => fort.Kind == kind && fort.Alliance > 0);

    public Alliance? OwnersOf(int kind) => Find(kind) is { } fort ? Server.Get<Alliances>().Find(fort.Alliance) : null;

    /// <summary>The guild for which a fort is named: the one that broke its core, or whoever leads the alliance since that has gone.</summary>
    public Guild? HolderOf(int kind)
    {
        if (OwnersOf(kind) is not { } owners)
            return null;
        var guild = Find(kind)!.Guild;
        return Server.Get<Guilds>().Find(owners.Guilds.Exists(member => member.No == guild) ? guild : owners.Guilds[0].No);
    }

    // An alliance that is no more leaves its forts to their guards. This is a part of its end.
    void Free(Alliance alliance)
    {
        foreach (var fort in forts.All.Where(fort => fort.Alliance == alliance.Id).ToArray())
            forts.Remove(fort);
    }

    /// <summary>Notes who holds a fort through a siege, and counts it when that is over. Whoever has no business there any more has to go.</summary>
    void Watch()
    {
        var siege = IsRunning ? Next : null;
        if (siege is not null && wasRunning is false)
            Server.Presence.NotifyAll("notify_siege_activate");
        wasRunning = siege is not null;
        foreach (var fort in forts.All.Where(fort => fort.Siege != siege?.end).ToArray())
        {
            if (fort.Siege is { } end)
            {
                fort.Defences++;
                (fort.Filled, fort.Served) = (Server.EventTime.MomentOf(end), []);
            }
            fort.Siege = siege?.end;
            forts.Save(fort);
        }
        SendStrangersAway();
    }

    SiegeFortSimpleInfo Show(SiegeFortsElement kind)
    {
        var (fort, holder) = (Find(kind.fort_no), HolderOf(kind.fort_no));
        var (siege, now) = (IsRunning ? Next : null, Server.EventTime.Now);
        return new()
        {
            fort_no = kind.fort_no, channel_no = 1,
            battle_exist = siege is not null, battle_past_seconds = siege is null ? 0 : (long)(now - siege.start).TotalSeconds,
            battle_rest_time = siege is null ? TimeSpan.Zero : siege.end - now,
            owner_allience_no = fort?.Alliance ?? 0, owner_guild_no = holder?.Id ?? 0,
            owner_guild_name = holder?.Name ?? "",
            owner_change_time = fort?.Since.UtcDateTime ?? default,
        };
    }

    SiegeFortDetailInfo? Detail(Player player)
    {
        if (Server.Tables.siegeFortsData.FindFromFieldNo(player.Field.No, true, true) is not { } kind)
            return null;
        var fort = Find(kind.fort_no);
        return new() { simple = Show(kind), continiou_deffence_count = fort?.Defences ?? 0, exist_item = fort is not null && HasPart(player.Character, fort) };
    }
}
