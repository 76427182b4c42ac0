/*
 * Ends a battle and pays those who took part. Conclude runs when the rules are fulfilled, when a
 * runner passes the last portal or when time runs out; it turns the counters kept by the rest of
 * the room into one score for all, picks a prize for each fighter and passes both to Reward.
 * Reward stores records and prizes in one transaction, then fills the two dictionaries, from which
 * a returning player is told again.
 */
using static TechnicalBattleElement;

namespace LocalServer;

// Results of skill battles. Only the first battle of a day is rewarded.
public partial class SkillBattleRoom
{
    readonly Dictionary<Character, TechnicalBattleResult> _results = [];

    /// <summary>Items that each player has won, as told to the client: item, count and inventory of each.</summary>
    readonly Dictionary<Character, object?[]> _gains = [];

    /// <summary>
    /// Null while the battle runs, and for those who were not inside at its end.
    /// </summary>
    public TechnicalBattleResult? ResultOf(Character character) => _results.TryGetValue(character, out var result) ? result : null;

    void Conclude()
    {
        var time = (long)(1000 * (Server.Time - _begin));
        var score = TechBattleUtil.ScoreAsKillCount(Rule) ? _kills : TechBattleUtil.ScoreAsDamage(Rule) ? Damage : time;
        foreach (var field in Players.Select(player => player.Field).Distinct())
            field.Monsters.ToList().ForEach(field.Dismiss);
        var result = new TechnicalBattleResult { kill_count = (int)_kills, past_time_ms = time, damageBattleScore = Damage };
        // The winner's remaining distance counts as 0, so in a race the order gives the places.
        var fighters = Members.Where(IsInside).OrderBy(LeftOf).ToArray();
        // If a race ends without a winner, nobody gets a prize. With a winner and two fighters,
        // the second place is paid only if somebody gave up: 2 < 2 + 1.
        for (var place = 1; place <= fighters.Length; place++)
        {
            // The last player in a race gets no prize, unless others have given up, because those count as beaten.
            var prize = Rule != RuleType.BattleWay ? PrizeOf(score) : _winner is not null && place < fighters.Length + _gaveUp ? PrizeOfPlace(place) : null;
            Reward(fighters[place - 1], player => Reward(player, score, prize, result));
        }
        if (score > 0)
            Server.Get<SkillBattles>().Offer(_battle, fighters, score);
        Finish();
    }

    /// <summary>
    /// Share scales experience, job experience and money; Things are given in full.
    /// </summary>
    sealed record Prize(double Share, IEnumerable<(int no, int count)> Things);

    // The reward for the lowest rating is a twelfth of the highest one.
    Prize? PrizeOf(long score)
    {
        const double least = 1 / 12d;
        // Steps between the two ratings. Halfway between them the share is 1 - 11/12 * 1/2, about
        // 0.54.
        const int ranks = DungeonClearRewardElement.Rank.E - DungeonClearRewardElement.Rank.SSS;
        var reached = Server.Tables.technicalBattleRewardData.Reached(_battle, score);
        return reached is null ? null : new(1 - (1 - least) * (reached.scoreRank - DungeonClearRewardElement.Rank.SSS) / ranks,
            reached.itemInfos.Where(thing => thing is { itemNo: > 0, count: > 0 }).Select(thing => (thing.itemNo, thing.count)));
    }

    /// <summary>
    /// Shares are 1, 0.5, 0.33 and so on; with an integer 1 the division would give 0 from the
    /// second place on.
    /// </summary>
    Prize? PrizeOfPlace(int place) => Server.Tables.technicalBattleWayRankingRewardData.Find(_battle.id) is not { } prizes ? null
        : new(1d / place, prizes.rewardList.Where(prize => prize.isValid && prize.IsFor(place)).Select(prize => (prize.itemId, prize.itemCnt)));

    void TellGains(Character character)
    {
        if (_gains.TryGetValue(character, out var gains))
            Server.Presence.Notify(character.No, "notify_techbtl_gain", gains);
    }

    void Reward(Player player, long score, Prize? prize, TechnicalBattleResult result)
    {
        var character = player.Character;
        var today = Server.EventTime.Today;
        // In timed battles the lower score is the better one. A first score stands as it is.
        var best = score;
        if (character.BattleScores.TryGetValue(_battle.id, out var former))
            best = _battle.isTimed ? Math.Min(former, score) : Math.Max(former, score);
        // Without a prize the day is not used up, so a later battle can still pay.
        var pays = prize is not null && character.LastBattlePay != today;
        if (pays)
        {
            result.reward_exp = (long)(_battle.rewardExp * prize!.Share);
            result.reward_jexp = (long)(_battle.rewardJexp * prize.Share);
            // Players may carry more gold than allowed because a subscription has ended. They get no gold as a reward, but do not lose any
            // either.
            result.reward_money = Math.Clamp(character.MostMoney(Server) - character.Money, 0, (long)(_battle.rewardMoney * prize.Share));
        }
        result.best_score = best;
        var exp = result.reward_exp;
        var jobExp = (int)result.reward_jexp;
        var money = result.reward_money;
        var news = new List<object?>();
        // Replaced inside the transaction but called after it, so that growth is announced only
        // once it is stored.
        var tell = () => { };
        Server.Database.Transact(() =>
        {
            character.BattleScores[_battle.id] = best;
            if (pays)
            {
                character.LastBattlePay = today;
                character.Money += money;
                foreach (var (no, count) in prize!.Things)
                    news.AddRange([no, count, (int)Give(player, no, count, Texts.SkillBattlePrizeTitle, Texts.SkillBattlePrize)]);
                tell = Growth.Grow(player, monster: null, exp, jobExp);
            }
            Server.Characters.Save(character);
        });
        _results[character] = result;
        if (news.Count > 0)
            _gains[character] = [.. news];
        TellGains(character);
        if (pays)
            tell();
        Deeds.Note(player, AchieveType.TechnicalBattle, _battle.id);
        Deeds.Note(player, DeedFlag.Fight);
    }
}
