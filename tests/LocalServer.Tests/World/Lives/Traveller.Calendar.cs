using static LocalServer.Diary;
using static ServerApiResult;

namespace LocalServer;

// Events at fixed times of the week, and short games that can be played every evening.
public sealed partial class Traveller
{
    const int Fanfare = 2901, Tumble = 2602, Mallet = 3002, FortsChest = 3004, Tempo = 2301, Tombola = 3201, Bolster = 2601, Bittern = 2202;
    const int ThreeMinutes = 2306, HoldTheLamp = 2603, Whistle = 6022001, Saddlegull = 3052201;

    /// <summary>Minutes that the longest dungeon, the Weaver's Stair, takes.</summary>
    const double LongestDungeon = 12;

    const string AllAgainstAll = "All against all", Cup = "A cup";

    readonly Dictionary<string, DateOnly> _played = [];
    Fighter[] _friends = [];

    /// <summary>
    /// Time of day at which the simulated player begins to play. It is later at weekends, when tournaments and sieges are decided.
    /// </summary>
    public static TimeSpan TimeFor(DayOfWeek day) => day switch
    {
        DayOfWeek.Sunday => new(20, 30, 0),
        DayOfWeek.Friday or DayOfWeek.Saturday => new(20, 0, 0),
        _ => new(19, 0, 0),
    };

    /// <summary>Founds a guild with friends. From the next day on, it can fight for forts.</summary>
    /// <param name="others">Friends who play each evening.</param>
    public void Befriend(Fighter[] others)
    {
        _friends = others;
        _fighter.Peer.Ask<GuildCreateRespons>(new GuildCreateRequest($"{_calling.Name}s", 0));
        var guild = _running.Server.Get<Guilds>().Of(Character)!;
        guild.Members.AddRange(others.Select(friend => new GuildMember { No = friend.Peer.Entry.inCharacterNumber, Joined = _running.Now }));
        _fighter.Peer.Ask<SiegeMakeAllianceResponse>(new SiegeMakeAllianceRequest());
    }

    /// <summary>Plays together with the friends: in a tournament, and for a fort during a siege.</summary>
    void Meet()
    {
        if (_friends.Length == 0)
            return;
        OpenChest();
        Try(Cup, PlayForCup);
        Dress();
        if (_running.Server.Get<Sieges>().IsRunning)
            Try("A siege", Storm);
    }

    /// <summary>Brings the friends to the player's position.</summary>
    void Gather()
    {
        foreach (var friend in _friends)
        {
            friend.Peer.Renew();
            friend.Return();
            friend.Go(Here.No);
            friend.Appear(_fighter.Position);
        }
    }

    bool PlayForCup()
    {
        var stages = _running.Server.Get<TournamentStages>();
        var now = _running.Server.EventTime.Now;
        var cup = Tables.officialPvData.values.FirstOrDefault(cup => cup.isPvP && cup.tournament_start_date <= now && now < cup.finalselection_end_date.AddDays(1));
        if (cup is null || !Visit(Fanfare))
            return false;
        Gather();
        // Takes off forbidden gear, because some tournaments allow only the gear of new players.
        foreach (var worn in Worn.Where(worn => cup.entryApproveEquipItemNos is { Length: > 0 } allowed && !allowed.Contains(worn.No)).ToArray())
            _fighter.Peer.Ask<EquipTakeOffResponsePacket>(new EquipTakeOffRequestPacket(worn.Uid, 0));
        foreach (var player in _friends.Append(_fighter))
            player.Peer.Ask<OffisialPvPMakeTeamResponse>(new OfficialPvPTeamEntryRequestPacket("", cup.tournament_no));
        if (stages.MayFight(Character, cup))
        {
            if (!Open(new() { mode = PvpRoomMode.Officialpvp, mission_no = cup.tournament_no }) || _running.Server.Get<Rooms>().Of(Character) is not { } duel)
                return false;
            Fight(duel, _friends[_running.Server.Random.Next(_friends.Length)]);
            return true;
        }
        if (NextCupBattle is not { } battle)
            return false;
        Fight(battle, _friends.FirstOrDefault(friend => battle.Welcomes(friend.OnServer.Character)));
        return true;
    }

    /// <summary>Fights against a friend, or waits in vain if there is no suitable opponent.</summary>
    void Fight(Room room, Fighter? friend)
    {
        Fighter[] both = friend is null ? [_fighter] : [_fighter, friend];
        foreach (var player in both)
        {
            player.Peer.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room.Copy.No));
            player.Go(room);
        }
        Finish(room, both);
    }

    /// <summary>Waits until the fight begins, chooses the winner at random, and goes home afterwards.</summary>
    void Finish(Room room, Fighter[] all)
    {
        while (room.IsWaiting)
            Rest(5);
        Player[] there = [.. all.Select(player => _running.Server.World.Find(player.Peer.Entry.inCharacterNumber)).OfType<Player>()];
        _running.Server.Random.Shuffle(there);
        foreach (var loser in there.SkipLast(1).Where(_ => room.IsPlaying))
            Wounds.Strike(there[^1], loser, loser.MaxHp);
        while (room.IsPlaying)
            Rest(5);
        GoHome();
    }

    /// <summary>
    /// Next event that begins soon at a fixed time: a battle royal, once each evening, or a battle in the last rounds of a tournament.
    /// </summary>
    (string name, Func<bool> play)? Call => _friends.Length == 0 ? null
        : NextRoyal is not null && _played.GetValueOrDefault(AllAgainstAll) != _running.Server.EventTime.Today ? (AllAgainstAll, PlayRoyal)
        : NextCupBattle is not null ? (Cup, PlayForCup) : null;

    /// <summary>Hunts monsters until the next battle royal begins, if there is not enough time left for a dungeon.</summary>
    void WaitForCall()
    {
        if (_friends.Length == 0 || _played.GetValueOrDefault(AllAgainstAll) == _running.Server.EventTime.Today)
            return;
        var now = _running.Server.EventTime.Now;
        var next = Tables.pvPvEBattleRoyalEventData.FindInSessions(now).Where(battle => battle.mode == PvPvEBattleRoyalEventElement.Mode.Solo)
            .SelectMany(battle => battle.makeRoomTimes).Select(time => (time - now.TimeOfDay).TotalMinutes).Where(minutes => minutes > 0).DefaultIfEmpty(LongestDungeon).Min();
        if (next < LongestDungeon)
            Play(int.MaxValue, Minutes + next + 1);
    }

    BracketRoom? NextCupBattle => _running.Server.Get<Rooms>().Open.OfType<BracketRoom>().FirstOrDefault(room => room.IsWaiting && room.Welcomes(Character));

    RoyalRoom? NextRoyal => _running.Server.Get<Rooms>().Open.OfType<RoyalRoom>().FirstOrDefault(room => room.IsWaiting);

    /// <summary>Enters a battle royal with the friends, if it is not too late.</summary>
    bool PlayRoyal()
    {
        if (!Visit(Tumble) || NextRoyal is not { } royal)
            return false;
        Gather();
        Fighter[] all = [.. _friends, _fighter];
        foreach (var player in all)
            player.Leave(new PvPvEBattleRoyalEventRoomEntryRequest());
        Finish(royal, all);
        return true;
    }

    /// <summary>Captures a fort that only its guards defend.</summary>
    bool Storm()
    {
        if (Tables.siegeFortsData.values.FirstOrDefault(fort => _running.Server.Get<Sieges>().OwnersOf(fort.fort_no) is null) is not { } fort || !Visit(Mallet)
            || !_fighter.TryLeave(new CommandRequestPacket("mapchange", fort.fort_field_no[0])))
            return false;
        for (var end = Minutes + 20; Here.Room is FortBattle { IsPlaying: true } && Minutes < end && _fighter.Hp > 0;)
            FightNearest();
        GoHome();
        return _running.Server.Get<Sieges>().OwnersOf(fort.fort_no) is not null;
    }

    /// <summary>Opens the chests of forts that the player's alliance owns.</summary>
    void OpenChest()
    {
        var sieges = _running.Server.Get<Sieges>();
        var own = _running.Server.Get<Alliances>().Of(Character);
        foreach (var fort in Tables.siegeFortsData.values.Where(fort => own is not null && sieges.OwnersOf(fort.fort_no) == own && !sieges.IsRunning).ToArray())
        {
            if (!Visit(Mallet))
                return;
            if (!_fighter.TryLeave(new CommandRequestPacket("mapchange", fort.released_field_no[0])))
                return;
            GoTo(Tables.npcData.Find(FortsChest)!.position);
            if (_fighter.Peer.Ask("GainFortRewardList", 0).StartsWith(Fine, StringComparison.Ordinal))
                Note(Kind.Thing, $"Guy ropes out of {_running.Server.Named("SiegeForts", fort.fort_no, fort.fort_name)}");
            GoHome();
        }
    }

    /// <summary>Games of a few minutes. The one that was played longest ago comes first.</summary>
    IEnumerable<(string name, Func<bool> play)> Pastimes => new (string name, Func<bool> play)[]
    {
        ("Three Minutes", () => PlayRoom(Tempo, PvpRoomMode.TechnicalBattle, ThreeMinutes)),
        ("Tombola's drums", () => Tables.totalPointRankingEventRoomData.values.Where(room => room.key_item_no == 0
            && room.eventID == Tables.totalPointRankingEventData.FindFromTime(_running.Server.EventTime.Now)?.eventID).MaxBy(room => room.ratePoint) is { } drum
            && PlayRoom(Tombola, PvpRoomMode.TotalPointRanking, drum.roomID) && PlayRoom(Tombola, PvpRoomMode.TotalPointRanking, drum.roomID)),
        ("The lamp", () => PlayRoom(Bolster, PvpRoomMode.Defense, HoldTheLamp)),
        ("What comes out of the fog", BlowWhistle),
    }.Where(pastime => pastime.play != BlowWhistle || Count(item => item.No == Whistle) > 0).OrderBy(pastime => _played.GetValueOrDefault(pastime.name));

    bool BlowWhistle()
    {
        if (Bag.Find(item => item.No == Whistle) is not { } whistle || !Visit(Bittern))
            return false;
        _fighter.Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(whistle.Uid, false, 0));
        var call = _fighter.Peer.Ask<UserRaidStartUIDResponsePacket>(new UserRaidStartUIDRequestPacket());
        return call.result == GAMEAPIRESULT_OK && PlayRoom(Bittern, PvpRoomMode.UserRaid, call.raid_uid,
            () => _fighter.Peer.Ask<UserRaidRewardResponsePacket>(new UserRaidRewardRequestPacket(call.raid_uid)));
    }

    /// <summary>Plays in a room until its end. Returns false if the player may not enter.</summary>
    bool PlayRoom(int host, PvpRoomMode mode, int what, Action? atTheEnd = null)
    {
        if (!Visit(host) || !Open(new() { mode = mode, mission_no = what, comment = $"{(int)RecruitStyle.Single}", waitTime_sec = 10 }))
            return false;
        var room = _running.Server.Get<Rooms>().Of(Character)!;
        _fighter.Go(room);
        _fighter.Peer.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0));
        while (room.IsWaiting)
            Rest(1);
        while (room.IsPlaying && Here.Room == room && _fighter.Hp > 0)
            FightNearest();
        if (_fighter.Hp <= 0)
            Note(Kind.Fall, $"falls in {MapName}");
        atTheEnd?.Invoke();
        GoHome();
        return true;
    }

    bool Open(PvpMakeRoomRequest request)
    {
        var result = _fighter.Peer.Ask<PvpMakeRoomResponsePacket>(request).result;
        if (result != GAMEAPIRESULT_OK)
            Note(Kind.Fall, $"is not let into {request.mode} {request.mission_no}: {result}");
        return result == GAMEAPIRESULT_OK;
    }

    void FightNearest()
    {
        if (Here.Monsters.Where(monster => monster.IsAlive && Player.MayHurt(monster)).MinBy(monster => Flat(monster.Position - _fighter.Position)) is not { } monster)
        {
            Rest(1);
            return;
        }
        GoTo(monster.Position);
        Fight(monster.Seat);
    }

    void GoHome() => _fighter.Go(Town);
}
