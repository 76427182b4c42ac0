using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// The evenings on which alliances fight over forts. Breaking the core of a fort means holding it, until somebody else breaks it. Owners
/// who hold it when the evening is over may visit it, and find something in its chest.
/// </summary>
public sealed partial class Sieges : Feature
{
    readonly NumberedRecords<Fort> _forts;

    /// <summary>Whether a siege was running when the clock was looked at last; unknown when the server starts.</summary>
    bool? _wasRunning;

    /// <summary>Whether a fort has gone along with its guild, and nobody was told yet.</summary>
    bool _hasMoved;

    public Sieges(Server server) : base(server)
    {
        _forts = new(server.Database, "forts");
        OnPlayer<FortInfoListRequest>((player, _) =>
            player.Session.Send(new FortInfoListResponse { infoS = [.. Kinds.Select(kind => Show(kind, player.Character))] }));
        OnPlayer<FortInfoDetailRequest>((player, _) => player.Session.Send(new FortInfoDetailResponse { info = Detail(player) }));
        server.Get<Alliances>().Merging += Move;
        server.Get<Alliances>().Ending += Free;
        server.World.Due += Watch;
        AddDoors();
        RegisterGuardians();
        RegisterChests();
    }

    /// <summary>The siege that runs, or else the next one.</summary>
    public SiegeTimeTableElement? Next => Server.Tables.siegeTimeTableData.FindMostRecent(Server.EventTime.Now);

    public bool IsRunning => Next?.Holds(Server.EventTime.Now) is true;

    IEnumerable<SiegeFortsElement> Kinds => Server.Tables.siegeFortsData.values;

    /// <summary>What is kept of a fort that belongs to somebody.</summary>
    public Fort? Find(int kind) => _forts.All.FirstOrDefault(fort => fort.Kind == kind && fort.Alliance > 0);

    public Alliance? OwnersOf(int kind) => Find(kind) is { } fort ? Server.Get<Alliances>().Find(fort.Alliance) : null;

    /// <summary>The guild for which a fort is named: the one that broke its core, or the leading guild of the alliance once that one has gone.</summary>
    public Guild? HolderOf(int kind)
    {
        if (OwnersOf(kind) is not { } owners)
            return null;
        var guild = Find(kind)!.Guild;
        return Server.Get<Guilds>().Find(owners.Guilds.Exists(member => member.No == guild) ? guild : owners.Guilds[0].No);
    }

    /// <summary>Whether somebody belonged to those who took one of these forts and hold it still. Where no fort is named, everybody did.</summary>
    public bool HasTaken(Character character, int[] kinds) =>
        kinds.Length == 0 || kinds.Select(Find).OfType<Fort>().Any(fort => WasThere(character, fort, fort.Since, fort.Takers));

    /// <summary>Whether somebody belongs to the owners of a fort, and did so at a moment.</summary>
    bool WasThere(Character character, Fort fort, DateTimeOffset moment, HashSet<int>? known) =>
        Server.Get<Guilds>().Of(character) is { } guild && Server.Get<Alliances>().Find(fort.Alliance)?.Find(guild) is { } ally
        && (known?.Contains(character.No) ?? (ally.Joined <= moment && guild.Find(character.No)!.Joined <= moment));

    // Those who took and held them keep what they have of that.
    void Move(Alliance owners, Alliance host)
    {
        var members = Server.Get<Alliances>().MembersOf(owners).ToArray();
        var forts = _forts.All.Where(fort => fort.Alliance == owners.Id).ToArray();
        foreach (var fort in forts)
        {
            HashSet<int> takers = [.. members.Where(member => HasTaken(member, [fort.Kind])).Select(member => member.No)];
            fort.Sharers = [.. members.Where(member => HasPart(member, fort)).Select(member => member.No)];
            fort.Takers = takers;
            fort.Alliance = host.Id;
            _forts.Save(fort);
            _hasMoved = true;
        }
    }

    // An alliance that is no more leaves its forts to their guards. This is a part of its end.
    void Free(Alliance alliance)
    {
        foreach (var fort in _forts.All.Where(fort => fort.Alliance == alliance.Id).ToArray())
            _forts.Remove(fort);
    }

    /// <summary>Notes who holds a fort through a siege, and counts it when that is over. Players without any business there any more have to go.</summary>
    void Watch()
    {
        var siege = IsRunning ? Next : null;
        if (siege is not null && _wasRunning is false)
            Server.Presence.NotifyAll("notify_siege_activate");
        _wasRunning = siege is not null;
        // By now clients know who belongs to whom.
        if (_hasMoved)
            Server.Presence.NotifyAll("notify_fort_banner_change");
        _hasMoved = false;
        foreach (var fort in _forts.All.Where(fort => fort.Siege != siege?.end).ToArray())
        {
            if (fort.Siege <= Server.EventTime.Now)
                Fill(fort, Server.EventTime.MomentOf(fort.Siege.Value));
            else if (fort.Siege is not null && siege is null)
                // The clock was set back, and that siege is still to end.
                continue;
            fort.Siege = siege?.end;
            _forts.Save(fort);
        }
        SendStrangersAway();
    }

    // A siege that ends once more, since the clock was set back, fills no chest again.
    void Fill(Fort fort, DateTimeOffset end)
    {
        var isNew = end > fort.Filled;
        fort.Filled = end;
        if (!isNew)
            return;
        fort.Defences++;
        fort.Served = [];
        fort.Sharers = null;
        var alliances = Server.Get<Alliances>();
        if (alliances.Find(fort.Alliance) is { } owners)
            Server.Presence.Notify(alliances.MembersOf(owners).Where(member => HasPart(member, fort)).Select(member => member.No), "notify_fort_held", fort.Kind);
    }

    SiegeFortSimpleInfo Show(SiegeFortsElement kind, Character asker)
    {
        var fort = Find(kind.fort_no);
        var holder = HolderOf(kind.fort_no);
        var siege = IsRunning ? Next : null;
        var now = Server.EventTime.Now;
        return new()
        {
            fort_no = kind.fort_no, channel_no = 1,
            battle_exist = siege is not null, battle_past_seconds = siege is null ? 0 : (long)(now - siege.start).TotalSeconds,
            battle_rest_time = siege is null ? TimeSpan.Zero : siege.end - now,
            owner_allience_no = fort?.Alliance ?? 0, owner_guild_no = holder?.Id ?? 0,
            owner_guild_name = holder?.Name ?? "",
            owner_change_time = fort?.Since.UtcDateTime ?? default,
            has_taken = fort?.Takers is null ? 0 : HasTaken(asker, [kind.fort_no]) ? 1 : -1,
        };
    }

    SiegeFortDetailInfo? Detail(Player player)
    {
        if (Server.Tables.siegeFortsData.FindFromFieldNo(player.Field.No, true, true) is not { } kind)
            return null;
        var fort = Find(kind.fort_no);
        return new()
        {
            simple = Show(kind, player.Character), continiou_deffence_count = fort?.Defences ?? 0,
            exist_item = fort is not null && HasPart(player.Character, fort),
        };
    }

    // What a fort gives to those who have held it.

    void RegisterChests() => OnCommand("GainFortRewardList", (session, args) => session.Player is { } player
        ? Open(player, args.Int(0) == 0 ? InventoryType.BAG : InventoryType.GARAGE) : [(int)GAMEAPIRESULT_FAIL, ""]);

    // Members who came later have not held it.
    bool HasPart(Character character, Fort fort) =>
        fort.Defences > 0 && !fort.Served.Contains(character.No) && WasThere(character, fort, fort.Filled, fort.Sharers);

    // Each siege in a row adds one.
    object[] Open(Player player, InventoryType place)
    {
        if (Server.Tables.siegeFortsData.FindFromReleaseFortFieldNo(player.Field.No) is not { } kind || Find(kind.fort_no) is not { } fort || !HasPart(player.Character, fort)
            || !Keepers.Near(player, NPCType.OccupiedTowerItemBox).Any())
            return [(int)GAMEAPIRESULT_INVAILD_STATE, ""];
        var rank = Math.Min(fort.Defences, SiegeFortsElement.DEFENSE_RANK_MAX);
        if (Server.Tables.itemData.Find(kind.box_item_id[rank - 1]) is not { } item)
            return [(int)GAMEAPIRESULT_FAIL, ""];
        var isTaken = Server.Database.TryTransact(() =>
        {
            fort.Served.Add(player.Character.No);
            _forts.Save(fort);
            return player.Bag.Add(item, rank + 1, place);
        });
        return isTaken ? [(int)GAMEAPIRESULT_OK, $"{item.itemNo},{rank + 1}"] : [(int)player.Bag.Refusal, ""];
    }

    // The guardians that guilds have appointed stand in the forts of their alliance.

    void RegisterGuardians()
    {
        OnPlayer<GuildGuardianGetInfoLAlliRequest>((player, _) => player.Session.Send(new GuildGuardianGetInfoLAlliResponse { infoS = Told(player) }));
        OnPlayer<GuildGuardianGetInfoLAllAllianceRequest>((player, _) => player.Session.Send(new GuildGuardianGetInfoLAllAllianceResponse { infoS = Told(player) }));
        OnPlayer<GuildGuardianRebirthRequest>((player, request) => Answer<GuildGuardianRebirthResponse>(player,
            player.Field.Room is FortBattle battle ? battle.Recall(player, request.uid, request.obj_id) : GAMEAPIRESULT_INVAILD_STATE));
        OnPlayerCommand("RepareFortObj", (player, args) =>
            player.Field.Room is FortBattle battle ? battle.Mend(player, args.Int(0)) : GAMEAPIRESULT_INVAILD_STATE);
    }

    /// <summary>One of each guild that has one.</summary>
    public IEnumerable<(Guild guild, Guardian guardian)> GuardiansOf(Alliance alliance)
    {
        foreach (var guild in Server.Get<Alliances>().GuildsOf(alliance))
        {
            if (guild.Guardians.Find(guardian => guardian.IsAppointed) is { } guardian)
                yield return (guild, guardian);
        }
    }

    /// <summary>Those whom somebody can call back, and first that of his own guild.</summary>
    public IEnumerable<(Guild guild, Guardian guardian)> GuardiansOf(Character character) => Server.Get<Alliances>().Of(character) is { } alliance
        ? GuardiansOf(alliance).OrderByDescending(entry => entry.guild.Has(character)) : [];

    /// <summary>What it costs somebody's guild to call one back. The more stand in a fort, the more each costs.</summary>
    public int PriceOf(Guardian guardian, Character character) => Server.Tables.guildGuardianInfoListData.Find(guardian.Monster) is not { } info ? 0
        : info.PriceToReturn(Server.Get<GuildGuardians>().BuffOf(Server.Get<Guilds>().Of(character)!).revivalGp, GuardiansOf(character).Count(), Server.Tables.constData);

    // Clients offer to call back the first one.
    GuardianData[] Told(Player player) => [.. GuardiansOf(player.Character)
        .OrderBy(entry => player.Field.Room is FortBattle battle && battle.IsGuardedBy(entry.guild)).Select(entry => entry.guardian.Told())];
}
