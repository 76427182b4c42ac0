using static LeagueRankingRewardElement;
using static LeagueUtil;
using static ServerApiResult;

namespace LocalServer;

/// <summary>The league of duels: points, ranking and prizes of each season, which lasts one week.</summary>
public sealed partial class Leagues : Feature
{
    const int MostRows = 1000;

    /// <summary>Difference in points at which the better player is expected to win ten of eleven duels.</summary>
    const double TenfoldLead = 400;

    /// <summary>ID of the ranking to which the league's titles belong in the tables.</summary>
    public const int TitlesNo = 2501;

    readonly Board _board;

    public Leagues(Server server) : base(server)
    {
        _board = new Board(server, "league", () => server.EventTime.WeekNo, Pay).OfCharacters();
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
            // The league has one ranking for all jobs, so a request for the ranking of a single job gets an empty list.
            infoS = request.type == RankingType.Total ? Order(request.is_last) : [],
        }));
        RegisterMatching();
        server.Presence.Arrived += TellMissed;
    }

    /// <summary>
    /// Tells a player the result of a duel. Players who are elsewhere are told at once; players who lost their connection are told when
    /// they return.
    /// </summary>
    public void Tell(Character character, LeagueResult duel, bool isThere)
    {
        character.MissedDuel = duel;
        Server.Characters.Save(character);
        if (isThere && Server.World.Find(character.No) is { IsReady: true } player)
            TellMissed(player);
    }

    void TellMissed(Player player)
    {
        if (player.Character.MissedDuel is not { } duel)
            return;
        Server.Presence.Notify(player.Character.No, "notify_league_result", duel.Outcome, duel.Opponent, duel.Change, duel.Points);
        player.Character.MissedDuel = null;
        Server.Characters.Save(player.Character);
    }

    /// <summary>A character's record in the current season.</summary>
    public LeagueRecord RecordOf(Character character)
    {
        character.League.Renew(Server.EventTime.WeekNo);
        return character.League;
    }

    /// <summary>
    /// Records the result of a duel for points. Returns the points that the first player has won; the second player has lost as many.
    /// </summary>
    /// <param name="first">One of the players.</param>
    /// <param name="second">The other player.</param>
    /// <param name="score">1 if the first player has won, 0 if the second has, 0.5 for a draw.</param>
    /// <param name="stake">Maximum number of points that a player can win or lose.</param>
    public int Settle(Character first, Character second, float score, float stake)
    {
        // Beating a much better player brings nearly the maximum number of points.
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
        Server.Get<Purse>().Give(winner, reward.shop_coin, reward.gacha_ticket);
        var text = Server.Get<Rankings>().AwardTitles(winner, TitlesNo, place.Place, Texts.LeaguePlace(place.Place, reward.shop_coin));
        Server.Get<Letters>().Send(winner, Texts.LeaguePlaceTitle, text + "\n\n" + Texts.Laurel,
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
}
