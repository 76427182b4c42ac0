namespace LocalServer;

// Final ranks of a tournament, and their prizes.
public sealed partial class TournamentStages
{
    /// <summary>
    /// Teams ordered by final rank: the champion first, the others by the round in which they were beaten. Within a round, the better team
    /// comes first.
    /// </summary>
    List<TournamentTeam> OrderOf(TournamentBracket bracket) =>
        [.. OrderOf(bracket.Tournament).Where(team => LastOf(bracket, team) is not null).OrderBy(team => StepsToCrown(LastOf(bracket, team)!, team))];

    /// <summary>The last battle that a team reached. Battles of later rounds have lower IDs.</summary>
    static BracketBattle? LastOf(TournamentBracket bracket, TournamentTeam team) => bracket.Battles.Find(battle => battle.Team1 == team.Id || battle.Team2 == team.Id);

    static int StepsToCrown(BracketBattle last, TournamentTeam team) => last.Winner == team.Id ? 0 : BitOperations.Log2((uint)last.No) + 1;

    // Sends the prizes in the same transaction that decides the final, so that nobody gets them twice. There is no prize if nobody was
    // beaten.
    void PayPrizes(TournamentBracket bracket)
    {
        if (Server.Tables.officialPvData.Find(bracket.Tournament) is not { } tournament)
            return;
        var order = OrderOf(bracket);
        foreach (var team in _entered.TeamsIn(bracket.Tournament))
        {
            var place = order.IndexOf(team) + 1;
            if (place == order.Count || team.FinalPoints == 0)
                place = 0;
            var things = ThingsFor(tournament, place, team.Points);
            foreach (var member in things.Count > 0 ? _entered.MembersOf(team) : [])
            {
                Server.Get<Letters>().Send(member, Texts.CupTitle, place > 0 ? Texts.CupPlace(place) : Texts.CupThanks,
                    things.Select(thing => new Item { No = thing.Key, Count = thing.Value, GotAt = Server.Now }));
            }
        }
    }

    // Prizes for a team's rank, and the highest prize for points that the team has reached.
    static Dictionary<int, int> ThingsFor(OfficialPvElement tournament, int place, int points)
    {
        var things = new Dictionary<int, int>();
        foreach (var reward in tournament.ranking_rewards.Where(reward => reward.lank_upper_limit <= place && place <= reward.lank_lower_limit))
            Add(reward.reward_item_no, reward.reward_item_num);
        var best = tournament.battle_point_rewards.Where(reward => reward.need_battle_point <= points).MaxBy(reward => reward.need_battle_point);
        Add(best.reward_item_no, best.reward_item_num);
        return things;

        void Add(int item, int count)
        {
            if (count > 0)
                things[item] = things.GetValueOrDefault(item) + count;
        }
    }
}
