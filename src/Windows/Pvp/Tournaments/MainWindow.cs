/*
 * Lists an NPC's current tournaments and leads to the window of the one that is picked. Register
 * ties the window to its NPC type; Create then stores the NPC, finds the tournaments and calls
 * Show, which adds a row for each. A click on a row runs Open, which hides this window until the
 * other one is gone.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace GELM.OfficialTournament;

/// <summary>The window with the tournaments that an NPC offers now, the latest first.</summary>
public sealed class MainWindow : UIPanel
{
    [Bound] MainWindowCell _tournamentCellPrefab = null!;
    [Bound] Button _closeButton = null!;
    [Bound] Text _messageText = null!;
    NPCElement npcElement = null!;

    public static MainWindow Create(NPCElement npcElement)
    {
        var window = UIUtil.CreatePanelUI<MainWindow>(Meta.LoadPrefabPath("MainWindowView"), CanvasManager.Layer.SceneUI);
        window.npcElement = npcElement;
        window._messageText.Value = npcElement.message1;
        // Read once, so that the search and the stage in each row refer to the same moment.
        var now = SceneManager.serverTimeManager.EmulationTime;
        window.Show(GlobalResources.instance.officialPvData.FindInSessionTournament(now, npcElement.shopNos), now);
        return window;
    }

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.OfficialPv, npc => Create(npc).Object, NpcServices.Ending.Release);

    public override bool OnBackKey()
    {
        Object.Destroy();
        return true;
    }

    /// <summary>
    /// Takes the first active row, and the close button if there is none.
    /// </summary>
    public override void SelectFirstObject() =>
        (_tournamentCellPrefab.Object.Parent!.Children.FirstOrDefault(cell => cell.Active)?.Get<Button>() ?? _closeButton).Select();

    protected override void OnCreate() => _closeButton.OnClick.Add(() => OnBackKey());

    internal void Show(IEnumerable<OfficialPvElement> tournaments, DateTime now)
    {
        foreach (var tournament in tournaments.OrderByDescending(row => row.tournament_start_date))
        {
            var cell = _tournamentCellPrefab.AddCopy();
            cell.Show(tournament, now);
            // Each pass of the loop has its own variable, so each button opens its own tournament.
            cell.button.OnClick.Add(() => StartTask(Open(tournament)));
        }
    }

    IEnumerator Open(OfficialPvElement tournament)
    {
        UIUtil.Visible(this, false);
        yield return Until.Gone(TournamenWindowController.Create(npcElement, tournament, []));
        // Set before this window returns, so that the main UI is not visible behind it.
        UIManager.MainUIVisible = false;
        UIUtil.Visible(this, true);
    }
}
