using static TechnicalBattleElement;

namespace LocalServer;

// How it went, and what that is worth. The first battle of a day pays.
public sealed partial class SkillBattleRoom
{
    static readonly Words
        Title = new("From the kitchen", "厨房より"),
        Text = new("You were quicker than your bag. This did not fit in.\n\nTempo", "きみの速さに、バッグが追いつかなかったよ。入らなかった分を送るね。\n\nテンポ");

    readonly Dictionary<Character, TechnicalBattleResult> results = [];

    public TechnicalBattleResult? ResultOf(Character character) => results.TryGetValue(character, out var result) ? result : null;

    void Conclude()
    {
        var time = (long)(1000 * (Server.Time - begin));
        var score = TechBattleUtil.ScoreAsKillCount(Rule) ? kills : TechBattleUtil.ScoreAsDamage(Rule) ? Damage : time;
        foreach (var field in Players.Select(player => player.Field).Distinct())
            field.Monsters.ToList().ForEach(field.Dismiss);
        var players = Players.Where(player => Has(player.Character)).OrderBy(player => LeftOf(player.Character)).ToArray();
        for (var i = 0; i < players.Length; i++)
        {
            // Nobody is paid for beating nobody. Who gave up was beaten, too.
            var prize = Rule != RuleType.BattleWay ? PrizeOf(score) : winner is not null && i < Seats.Count - 1 ? PrizeOfPlace(i + 1) : null;
            var result = new TechnicalBattleResult { kill_count = (int)kills, past_time_ms = time, damageBattleScore = Damage };
            Reward(players[i], score, prize, ref result);
            results[players[i].Character] = result;
        }
        if (score > 0)
            Server.Get<SkillBattles>().Offer(battle, [.. players.Select(player => player.Character)], score);
        Finish();
    }

    sealed record Prize(double Share, IEnumerable<(int no, int count)> Things);

    // The lowest rank still gets a twelfth of what the highest does.
    Prize? PrizeOf(long score)
    {
        const double least = 1 / 12d;
        const int ranks = DungeonClearRewardElement.Rank.E - DungeonClearRewardElement.Rank.SSS;
        var isTime = battle.isTimed;
        var reached = Server.Tables.technicalBattleRewardData.Find(battle.id)
            .Where(row => isTime ? score <= 1000 * row.scoreThreshold : score >= row.scoreThreshold).MinBy(row => row.scoreRank);
        return reached is null ? null : new(1 - (1 - least) * (reached.scoreRank - DungeonClearRewardElement.Rank.SSS) / ranks,
            reached.itemInfos.Where(thing => thing is { itemNo: > 0, count: > 0 }).Select(thing => (thing.itemNo, thing.count)));
    }

    Prize? PrizeOfPlace(int place) => Server.Tables.technicalBattleWayRankingRewardData.Find(battle.id) is not { } prizes ? null
        : new(1d / place, prizes.rewardList.Where(prize => prize.isValid && prize.IsFor(place)).Select(prize => (prize.itemId, prize.itemCnt)));

    void Reward(Player player, long score, Prize? prize, ref TechnicalBattleResult result)
    {
        var (character, today) = (player.Character, Server.EventTime.Today);
        var best = character.BattleScores.TryGetValue(battle.id, out var former) ? battle.isTimed ? Math.Min(former, score) : Math.Max(former, score) : score;
        var pays = prize is not null && character.LastBattlePay != today;
        if (pays)
        {
            result.reward_exp = (long)(battle.rewardExp * prize!.Share);
            result.reward_jexp = (long)(battle.rewardJexp * prize.Share);
            // Who has more than he can carry, since a course has ended, keeps it.
            result.reward_money = Math.Clamp(Character.MostMoney(character, Server) - character.Money, 0, (long)(battle.rewardMoney * prize.Share));
        }
        result.best_score = best;
        var (exp, jobExp, money) = (result.reward_exp, (int)result.reward_jexp, result.reward_money);
        var news = new List<object?>();
        var tell = () => { };
        Server.Database.Together(() =>
        {
            character.BattleScores[battle.id] = best;
            if (pays)
            {
                character.LastBattlePay = today;
                character.Money += money;
                foreach (var (no, count) in prize!.Things)
                    news.AddRange([no, count, (int)Give(player, no, count, Title, Text)]);
                tell = Growth.Grow(player, monster: null, exp, jobExp);
            }
            Server.Characters.Save(character);
        });
        if (news.Count > 0)
            Server.Presence.Notify(character.No, "notify_techbtl_gain", [.. news]);
        if (pays)
            tell();
        Deeds.Note(player, AchieveType.TechnicalBattle, battle.id);
        Deeds.Note(player, DeedFlag.Fight);
    }
}
