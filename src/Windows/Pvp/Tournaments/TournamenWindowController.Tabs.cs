using static StringTable;
using static StringTable.TableData;

namespace GELM.OfficialTournament;

// Which pages there are depends on how far the tournament is, and whether one takes part.
public sealed partial class TournamenWindowController
{
    public enum CategoryType { Rule, Team, QualifyRoom, FinallyRoom, QualifyingRanking, FinallyRanking, TournamentGraph, ApproveEquipList }

    sealed record Tab(CategoryType Type, TableData Name, string Icon, Func<TournamentData, bool, bool> IsThere, Func<TournamenWindowController, TournamentPage> Create);

    // In the order in which they stand.
    static readonly Tab[] tabs =
    [
        new(CategoryType.Rule, OfficialTournamentRuleUI1, "item-scroll", (_, _) => true, window => RuleContentViewController.Create(window.OnEntry)),
        new(CategoryType.Team, OfficialPvPTeamUI1, "menu-party", (data, hasTeam) => hasTeam && data.isPvP, _ => TeamContentViewController.Create()),
    ];
}
