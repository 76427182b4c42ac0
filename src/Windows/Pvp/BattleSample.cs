/*
 * Builds one fixed deathmatch result and registers previews of two panels that show it. Register
 * runs when the module is initialised, so no other code has to call it. It derives the ranking
 * once, and both callbacks share that list and the static battle. Each callback sets the player's
 * team before the panel's mode and content.
 */
using System.Runtime.CompilerServices;
using static GameConstants;

/// <summary>Sample data for the window preview: result of a battle between two teams, won by the player's team.</summary>
static class BattleSample
{
    const TeamType Red = (TeamType)1, Blue = (TeamType)2;

    /// <summary>
    /// Team totals are typed in, not summed, so keep them in step with the players: Red's 7 kills
    /// are 5 + 2 and its 4 deaths 1 + 3.
    /// </summary>
    static readonly PvpRoomDetailInfo battle = new()
    {
        rule = FieldVsRule.Deathmatch,
        teamInfoS =
        [
            new() { team_type = Red, all_kill_count = 7, all_dead_count = 4, score = 7 },
            new() { team_type = Blue, all_kill_count = 4, all_dead_count = 7, score = 4 },
        ],
        playerInfoS =
        [
            new() { character_no = 1, team_type = Red, name = "Suli", base_lv = 28, feature_no = 1, all_kill_count = 5, all_dead_count = 1, score = 5 },
            new() { character_no = 2, team_type = Red, name = "Bram", base_lv = 24, feature_no = 2, all_kill_count = 2, all_dead_count = 3, score = 2 },
            new() { character_no = 3, team_type = Blue, name = "Odile", base_lv = 26, feature_no = 3, all_kill_count = 4, all_dead_count = 7, score = 4 },
        ],
    };

    [ModuleInitializer]
    internal static void Register()
    {
        // The place is the index plus one, so teamInfoS must already be in order of rank: Red
        // becomes 1, Blue 2.
        var ranks = battle.teamInfoS!.Select((team, i) => new PvController.TeamRank(i + 1, team)).ToList();
        WindowPreview.AddSample<PvpCountPanel>(panel =>
        {
            PlayerController.inst.teamType = Red;
            panel.SetMode(battle, isWatching: false);
            panel.UpdateInfo(battle, ranks);
        });
        WindowPreview.AddSample<PvpCountDetailPanel>(panel =>
        {
            PlayerController.inst.teamType = Red;
            panel.SetMode(battle, isWatching: false, isPlaying: false);
            panel.UpdateTeamList(battle, ranks);
        });
    }
}
