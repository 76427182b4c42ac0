/*
 * Defines which pages the window can have, and when. AddPages goes through tabs from first to last
 * and adds a category where IsThere agrees, so the order here is the order on screen.
 * CreateContent later finds the entry by its type and calls its Create to make the page.
 */
using static StringTable.TableData;
using static StringTable;

namespace GELM.OfficialTournament;

// Pages of the window. They depend on the stage of the tournament, and on whether the player takes part.
public partial class TournamenWindowController
{
    /// <summary>
    /// The numeric values serve as category IDs, by which CreateContent finds the tab.
    /// ApproveEquipList has no entry in tabs: AddPages adds it with a callback that opens a list of
    /// items instead of a page.
    /// </summary>
    public enum CategoryType { Rule, Team, QualifyRoom, FinallyRoom, QualifyingRanking, FinallyRanking, TournamentGraph, ApproveEquipList }

    /// <summary>
    /// The bool for IsThere tells whether the player has a team, which AddPages takes from a team
    /// number above 0. Create receives the window for pages that need its data or its OnEntry.
    /// </summary>
    sealed record Tab(CategoryType Type, TableData Name, string Icon, Func<TournamentData, bool, bool> IsThere, Func<TournamenWindowController, TournamentPage> Create);

    // All tabs in their order.
    static readonly Tab[] tabs =
    [
        new(CategoryType.Rule, OfficialTournamentRuleUI1, "item-scroll", (_, _) => true, window => RuleContentViewController.Create(window.OnEntry)),
        new(CategoryType.Team, OfficialPvPTeamUI1, "menu-party", (data, hasTeam) => hasTeam && data.isPvP, _ => TeamContentViewController.Create()),
        new(CategoryType.QualifyRoom, OfficialPvPRoomUI1, "act-attack", (data, _) => !data.pvpElement.isCombatPowerQualify && data.isInQualify,
            _ => QualifyRoomContentViewController.Create()),
        new(CategoryType.FinallyRoom, OfficialPvPRoomUI1, "act-attack", (data, _) => data.isInFinal, _ => FinallyRoomContentViewController.Create()),
        new(CategoryType.QualifyingRanking, OfficialPvPRankingUI2, "menu-ranking", (data, _) => data.isStartedQualify, window => window.CreateRanking(isFinal: false)),
        new(CategoryType.FinallyRanking, OfficialPvPRankingUI3, "menu-ranking", (data, _) => data.isStartFinal, window => window.CreateRanking(isFinal: true)),
        new(CategoryType.TournamentGraph, OfficialPvPTournamentGraphUI1, "item-crown", (data, _) => data.isStartFinal, _ => TournamentGraphContentViewController.Create()),
    ];

    TournamentPage CreateRanking(bool isFinal) =>
        tournamentData.is1on1 ? OnORankingContentViewController.Create(isFinal) : GroupRankingContentViewController.Create(isFinal);
}
