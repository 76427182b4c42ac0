using static LeagueRankingRewardElement;
using static LeagueUtil;
using static LeagueUtilBase;
using static ServerApiResult;

namespace LocalServer;

/// <summary>The league: who stands where in it, and what a season brings. Each week is one.</summary>
public sealed class Leagues : Feature
{
    const int MostRows = 1000;

    /// <summary>With this many points more, a player wins ten times out of eleven.</summary>
    const double TenfoldLead = 400;

    /// <summary>The ranking under which its titles stand.</summary>
    public const int TitlesNo = 2501;

    readonly Board _board;

    public Leagues(Server server) : base(server)
    {
        _board = new(server, "league", () => server.EventTime.WeekNo, Pay);
        OnPlayer<LeagueDataInitRequest>((player, _) =>
        {
            RecordOf(player.Character);
            Answer<LeagueDataInitResponse>(player, GAMEAPIRESULT_OK);
        });
        OnPlayer<LeagueStatusGetRequest>((player, request) => player.Session.Send(Find(player, request) is { } character ? StatusOf(character) : new()));
        OnPlayer<LeagueResultGetRequest>((player, request) => player.Session.Send(Find(player, request) is { } character ? ResultOf(character) : new()));
        OnPlayer<LeagueLastStatusGetRequest>((player, request) => player.Session.Send(Find(player, request) is { } character ? LastOf(character) : new()));
        OnPlayer<LeaguePvRankingRequest>((player, request) => player.Session.Send(new LeaguePvRankingResponse
        {
            // There are no places for single jobs.
            infoS = request.type == RankingType.Total ? Order(request.is_last) : [],
        }));
        Matching();
    }

    /// <summary>How somebody stands today.</summary>
    public LeagueRecord RecordOf(Character character)
    {
        character.League.Renew(Server.EventTime.WeekNo);
        return character.League;
    }

    /// <summary>Writes down how a fight for points ended, and tells what it changed for the first one. The other one lost, or won, as much.</summary>
    /// <param name="first">One of both.</param>
    /// <param name="second">The other one.</param>
    /// <param name="score">1 if the first one won, 0 if the second did, and a half if nobody was better.</param>
    /// <param name="stake">For how many points they fought.</param>
    public int Settle(Character first, Character second, float score, float stake)
    {
        // Beating a much better player wins nearly all of it.
        var expected = 1 / (1 + Math.Pow(10, (RecordOf(second).Points - RecordOf(first).Points) / TenfoldLead));
        var change = (int)Math.Round(stake * (score - expected));
        Server.Database.Transact(() =>
        {
            Note(first, change, score);
            Note(second, -change, 1 - score);
            Opponents.Meet(first, [second], Server);
            Opponents.Meet(second, [first], Server);
        });
        return change;
    }

    void Note(Character character, int points, float score)
    {
        RecordOf(character).Add(points, new(score > 0.5f ? 1 : 0, score < 0.5f ? 1 : 0, score == 0.5f ? 1 : 0));
        Server.Characters.Save(character);
        _board.Set(character.No, character.League.Points);
    }

    void Pay(BoardPlace place)
    {
        var tables = Server.Tables;
        if (Server.Characters.Find((int)place.Owner) is not { } winner
            || winner.League.CountIn(place.Period) < GetLeagueRankingRewardNeedCount(tables.constData)
            || tables.leagueRankingRewardData.FindAll(LEAGUE_MODE.RANK, RANKING_MODE.TOTAL)
                .Find(row => row.reward_min_rank <= place.Place && place.Place <= row.reward_max_rank) is not { } reward)
            return;
        winner.Trophies.UnionWith(tables.soloRankingTrophyData.values.Where(title => title.rankingId == TitlesNo && title.rank == place.Place).Select(title => title.id));
        Server.Characters.Save(winner);
        Server.Get<Purse>().Give(winner, reward.shop_coin, reward.gacha_ticket);
        Server.Get<Letters>().Send(winner, Texts.LeaguePlaceTitle, Texts.LeaguePlace(place.Place, reward.shop_coin),
            reward.Items(tables.itemData).Select(thing => new Item { No = thing.no, Count = thing.count, GotAt = Server.Now }));
    }

    Character? Find(Player player, LeagueCharacterRequest request) => request.character_no <= 0 ? player.Character : Server.Characters.Find(request.character_no);

    LeagueRank RankOf(int points) => Server.Tables.leagueRankData.RankOf(points, GetVersion(Server.Tables.constData, Server.EventTime.Now));

    LeagueStatusGetResponse StatusOf(Character character)
    {
        var points = RecordOf(character).Points;
        return new()
        {
            rank = RankOf(points), rank_point = points, total_ranking_rank = _board.PlaceOf(character.No).Place, point_reward_receive = [],
        };
    }

    LeagueResultGetResponse ResultOf(Character character)
    {
        var total = RecordOf(character).Total;
        var now = character.League.Now;
        return new()
        {
            freeDeathMatchMatchRankS = [],
            rankMatchTotalTotalPlay = total.Count, rankMatchTotalWin = total.Won, rankMatchTotalLose = total.Lost, rankMatchTotalDraw = total.Drawn,
            rankMatchSeasonTotalPlay = now.Count, rankMatchSeasonWin = now.Won, rankMatchSeasonLose = now.Lost, rankMatchSeasonDraw = now.Drawn,
        };
    }

    LeagueLastStatusGetResponse LastOf(Character character)
    {
        var record = RecordOf(character);
        if (record.LastSeason != Server.EventTime.WeekNo - 1)
            return new();
        return new()
        {
            rankPoint = record.LastPoints, rankMatchRank = (int)RankOf(record.LastPoints), rankMatchSeasonTotalPlay = record.Last.Count,
            rankMatchSeasonWin = record.Last.Won, rankMatchSeasonLose = record.Last.Lost, rankMatchSeasonDraw = record.Last.Drawn,
        };
    }

    PvpTotalRanking[] Order(bool isLast) => [.. _board.Places(isLast).Take(MostRows)
        .Select(place => (place, character: Server.Characters.Find((int)place.Owner))).Where(row => row.character is not null).Select(row => new PvpTotalRanking
        {
            character_no = row.character!.No, name = row.character.Name, level = row.character.Level, job_no = row.character.Job,
            pvp_point = (int)row.place.Score, league_rank = (int)RankOf((int)row.place.Score), league_RankingRank = row.place.Place,
        })];

    // Finds opponents: at first only somebody about as good, and later anybody.

    readonly List<Entry> _waiting = [];

    void Matching()
    {
        OnPlayer<LeagueEntryRequest>((player, request) =>
        {
            var reply = new LeagueEntryResponse { result = Enter(player, request.entryRule) };
            if (Find(player) is { } entry)
                reply.waitDuration_sec = LikelyWait(entry);
            player.Session.Send(reply);
        });
        OnPlayer<LeagueMatchingInfoRequest>((player, _) => player.Session.Send(Find(player) is { } entry
            ? new LeagueMatchingInfoResponse { result = GAMEAPIRESULT_OK, waitDuration_sec = LikelyWait(entry) }
            : new LeagueMatchingInfoResponse { result = GAMEAPIRESULT_LEAGUE_ENTRY_INFO_NOT_FOUND }));
        // To stop always works, also when the search was over already.
        OnPlayer<LeagueEntryCancelRequest>((player, _) =>
        {
            _waiting.RemoveAll(entry => entry.Player == player);
            Answer<LeagueEntryCancelResponse>(player, GAMEAPIRESULT_OK);
        });
        Server.World.Due += Match;
    }

    Entry? Find(Player player) => _waiting.Find(entry => entry.Player == player);

    ServerApiResult Enter(Player player, EntryRule rule)
    {
        if (Server.Tables.leagueSettingData.Find(rule) is not { } setting)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (!MayFight(player) || setting.stake > 0 && !LeagueLimits.Of(Server.Tables.constData).Allow(player.Character.Level, player.Status.inspection))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (!CanPay(player, setting))
            return GAMEAPIRESULT_LEAGUE_ENTRY_TOO_LOW_STAMINA;
        _waiting.RemoveAll(entry => entry.Player == player);
        _waiting.Add(new(player, setting, Server.Time));
        return GAMEAPIRESULT_OK;
    }

    // Who falls, leaves or takes part in something else does not look for an opponent any more.
    bool MayFight(Player player) => player is { HasLeft: false, IsAlive: true } && player.Character.Copy is null && Server.Get<Rooms>().Of(player.Character) is null;

    bool CanPay(Player player, LeagueSettingElement setting) =>
        AdventurePoints.Of(player.Character, Server).points >= Campaigns.DpOf(Server, setting.campaignId, setting.cost_dp);

    void Match()
    {
        foreach (var entry in _waiting.ToArray())
        {
            if (!MayFight(entry.Player) || !CanPay(entry.Player, entry.Setting))
                Drop(entry, "LeagueEntryCancel");
            else if (Server.Time - entry.Since > entry.Setting.patience)
                Drop(entry, "LeagueEntryCancelTimeup");
        }
        foreach (var entry in _waiting.ToArray())
        {
            // The one before may have found this one.
            if (_waiting.Contains(entry) && OpponentsOf(entry).FirstOrDefault(other => TimeUntilMatch(entry, other) <= 0) is { } opponent)
                Begin(entry, opponent);
        }
    }

    void Drop(Entry entry, string news)
    {
        _waiting.Remove(entry);
        Server.Presence.Send(entry.Player.Character.No, new CommandPacket(news));
    }

    void Begin(Entry first, Entry second)
    {
        var isForPoints = first.Setting.stake > 0 && Counts(first, second);
        var room = new LeagueDuel(Server, first.Setting, isForPoints);
        foreach (var entry in (Entry[])[first, second])
        {
            _waiting.Remove(entry);
            // Otherwise the client would take the end of the search for a failure.
            entry.Player.Session.Send(new CommandPacket("IgnoreLeagueMatchError"));
            room.Take(entry.Player.Character);
        }
        if (!Server.Get<Rooms>().Bring(first.Player, room) || !Server.Get<Rooms>().Bring(second.Player, room))
        {
            room.Stop();
            Drop(first, "LeagueEntryCancel");
            Drop(second, "LeagueEntryCancel");
        }
        // They read it when they are there.
        else if (first.Setting.stake > 0 && !isForPoints)
            Server.Presence.Notify([first.Player.Character.No, second.Player.Character.No], "notify_league_friendly");
    }

    IEnumerable<Entry> OpponentsOf(Entry entry) => _waiting.Where(other => other != entry && other.Setting == entry.Setting)
        .OrderBy(other => Counts(entry, other) ? 0 : 1).ThenBy(other => Distance(entry, other));

    // Nobody rises by beating a friend all day long.
    bool Counts(Entry entry, Entry other) => Opponents.Count(entry.Player.Character, [other.Player.Character], Server)
        && Opponents.Count(other.Player.Character, [entry.Player.Character], Server);

    int Distance(Entry entry, Entry other) => Math.Abs(RecordOf(entry.Player.Character).Points - RecordOf(other.Player.Character).Points);

    // The longer the wait, the further it reaches.
    double TimeUntilMatch(Entry entry, Entry other) =>
        (Distance(entry, other) - entry.Setting.reach) / (double)entry.Setting.reachGrowth - (Server.Time - Math.Min(entry.Since, other.Since));

    // Without an opponent the wait is as long as allowed.
    int LikelyWait(Entry entry) => (int)Math.Ceiling(Math.Max(Math.Min(entry.Setting.patience - (Server.Time - entry.Since),
        OpponentsOf(entry).Select(other => TimeUntilMatch(entry, other)).DefaultIfEmpty(double.PositiveInfinity).Min()), 0));

    /// <summary>Somebody who looks for an opponent.</summary>
    sealed record Entry(Player Player, LeagueSettingElement Setting, double Since);
}
