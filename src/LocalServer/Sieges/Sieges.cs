using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Sieges: evenings on which alliances fight for forts. The alliance that destroys the core of a fort owns it until another alliance does
/// the same. Owners who still hold the fort at the end of the evening may visit it, and find a reward in its chest.
/// </summary>
public sealed partial class Sieges : Feature
{
    readonly NumberedRecords<Fort> _forts;

    /// <summary>Whether a siege was running at the last check; null right after the server has started.</summary>
    bool? _wasRunning;

    /// <summary>Whether a merger of alliances has given forts to another alliance, and this has not been announced yet.</summary>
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

    /// <summary>The current siege; if there is none, the next one.</summary>
    public SiegeTimeTableElement? Next => Server.Tables.siegeTimeTableData.FindMostRecent(Server.EventTime.Now);

    public bool IsRunning => Next?.Holds(Server.EventTime.Now) is true;

    IEnumerable<SiegeFortsElement> Kinds => Server.Tables.siegeFortsData.values;

    /// <summary>Record of a fort that has owners; null for a fort without owners.</summary>
    public Fort? Find(int kind) => _forts.All.FirstOrDefault(fort => fort.Kind == kind && fort.Alliance > 0);

    public Alliance? OwnersOf(int kind) => Find(kind) is { } fort ? Server.Get<Alliances>().Find(fort.Alliance) : null;

    /// <summary>
    /// Guild whose name is shown for a fort: the guild that destroyed its core. If that guild has since left the alliance that holds the
    /// fort, the alliance's leading guild is shown instead.
    /// </summary>
    public Guild? HolderOf(int kind)
    {
        if (OwnersOf(kind) is not { } owners)
            return null;
        var guild = Find(kind)!.Guild;
        return Server.Get<Guilds>().Find(owners.Guilds.Exists(member => member.No == guild) ? guild : owners.Guilds[0].No);
    }

    /// <summary>
    /// Whether a character was among the conquerors of one of these forts, and its alliance still holds it. Always true if the list of
    /// forts is empty.
    /// </summary>
    public bool HasTaken(Character character, int[] kinds) =>
        kinds.Length == 0 || kinds.Select(Find).OfType<Fort>().Any(fort => WasThere(character, fort, fort.Since, fort.Takers));

    /// <summary>Whether a character belongs to the owners of a fort, and already did so at the given time.</summary>
    bool WasThere(Character character, Fort fort, DateTimeOffset moment, HashSet<int>? known) =>
        Server.Get<Guilds>().Of(character) is { } guild && Server.Get<Alliances>().Find(fort.Alliance)?.Find(guild) is { } ally
        && (known?.Contains(character.No) ?? (ally.Joined <= moment && guild.Find(character.No)!.Joined <= moment));

    // If the owners merge into another alliance, their forts go to that alliance. The conquerors and the members with a share in the chest
    // are stored, so that they keep their rights.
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

    // If an alliance is disbanded, its forts lose their owners and are held by the guards again. This happens in the transaction that
    // disbands the alliance.
    void Free(Alliance alliance)
    {
        foreach (var fort in _forts.All.Where(fort => fort.Alliance == alliance.Id).ToArray())
            _forts.Remove(fort);
    }

    /// <summary>
    /// Records who holds each fort during a siege, and counts a successful defence when the siege is over. Sends out players who may no
    /// longer be in a fort.
    /// </summary>
    void Watch()
    {
        var siege = IsRunning ? Next : null;
        if (siege is not null && _wasRunning is false)
            Server.Presence.NotifyAll("notify_siege_activate");
        _wasRunning = siege is not null;
        // New owners are announced one step later, when clients already know the new members of each alliance.
        if (_hasMoved)
            Server.Presence.NotifyAll("notify_fort_banner_change");
        _hasMoved = false;
        foreach (var fort in _forts.All.Where(fort => fort.Siege != siege?.end).ToArray())
        {
            if (fort.Siege <= Server.EventTime.Now)
                Fill(fort, Server.EventTime.MomentOf(fort.Siege.Value));
            else if (fort.Siege is not null && siege is null)
                // The clock was set back, so the recorded siege has not ended yet.
                continue;
            fort.Siege = siege?.end;
            _forts.Save(fort);
        }
        SendStrangersAway();
    }

    // Fills the chest after a siege. If the siege ends a second time because the clock was set back, the chest is not filled again.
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

    // Chests with rewards for the owners of a fort.

    void RegisterChests() => OnCommand("GainFortRewardList", (session, args) => session.Player is { } player
        ? Open(player, args.Int(0) == 0 ? InventoryType.BAG : InventoryType.GARAGE) : [(int)GAMEAPIRESULT_FAIL, ""]);

    // Members who joined after the last siege get nothing from the chest.
    bool HasPart(Character character, Fort fort) =>
        fort.Defences > 0 && !fort.Served.Contains(character.No) && WasThere(character, fort, fort.Filled, fort.Sharers);

    // The reward increases with each consecutive siege that the owners have won.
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

    // Guardians that guilds have appointed. They defend the forts of their alliance.

    void RegisterGuardians()
    {
        OnPlayer<GuildGuardianGetInfoLAlliRequest>((player, _) => player.Session.Send(new GuildGuardianGetInfoLAlliResponse { infoS = Told(player) }));
        OnPlayer<GuildGuardianGetInfoLAllAllianceRequest>((player, _) => player.Session.Send(new GuildGuardianGetInfoLAllAllianceResponse { infoS = Told(player) }));
        OnPlayer<GuildGuardianRebirthRequest>((player, request) => Answer<GuildGuardianRebirthResponse>(player,
            player.Field.Room is FortBattle battle ? battle.Recall(player, request.uid, request.obj_id) : GAMEAPIRESULT_INVAILD_STATE));
        OnPlayerCommand("RepareFortObj", (player, args) =>
            player.Field.Room is FortBattle battle ? battle.Mend(player, args.Int(0)) : GAMEAPIRESULT_INVAILD_STATE);
    }

    /// <summary>The appointed guardians of an alliance, at most one for each guild.</summary>
    public IEnumerable<(Guild guild, Guardian guardian)> GuardiansOf(Alliance alliance)
    {
        foreach (var guild in Server.Get<Alliances>().GuildsOf(alliance))
        {
            if (guild.Guardians.Find(guardian => guardian.IsAppointed) is { } guardian)
                yield return (guild, guardian);
        }
    }

    /// <summary>
    /// Guardians that a character can summon again after their defeat. The guardian of the character's own guild comes first.
    /// </summary>
    public IEnumerable<(Guild guild, Guardian guardian)> GuardiansOf(Character character) => Server.Get<Alliances>().Of(character) is { } alliance
        ? GuardiansOf(alliance).OrderByDescending(entry => entry.guild.Has(character)) : [];

    /// <summary>Price in guild points for summoning a guardian again. It increases with the number of guardians in the alliance.</summary>
    public int PriceOf(Guardian guardian, Character character) => Server.Tables.guildGuardianInfoListData.Find(guardian.Monster) is not { } info ? 0
        : info.PriceToReturn(Server.Get<GuildGuardians>().BuffOf(Server.Get<Guilds>().Of(character)!).revivalGp, GuardiansOf(character).Count(), Server.Tables.constData);

    // Clients offer to summon the first guardian of the list again, so defeated ones come first.
    GuardianData[] Told(Player player) => [.. GuardiansOf(player.Character)
        .OrderBy(entry => player.Field.Room is FortBattle battle && battle.IsGuardedBy(entry.guild)).Select(entry => entry.guardian.Told())];
}
