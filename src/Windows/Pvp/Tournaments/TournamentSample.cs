/*
 * Registers callbacks that fill the tournament's views with made-up teams and players for the
 * preview. Most of them write straight into the view, without a controller or replies from the
 * server. The samples for the main window and the rules take their tournaments from the game's
 * data instead.
 */
using System.Runtime.CompilerServices;

namespace GELM.OfficialTournament;

/// <summary>Sample data for the window preview: a tournament in which the player's team is in third place.</summary>
static class TournamentSample
{
    /// <summary>
    /// A fixed time, so that the same tournaments are in session whenever the preview runs.
    /// </summary>
    static readonly DateTime Tuesday = new(2026, 3, 10, 20, 0, 0);

    static readonly OfficialPvpTeamdata team = new() { team_no = 7, team_name = "Suli", leader_name = "Suli", score = 21, member_num = 2, rec_flg = 1 };

    /// <summary>
    /// Looked up at each use. A static field could be filled as early as the module loads, when the
    /// game's data need not be there yet.
    /// </summary>
    static OfficialPvElement[] Tournaments => GlobalResources.instance.officialPvData.FindInSessionTournament(Tuesday, [0]);

    /// <summary>
    /// Runs when the module is loaded, so nothing has to call it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<MainWindow>(window => window.Show(Tournaments, Tuesday));
        WindowPreview.AddSample<RuleContentView>(page =>
        {
            var controller = page.Object.GetOrAdd<RuleContentViewController>();
            // Set by hand, because no window calls UpdateContent here. The index takes the last
            // tournament found and needs at least one.
            controller.tournamentData = TournamentData.Create(null, Tournaments[^1], page.Object)!;
            controller.ShowRules();
            controller.ShowRewards();
            page.entryPeriodText.Object.Active = true;
            page.entryButton.Object.Active = true;
        });
        WindowPreview.AddSample<TeamContentView>(page =>
        {
            page.Show(team, 3, isLeader: true);
            page.ShowRecruiting(team, canChange: true);
            AddMembers(page.memberListRoot, PlayerListCommandCellViewController.Create);
        });
        WindowPreview.AddSample<TeamSearchContentView>(page =>
        {
            for (var place = 1; place < 6; place++)
            {
                var cell = TeamCell.Create();
                cell.Object.SetParent(page.teamListRoot, keepWorld: false);
                // The scores fall with the place: 21, 18, 15, 12 and 9. The last argument is the
                // team limit, so the sample team has 2 of 3 members.
                cell.Show(team with { score = 24 - 3 * place }, place, 3);
                // Selects the first team, as the real page does after loading.
                cell.toggle.IsOn = place == 1;
            }
            AddMembers(page.memberListRoot, PlayerListCellViewController.Create);
        });
        // The empty callbacks give the cards their profile button, but clicks have no effect.
        WindowPreview.AddSample<TeamMemberContentView>(page => AddMembers(page.memberListRoot, () => TeamMemberCards.CreateWithProfile(_ => { }, _ => { })));
    }

    /// <summary>
    /// Stands in for TeamMemberCards.Show, which would have to load profiles. The caller chooses
    /// the kind of card; name and level are written directly into its view.
    /// </summary>
    internal static void AddMembers(SceneObject list, Func<PlayerListCellViewController> create)
    {
        foreach (var name in (string[])["Suli", "Bram of the Ember Steps"])
        {
            var card = create();
            card.Object.SetParent(list, keepWorld: false);
            card.contentView.nameText.Value = name;
            card.contentView.levelText.Value = "Lv30";
        }
    }
}
