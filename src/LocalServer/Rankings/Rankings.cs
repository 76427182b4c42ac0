using static ServerApiResult;
using static TotalRankingElement.RankingType;
using static TotalRankingElement;

namespace LocalServer;

/// <summary>
/// Ranks characters and guilds by their actions in a week or a month. The tables define which actions count. Features report these actions
/// with <see cref="Count"/> or <see cref="Offer"/>.
/// </summary>
public sealed class Rankings : Feature
{
    const int MostRows = 1000;

    /// <summary>Name of each kind of ranking, used in letters.</summary>
    public static readonly IReadOnlyDictionary<RankingType, Words> Kinds = new Dictionary<RankingType, Words>
    {
        [CombatPower] = Texts.RankingPower,
        [EarnExp] = Texts.RankingExperience,
        [QuestClearCount] = Texts.RankingQuests,
        [AchievementClearCount] = Texts.RankingDeeds,
        [SpecificItemUseCount] = Texts.RankingUsed,
        [SpecificRecipeCraftingCount] = Texts.RankingMade,
        [SpecificRecipeCraftingFailureCount] = Texts.RankingSpoilt,
        [SpecificMonsterExpeditionCount] = Texts.RankingMonstersOfOneKind,
        [MaxDamage] = Texts.RankingBlow,
        [UserMarketTradeSuccessCount] = Texts.RankingDeals,
        [SpecificFieldDeathCount] = Texts.RankingFalls,
        [AllMonsterExpeditionCount] = Texts.RankingMonsters,
        [PlayerRank] = Texts.RankingGear,
        [SpecificDungeonClearCount] = Texts.RankingDungeons,
        [SpecificFieldLoginTime] = Texts.RankingTimeOnSquare,
        [AvatarRanking] = Texts.RankingLikes,
        [BattleRoyalRanking] = Texts.RankingRivals,
        [OfficialTournamentRanking] = Texts.RankingDuels,
    };

    // Kinds of ranking that count the same actions as achievements, by kind of achievement.
    static readonly Dictionary<AchieveType, RankingType[]> RankedDeeds = new()
    {
        [AchieveType.OverallSubjugate] = [AllMonsterExpeditionCount, SpecificMonsterExpeditionCount],
        [AchieveType.OverallDead] = [SpecificFieldDeathCount],
        [AchieveType.ItemUse] = [SpecificItemUseCount],
        [AchieveType.ItemCreate] = [SpecificRecipeCraftingCount],
        [AchieveType.ChallengeDungeonClear] = [SpecificDungeonClearCount],
    };

    readonly List<(TotalRankingElement row, Board board)> _rankings = [];

    public Rankings(Server server) : base(server)
    {
        foreach (var row in server.Tables.soloRankingData.values.Concat<TotalRankingElement>(server.Tables.guildRankingData.values))
        {
            var board = new Board(server, $"{(row.isGuild ? "guild" : "solo")} ranking {row.id}", () => PeriodOf(row), place => Pay(row, place));
            _rankings.Add((row, row.isGuild ? board.OfGuilds() : board.OfCharacters()));
        }
        OnPlayer<SoloRankingV2RankInfoRequestPacket>((player, request) =>
        {
            var (rows, own) = Show(request, isGuild: false, player.Character.No);
            player.Session.Send(new SoloRankingV2RankInfoResponsePacket { myRank = Solo(own), rankS = [.. rows.Select(Solo)] });
        });
        OnPlayer<GuildRankingRankInfoRequestPacket>((player, request) =>
        {
            var (rows, own) = Show(request, isGuild: true, server.Get<Guilds>().Of(player.Character)?.Id ?? 0);
            player.Session.Send(new GuildRankingRankInfoResponsePacket { myRank = Guild(own), rankS = [.. rows.Select(Guild)] });
        });
        RegisterTrophies();
        server.World.Due += MeasureAll;
    }

    /// <summary>Adds an action to all rankings that count it.</summary>
    /// <param name="character">Character who performed the action.</param>
    /// <param name="kind">Kind of action.</param>
    /// <param name="what">ID of the monster, item or recipe.</param>
    /// <param name="count">Amount to add.</param>
    public void Count(Character character, RankingType kind, int what = 0, long count = 1) => Change(character, kind, what, (board, owner) => board.Add(owner, count));

    /// <summary>Records a score in all rankings of this kind. Each ranking keeps only the character's best score.</summary>
    public void Offer(Character character, RankingType kind, long score)
    {
        if (score > 0)
            Change(character, kind, 0, (board, owner) => board.Offer(owner, score));
    }

    /// <summary>Counts an action in the rankings that measure the same as achievements.</summary>
    public void Note(Character character, AchieveType deed, int what, int count)
    {
        foreach (var kind in RankedDeeds.GetValueOrDefault(deed, []))
            Count(character, kind, what, count);
    }

    void Change(Character character, RankingType kind, int what, Action<Board, long> change)
    {
        foreach (var (row, board) in _rankings)
        {
            if (row.rankingType != kind || row.data.Length > 0 && !row.data.Contains($"{what}"))
                continue;
            var owner = row.isGuild ? Server.Get<Guilds>().Of(character)?.Id ?? 0 : character.No;
            // Players who have left a battle may delete their character before it ends. Nobody else could win its place in the ranking.
            if (owner > 0 && (row.isGuild || board.ScoreOf(owner) > 0 || Server.Characters.Find(character.No) is not null))
                Change(row, board, owner, change);
        }
    }

    // Prizes for reaching a score are given at once, and can be earned again in each new period.
    void Change(TotalRankingElement row, Board board, long owner, Action<Board, long> change)
    {
        var before = board.ScoreOf(owner);
        if (Server.Tables.GetTotalRankingScoreRewardData(row.isGuild).Find(row.id) is not { Count: > 0 } rewards)
            change(board, owner);
        else
            Server.Database.Transact(() =>
            {
                change(board, owner);
                foreach (var reward in rewards.Where(reward => reward.isValid && before < reward.score && reward.score <= board.ScoreOf(owner)))
                    Pay(row, owner, reward);
            });
    }

    // Values that change without an action, such as combat power, are measured at regular intervals.
    void MeasureAll()
    {
        foreach (var player in Server.World.Players.Where(player => !player.Character.HidesPower).ToArray())
        {
            Offer(player.Character, CombatPower, player.Status.inspection);
            Offer(player.Character, PlayerRank, (long)(player.Status.equipRank * 100));
        }
    }

    /// <summary>Removes a character that hides its combat power from the rankings that show it.</summary>
    public void ForgetPower(Character character)
    {
        foreach (var (_, board) in _rankings.Where(ranking => ranking.row is { isGuild: false, rankingType: CombatPower or PlayerRank }))
            board.Remove(character.No);
    }

    // Calculates the current period (such as a week) of a ranking. Clients do the same, so their code has to be changed together with this.
    BoardPeriod PeriodOf(TotalRankingElement row)
    {
        var now = Server.EventTime.Now;
        if (now > row.endDate)
            return BoardPeriod.PauseBefore(null);
        return now < row.startDate ? BoardPeriod.PauseBefore(1) : row.PeriodAt(now) + 1;
    }

    (List<BoardPlace> rows, BoardPlace own) Show(RankingRequestPacket request, bool isGuild, long asker)
    {
        if (_rankings.Find(ranking => ranking.row.isGuild == isGuild && ranking.row.id == request.rankingId).board is not { } board)
            return ([], new(0, asker, 0));
        return ([.. board.Places(request.isLast).Take(MostRows)], board.PlaceOf(asker, request.isLast));
    }

    static SoloRankingInfo Solo(BoardPlace place) => new() { character_no = (int)place.Owner, rank = place.Place, score = place.Score };

    static GuildRankingInfo Guild(BoardPlace place) => new() { guild_no = (int)place.Owner, rank = place.Place, score = place.Score };

    // Prizes for ranks and scores.

    void Pay(TotalRankingElement row, BoardPlace place)
    {
        var things = Server.Tables.GetTotalRankingRankRewardData(row.isGuild).Find(row.id)
            .Where(reward => reward.isValid && reward.minRank <= place.Place && place.Place <= reward.maxRank).Select(reward => (reward.itemNo, reward.itemNum)).ToArray();
        if (things.Length == 0 && (row.isGuild || TitlesOf(row.id, place.Place).Length == 0))
            return;
        var what = Kinds[row.rankingType];
        var text = row.isGuild ? Texts.RankingPlaceOfGuild(what, place.Place) : Texts.RankingPlace(what, place.Place);
        foreach (var winner in MembersOf(row, place.Owner))
            Send(winner, row.isGuild ? text : AwardTitles(winner, row.id, place.Place, text), things);
    }

    /// <summary>IDs of the titles for a rank in a ranking, a skill battle or the league.</summary>
    public int[] TitlesOf(int ranking, int place) =>
        [.. Server.Tables.soloRankingTrophyData.values.Where(title => title.rankingId == ranking && title.rank == place).Select(title => title.id)];

    /// <summary>Gives a winner the titles for a rank, and mentions them in the text of the letter.</summary>
    public Words AwardTitles(Character winner, int ranking, int place, Words text)
    {
        if (TitlesOf(ranking, place) is not { Length: > 0 } titles)
            return text;
        winner.Trophies.UnionWith(titles);
        Server.Characters.Save(winner);
        return text + "\n\n" + Texts.RankingTitleToKeep;
    }

    void Pay(TotalRankingElement row, long owner, TotalRankingScoreRewardElement reward)
    {
        var what = Kinds[row.rankingType];
        foreach (var winner in MembersOf(row, owner))
            Send(winner, Texts.RankingScore(what, reward.score), [(reward.itemNo, reward.itemNum)]);
    }

    void Send(Character winner, Words text, IEnumerable<(int no, int count)> things) => Server.Get<Letters>().Send(winner, Texts.RankingTitle,
        text + "\n\n" + Texts.TownSigns,
        things.Select(thing => new Item { No = thing.no, Count = thing.count, GotAt = Server.Now }));

    IEnumerable<Character> MembersOf(TotalRankingElement row, long owner)
    {
        if (!row.isGuild)
            return Server.Characters.Find((int)owner) is { } character ? [character] : [];
        return Server.Get<Guilds>().Find((int)owner) is { } guild ? Server.Get<Guilds>().MembersOf(guild).Select(entry => entry.character).ToArray() : [];
    }

    // Titles earned in rankings, and the title that a character displays.

    void RegisterTrophies()
    {
        OnPlayer<SoloRankingTrophyInfoRequestPacket>((player, request) => player.Session.Send(new SoloRankingTrophyInfoResponsePacket
        {
            trophyId = [.. (Server.Characters.Find(request.character_no)?.Trophies ?? []).Order()],
        }));
        // Titles depend on the previous period, whose rankings no longer change.
        OnPlayer<TrophyRankingRequestPacket>((player, request) => player.Session.Send(new TrophyRankingResponsePacket
        {
            trophyRankingInfos = [.. Server.Tables.trophyRankingData.values
                .Select(trophy => (trophy, place: _rankings.Find(ranking => !ranking.row.isGuild && ranking.row.id == trophy.id).board?.PlaceOf(request.character_no, isLast: true)))
                .Where(row => row.place is { Place: > 0 } place && place.Place <= row.trophy.limitRank)
                .Select(row => new TrophyRankingResponsePacket.TrophyRankingInfo { id = row.trophy.id, rank = row.place!.Place, score = row.place.Score })],
        }));
        OnPlayer<SoloRankingChangeTrophyRequestPacket>((player, request) => Answer<SoloRankingChangeTrophyResponsePacket>(player, Wear(player, request.trophy_id)));
    }

    ServerApiResult Wear(Player player, int trophy)
    {
        if (trophy != 0 && !player.Character.Trophies.Contains(trophy))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        player.Character.Trophy = trophy;
        Server.Characters.Save(player.Character);
        Looks.Renew(player);
        return GAMEAPIRESULT_OK;
    }
}
