namespace LocalServer;

// What a tournament is worth to its teams, and how far each has come.
public sealed partial class TournamentStages
{
    static readonly Words Title = new("The cup is over", "杯の結果");

    static readonly Words Thanks = new(
        "Tatata! The cup is over, and you have fought in it more than once. That was for you, and so is this.\n\nFanfare",
        "タタタ！　杯が終わりました。何度も戦ってくださったお礼に、こちらをお贈りします。\n\nファンファーレ");

    /// <summary>The champion first, then as they went out; of those who went out together, the better one.</summary>
    List<TournamentTeam> OrderOf(TournamentBracket bracket) => [.. OrderOf(bracket.Tournament).Select(team => (team, last: bracket.Battles.Find(battle => IsIn(battle, team))))
        .Where(entry => entry.last is not null).OrderBy(entry => entry.last!.Winner == entry.team.Id ? 0 : entry.last.No == 1 ? 1 : BitOperations.Log2((uint)entry.last.No) + 1)
        .Select(entry => entry.team)];

    static bool IsIn(BracketBattle battle, TournamentTeam team) => battle.Team1 == team.Id || battle.Team2 == team.Id;

    // Every member gets his letters in the same step in which the final is decided. Nobody is paid for beating nobody.
    void PayPrizes(TournamentBracket bracket)
    {
        if (Server.Tables.officialPvData.Find(bracket.Tournament) is not { } tournament)
            return;
        var order = OrderOf(bracket);
        foreach (var team in entered.TeamsIn(bracket.Tournament))
        {
            var place = order.IndexOf(team) + 1;
            if (place == order.Count || team.FinalPoints == 0)
                place = 0;
            Item[] things = [.. ThingsFor(tournament, place, team.Points).GroupBy(thing => thing.no, thing => thing.count)
                .Select(thing => new Item { No = thing.Key, Count = thing.Sum(), GotAt = Server.Now })];
            if (things.Length == 0)
                continue;
            foreach (var member in entered.MembersOf(team))
                Server.Get<Letters>().Send(member, Title, place > 0 ? TextFor(place) : Thanks, things.Select(thing => new Item { No = thing.No, Count = thing.Count, GotAt = thing.GotAt }));
        }
    }

    // What the place brings, and the most that the points do.
    static IEnumerable<(int no, int count)> ThingsFor(OfficialPvElement tournament, int place, int points) =>
        tournament.ranking_rewards.Where(reward => reward.lank_upper_limit <= place && place <= reward.lank_lower_limit)
            .Select(reward => (reward.reward_item_no, (int)reward.reward_item_num))
            .Concat(tournament.battle_point_rewards.Where(reward => reward.need_battle_point <= points).OrderByDescending(reward => reward.need_battle_point).Take(1)
                .Select(reward => (reward.reward_item_no, (int)reward.reward_item_num)))
            .Where(thing => thing.Item2 > 0);

    static Words TextFor(int place) => new(
        $"Tatata! The cup is over, and you came in at number {place}. This goes with it.\n\nFanfare",
        $"タタタ！　杯が終わり、あなたは{place}位でした。賞品をどうぞお受け取りください。\n\nファンファーレ");
}
