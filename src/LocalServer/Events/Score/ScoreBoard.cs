namespace LocalServer;

/// <summary>Points and ranking of a score event, with the prizes for reaching points and for the final rank.</summary>
/// <param name="server">Server on which the event takes place.</param>
/// <param name="name">Name under which the scores are stored.</param>
/// <param name="running">Returns the current event.</param>
/// <param name="pointPrizes">Returns an event's prizes for points.</param>
/// <param name="rankPrizes">Returns an event's prizes for ranks.</param>
/// <param name="title">Title of the letters with prizes.</param>
/// <param name="host">Sender of these letters.</param>
sealed class ScoreBoard(Server server, string name, Func<BoardPeriod> running, Func<int, IEnumerable<ScorePointPrize>> pointPrizes,
    Func<int, IEnumerable<ScoreRankPrize>> rankPrizes, Words title, Words host)
{
    /// <summary>Largest number of ranking rows that clients show.</summary>
    const int MostRows = 100;

    readonly Board _board = new Board(server, name, running, place => Pay(server, place, rankPrizes(place.Period), title, host)).OfCharacters();

    public BoardPlace PlaceOf(Character character) => _board.PlaceOf(character.No);

    /// <summary>
    /// Adds points and returns the prizes that the character has earned by them. The caller must give the prizes in the same <see
    /// cref="Database.Transact"/>.
    /// </summary>
    public ScorePointPrize[] Add(Character character, int points)
    {
        var before = _board.ScoreOf(character.No);
        _board.Add(character.No, points);
        return [.. pointPrizes(running().No).Where(prize => before < prize.rewardPoint && prize.rewardPoint <= before + points)];
    }

    public TotalPointRankingEventRanking[] Rows(int start, int count) => Show(_board.Places().Skip(Math.Max(start, 0)).Take(Math.Clamp(count, 0, MostRows)));

    /// <summary>Returns the ranking row of a character, and up to the given number of rows above and below it.</summary>
    public TotalPointRankingEventRanking[] Around(Character character, int range)
    {
        range = Math.Clamp(range, 0, MostRows / 2);
        return PlaceOf(character).Place is > 0 and var own ? Rows(own - 1 - range, Math.Min(own - 1, range) + 1 + range) : [];
    }

    /// <summary>Sends prizes by letter. Used when the player is not waiting for a response that could contain them.</summary>
    public static void Send(Server server, Character winner, IReadOnlyCollection<ScorePrize> prizes, Words title, Words reason, Words host)
    {
        var coins = prizes.Sum(prize => prize.rewardShopCoin);
        server.Get<Purse>().Give(winner, coins);
        server.Get<Letters>().Send(winner, title, reason + (coins > 0 ? "\n" + Texts.ContestCoins(coins) : "") + "\n\n" + host, ThingsOf(server, prizes));
    }

    public static IEnumerable<Item> ThingsOf(Server server, IEnumerable<ScorePrize> prizes) => prizes.SelectMany(prize => prize.items)
        .Where(thing => thing.count > 0 && server.Tables.itemData.Find(thing.itemNo) is not null)
        .Select(thing => new Item { No = thing.itemNo, Count = thing.count, GotAt = server.Now });

    static void Pay(Server server, BoardPlace place, IEnumerable<ScoreRankPrize> prizes, Words title, Words host)
    {
        ScorePrize[] won = [.. prizes.Where(prize => prize.IsFor(place.Place))];
        if (won.Length > 0 && server.Characters.Find((int)place.Owner) is { } winner)
            Send(server, winner, won, title, Texts.ScorePlace(place.Score, place.Place), host);
    }

    TotalPointRankingEventRanking[] Show(IEnumerable<BoardPlace> places) =>
    [
        .. from place in places
        let character = server.Characters.Find((int)place.Owner)
        where character is not null
        select new TotalPointRankingEventRanking
        {
            accountNo = (int)character.Account, characterNo = character.No, characterName = character.Name,
            rankingPoint = (int)Math.Min(place.Score, int.MaxValue), rankingRank = place.Place,
        },
    ];
}
