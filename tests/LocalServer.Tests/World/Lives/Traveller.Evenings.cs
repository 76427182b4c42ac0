using static LocalServer.Diary;

namespace LocalServer;

// Life at the highest level: an hour of play each evening.
public sealed partial class Traveller
{
    /// <summary>
    /// Seconds for a route that the simulated player knows; seconds for a fight in the league, including the wait before it.
    /// </summary>
    const double KnownWay = 45, Duel = 240;

    const int NightNurse = 2201, Nap = 2202, WayThread = 6021021, Eye = 6021003, WeaversStair = 2103;

    /// <summary>Adventure points that a fight in the league costs.</summary>
    const int Entry = 5;

    readonly HashSet<string> _known = [];
    readonly Dictionary<string, (int times, double minutes, long gold)> _trips = [];
    long _counted;

    bool IsPractised => _manner == Manner.Practised;

    /// <summary>Gold earned and gold spent this evening.</summary>
    long Earned { get; set; }
    long Spent { get; set; }

    /// <summary>Raises the character to a level, with the quests, jobs and gear that belong to that level.</summary>
    /// <param name="level">Level to reach.</param>
    /// <param name="spent">Gold that the character has spent until then.</param>
    /// <param name="money">Gold that the character has left.</param>
    public void GrowUp(int level, long spent, long money)
    {
        Character.Level = level;
        Character.StatusPoints = 3 * (level - 1);
        Character.Money = spent;
        Character.JobExp = 1000 * level;
        foreach (var job in _calling.Jobs.Where(job => Tables.secondFeatureSettingData.Find(job)?.unlockLevel is null or < 30))
        {
            Character.Job = job;
            Character.Jobs[job] = new() { IsOpen = true };
            Character.Skills.AddRange(_running.Server.Skills.LevelsOf(job).Where(no => !Character.Skills.Contains(no) && Tables.skillItemData.Find(no)!.limitLv <= level));
        }
        foreach (var quest in Tables.questData.FindAll(quest => quest.repeatType == QuestElement.RepeatType.Normal && int.Parse(quest.recommendLevel) <= level))
            Character.DoneQuests[quest.questId] = new(2026, 1, 1);
        Character.Achievements = [.. Tables.achievementData.FindAll(deed => deed.kind == AchieveType.NpcTalk).Select(deed => deed.achive_no)];
        _visited.UnionWith(Tables.fieldData.values.Select(field => field.field_no).Where(no => Places.IsShared(_running.Server, no)));
        _level = level;
        _strolls = level;
        _running.Server.Characters.Save(Character);
        Player.ShowStatus();
        Grow();
        foreach (var town in Towns.ToArray())
            RunErrands(town);
        Exercise();
        _known.UnionWith(Diary.Entries.Select(entry => entry.What));
        Character.Money = money;
        _counted = money;
    }

    /// <summary>Plays for one evening, and returns its results as a line of text.</summary>
    /// <param name="evening">Time at which the evening begins.</param>
    /// <param name="minutes">Length of the evening in minutes.</param>
    public string PlayEvening(DateTimeOffset evening, double minutes)
    {
        _start = evening - TimeSpan.FromMinutes(Minutes);
        Earned = 0;
        Spent = 0;
        _running.Now = evening;
        _fighter.Peer.Renew();
        Rest(5);
        var end = Minutes + minutes;
        var coins = Coins;
        var before = Diary.Entries.Count;
        _fighter.Peer.Ask<LoginBonusGetResponsePacket>(new LoginBonusGetRequestPacket());
        ReadLetters();
        RunErrands(Town);
        // Visits a different one of the other towns each evening.
        if (Towns.ElementAt(_running.Server.EventTime.Today.DayNumber % Towns.Count()) is var next && next != Town)
            RunErrands(next);
        ClearOut();
        TidyUp();
        Furnish();
        SendSomebody();
        Swap();
        Splurge();
        Meet();
        foreach (var friend in _friends)
            Compete(_running.Server.Characters.Find(friend.Peer.Entry.inCharacterNumber)!);
        // Plays only two of the short games each evening, so that there is time left for dungeons and for collecting workshop materials.
        foreach (var (name, play) in Pastimes.Take(2).ToArray())
            Try(name, play);
        foreach (var dungeon in Tonight.Take(3).ToArray())
        {
            WaitForCall();
            if (Minutes + 10 < end)
                Try(Named(dungeon), () => Delve(dungeon));
            if (Call is { } call)
                Try(call.name, call.play);
        }
        Play(int.MaxValue, end);
        Reckon();
        var news = Diary.Entries.Skip(before).Where(entry => entry.Kind is Kind.Fall || entry.Kind <= Kind.Thing && _known.Add(entry.What)).Select(entry => entry.What);
        return FormattableString.Invariant($"{_running.Server.EventTime.Today:ddd d MMM} {Earned,8} {Spent,8} {Character.Money,8} {Coins - coins,4} {Coins,5} ")
            + FormattableString.Invariant($"{Count(item => item.No == Eye),3} {Count(item => item.No == WayThread),3}  {string.Join(", ", news)}");
    }

    /// <summary>For each dungeon, a line of text with its average duration in minutes and the average gold earned.</summary>
    public IEnumerable<string> Trips => _trips.Select(trip => FormattableString.Invariant(
        $"{trip.Key}: {trip.Value.times} times, {trip.Value.minutes / trip.Value.times:0.0} minutes, {trip.Value.gold / trip.Value.times} gold"));

    int Coins => _running.Server.Accounts.Of(Character).GivenCoins;

    /// <summary>Adds the gold earned or spent since the last call to the totals of the evening.</summary>
    void Reckon()
    {
        var change = Character.Money - _counted;
        Earned = Earned + Math.Max(change, 0);
        Spent = Spent + Math.Max(-change, 0);
        _counted = Character.Money;
    }

    /// <summary>
    /// If the simulated player has fought a kind of monster often enough, skips the fight: the monster dies after the average time.
    /// </summary>
    bool FightAsEver(SeatNo prey, MonsterElement kind)
    {
        if (Diary.UsualTime(kind.monster_no) is not { } seconds)
            return false;
        Rest(seconds + Breath);
        if (Here.Find(prey) is Monster { IsAlive: true } monster)
            Wounds.Strike(Player, monster, monster.Hp);
        _fighter.Hear();
        return true;
    }

    /// <summary>Sells or stores items that are not needed, and takes items out of the storage that did not fit into the bag.</summary>
    void TidyUp()
    {
        Sell();
        foreach (var item in Bag.Where(item => !Player.Bag.IsWorn(item) && !IsRemedy(item) && !IsToken(item.No) && Needed(item.No) == 0
            && KindOf(item).itemsubKind != ItemElement.NewItemSubKind.ENHANCE_STONE).ToArray())
            Player.Bag.Take(item, item.Count);
        foreach (var item in _running.Server.Items.In((int)InventoryType.GARAGE, Character).Where(item => IsToken(item.No)).ToArray())
        {
            Player.Bag.Add(KindOf(item), item.Count);
            Player.Bag.Take(item, item.Count);
        }
    }

    void SendSomebody()
    {
        Visit(NightNurse);
        _fighter.Peer.Ask<LeavingDungeonFinishResponsePacket>(new LeavingDungeonFinishRequestPacket(Nap));
        _fighter.Peer.Ask<LeavingDungeonStartResponsePacket>(new LeavingDungeonStartRequestPacket(Nap, Tables.leavingSystemData.Find(Nap)!.leavingTime));
    }

    void Compete(Character friend)
    {
        Rest(Duel);
        AdventurePoints.Take(Character, Entry, _running.Server);
        _running.Server.Get<Leagues>().Settle(Character, friend, score: _running.Server.Random.Next(2), stake: 40);
        Deeds.NoteContest(Player);
    }

    /// <summary>
    /// Dungeons that are open today: first the Weaver's Stair, then the others, beginning with those that were played longest ago.
    /// </summary>
    IEnumerable<DungeonElement> Tonight => Tables.challeDungeonData.values
        .Where(dungeon => dungeon.lvLimitMin <= Level && _running.Server.EventTime.Holds(dungeon.activeSchedule)
            && EventDay.IsOn(dungeon.week, _running.Server.EventTime.Today.DayOfWeek) && _running.Server.Get<Dungeons>().IsFor(Character, dungeon))
        .OrderByDescending(dungeon => dungeon.id == WeaversStair).ThenBy(dungeon => _played.GetValueOrDefault(Named(dungeon)));

    /// <summary>Plays a game, and records the minutes that it took and the gold that it earned or cost.</summary>
    void Try(string name, Func<bool> play)
    {
        var begun = Minutes;
        var money = Character.Money;
        if (!play())
            return;
        ClaimRewards();
        _played[name] = _running.Server.EventTime.Today;
        Note(Kind.Place, name);
        var (times, minutes, gold) = _trips.GetValueOrDefault(name);
        _trips[name] = (times + 1, minutes + Minutes - begun, gold + Character.Money - money);
    }

    bool Delve(DungeonElement dungeon)
    {
        if (Dungeons.PriceOf(_running.Server, dungeon, dungeon.createCost).Dp > AdventurePoints.Of(Character, _running.Server).points || !Visit(dungeon.shopNo)
            || !Open(new() { mode = PvpRoomMode.Challenge, mission_no = dungeon.id, comment = "0", waitTime_sec = 60 }))
            return false;
        _fighter.Go(_running.Server.Get<Rooms>().Of(Character)!);
        _fighter.Peer.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0));
        while (_running.Server.Get<Rooms>().Of(Character) is DungeonRoom)
        {
            var floor = Here;
            while (_fighter.Hp > 0 && Here == floor && Here.Monsters.Where(monster => monster.IsAlive).MinBy(monster => Flat(monster.Position - _fighter.Position)) is { } monster)
            {
                GoTo(monster.Position);
                Fight(monster.Seat);
            }
            if (_fighter.Hp <= 0 || Here != floor)
            {
                Note(Kind.Fall, $"{(_fighter.Hp <= 0 ? "falls" : "is too late")} on floor {floor.No} of {Named(dungeon)}");
                if (_fighter.Hp <= 0)
                    GetUp();
                return false;
            }
            Rest(2);
            var way = Tables.fieldPortalData.FindFieldIDList(Here.No)[0].position;
            _fighter.Appear(way);
            _fighter.Leave(new PortalTouchRequestPacket(way));
        }
        return true;
    }
}
