/*
 * Holds what the tournament's pages share: their data, the way they refresh, and the opening of
 * profiles. The window passes the data to UpdateContent when it starts a page; derived classes
 * load and show their content in UpdateContentInternal.
 */
using System.Collections;

namespace GELM.OfficialTournament;

/// <summary>Base class of all pages about a tournament. Refreshing a page stops its running coroutines.</summary>
public abstract class TournamentPage : FrameContentViewControllerAbstract
{
    /// <summary>
    /// Null while the page is being created, so OnCreate must not use it.
    /// </summary>
    public TournamentData tournamentData { get; internal set; } = null!;

    protected FrameWindowNavigation navigation => frameWindowController.frameWindowNavigation;

    public TaskHandle UpdateContent(TournamentData data)
    {
        tournamentData = data;
        return UpdateContent();
    }

    public TaskHandle UpdateContent()
    {
        StopAllTasks();
        return StartTask(UpdateContentInternal());
    }

    protected static T Create<T>(string template) where T : TournamentPage, new() => UIUtil.CreateUI(Meta.LoadPrefabPath(template)).GetOrAdd<T>();

    protected abstract IEnumerator UpdateContentInternal();

    /// <summary>
    /// Needs a card that has been filled with a loaded profile.
    /// </summary>
    protected void OpenProfile(PlayerListCellViewController card) => ProfileWindowController.Create(card.characterProfileRespons!, navi: navigation);
}
