/*
 * Registers a preview of TournamentGraphView with a made-up bracket and team 1 highlighted. Battle
 * builds the tree from the final downwards and takes the teams of later rounds from the winners
 * table.
 */
using System.Runtime.CompilerServices;
using static TournamentGraphViewController;

/// <summary>Eight teams, the day before the final.</summary>
static class BracketSample
{
    static readonly string[] names = ["Suli", "Torvan the Patient", "Kite Tails", "Oddny of the Ember Steps", "Rowan", "Bram", "Isolde", "Wick"];

    // Who won which battle, the final first. Battles 4 to 7 are the first round.
    static readonly int[] winners = [0, 0, 1, 7, 1, 4, 6, 7];

    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<TournamentGraphView>(view => view.viewControler.UpdateContent(Battle(1), 1));

    /// <summary>
    /// With eight entries in winners, battles from 4 on have no children. Battle 4 gets teams 1 and
    /// 2, battle 7 gets 7 and 8; battle 3 gets the winners of battles 6 and 7.
    /// </summary>
    internal static MatchingInfo Battle(int no)
    {
        var isFirst = 2 * no >= winners.Length;
        return new()
        {
            matchingNo = no, winTeamNo = winners[no],
            child1 = isFirst ? null : Battle(2 * no), child2 = isFirst ? null : Battle(2 * no + 1),
            teamInfo1 = Team(isFirst ? 2 * no - winners.Length + 1 : winners[2 * no]),
            teamInfo2 = Team(isFirst ? 2 * no - winners.Length + 2 : winners[2 * no + 1]),
        };
    }

    static EntryInfo? Team(int no) => no == 0 ? null : new() { entryNo = no, entryName = names[no - 1] };
}
