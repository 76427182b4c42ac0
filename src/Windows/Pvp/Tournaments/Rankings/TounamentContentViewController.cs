using System.Runtime.CompilerServices;
using GELM.OfficialTournament;
using static OfficialPvElement;
using static StringTable;
using static StringTable.TableData;

namespace GELM.Ranking;

/// <summary>
/// The page of tournaments in the ranking window. It lists the latest ones of each type, with their rankings and brackets.
/// </summary>
public sealed class TounamentContentViewController : FrameContentViewControllerAbstract
{
    const int MostRows = 5;

    NPCElement? npcElement;

    public static TounamentContentViewController Create() => UIUtil.CreateUI("GELM/Ranking/TounamentContentView").GetOrAdd<TounamentContentViewController>();

    [ModuleInitializer]
    internal static void Register() => RankingController.AddPage(RankingController.Category.Tounament, PvRunkingUI25, "item-cup-crown",
        Create, (page, _) => page.Show(SceneManager.serverTimeManager.EmulationTime));

    internal void Show(DateTime now)
    {
        var tables = GlobalResources.instance;
        npcElement = tables.npcData.Find(tables.constData.rankingTournamentNpcNo);
        var all = tables.officialPvData.FindAfterQualifyingTournament(now, npcElement?.shopNos ?? [0]);
        var players = all.FindAll(row => row.tournament_type == TournamentType.TPvP);
        AddBlock(PvRunkingUI26, all.FindAll(row => row.tournament_type == TournamentType.TGvG), now);
        AddBlock(PvRunkingUI27, players.FindAll(row => TeamSizeOf(row.finalselection_rule_no) > 1), now);
        AddBlock(PvRunkingUI28, players.FindAll(row => TeamSizeOf(row.qualifying_rule_no) == 1), now);
    }

    void AddBlock(TableData title, List<OfficialPvElement> tournaments, DateTime now)
    {
        if (tournaments.Count == 0)
            return;
        var block = Object.Get<TounamentContentView>()!.tournamentBlockPrefab.AddCopy();
        block.titleLabel.Value = GetStringTable(title);
        foreach (var tournament in tournaments.OrderByDescending(row => row.tournament_start_date).Take(MostRows))
        {
            var cell = block.tournamentCellPrefab.AddCopy();
            cell.Show(tournament, now);
            cell.button.OnClick.Add(() => OnSelectTournament(tournament));
        }
    }

    void OnSelectTournament(OfficialPvElement tournament) =>
        TournamenWindowController.Create(npcElement, tournament, TournamenWindowController.recommentedRankingCategory, frameWindowController.frameWindowNavigation);

    static int TeamSizeOf(int rule) => GlobalResources.instance.officialPvRuleData.Find(rule)?.team_max_num ?? 0;
}

public sealed class TounamentContentView : FrameContentViewAbstract
{
    [field: Bound] public TounamentContentBlock tournamentBlockPrefab { get; } = null!;
}

public sealed class TounamentContentBlock : Component
{
    [field: Bound] public Text titleLabel { get; } = null!;
    [field: Bound] public MainWindowCell tournamentCellPrefab { get; } = null!;
}
