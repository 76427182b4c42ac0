/*
 * Registers two callbacks that fill result pages with made-up data, using the same controller
 * methods as the real pages. The skill battle gets its texts, prizes and ranking from
 * TechBattleResultController; the race goes through ShowRoom and ShowRewards, so no server request
 * is needed.
 */
using System.Runtime.CompilerServices;
using static GameConstants;

/// <summary>Sample data for the window preview: results of a skill battle that was won, and of a race.</summary>
static class BattleResultSample
{
    static readonly string[] names = ["Mirel", "Oddny of the Ember Steps", "Rowan", "Suli", "Torvan the Patient", "Wick", "Isolde", "Tam"];

    /// <summary>
    /// The runtime calls this when the module is loaded, so no other code has to.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<TechBattleResultContentView>(page =>
        {
            // Takes the last battle with a ranking; the game data must contain at least one.
            var battle = GlobalResources.instance.technicalBattleData.FindAll(battle => battle.isShowRanking)[^1];
            TechnicalBattleResult result = new() { kill_count = 37, best_score = 41, reward_jexp = 600, reward_money = 3642 };
            DungeonRankingInfo ranking = new() { myRank = 4, scoreInfos = [.. names.Select((name, at) => new DungeonRankingScoreInfo(new(at, 1, 20, name), null, 72 - 7 * at))] };
            TechBattleResultController.Fill(page, battle, result, TechBattleUtil.GetRewerdText(result, [new(1010060, 1, InventoryType.BAG), new(1010034, 3, InventoryType.GARAGE)]));
            page.prizes.Show([1010060, 1010034]);
            TechBattleResultController.ShowRanking(page, battle, result, ranking);
        });
        WindowPreview.AddSample<BattleWayResultContentView>(page =>
        {
            var race = page.GetOrAddComponent<BattleWayResultContentViewController>();
            // The team at index 1 has leader 7, which matches Suli's character_no, so ShowRoom
            // finds her as the winner.
            race.ShowRoom(new()
            {
                winTeamIndex = 1, playerInfoS = [new() { character_no = 7, name = "Suli", base_lv = 22, feature_no = 1 }],
                teamInfoS = [.. names.Take(4).Select((name, at) => new PvpRoomTeamInfo { team_type = TeamType.Pc + at, teamName = name, subScore = 1240 * at, leader_character_no = at == 1 ? 7 : 100 + at })],
            });
            race.ShowRewards("300 job EXP\n6,000 G", [1010060]);
        });
    }
}
