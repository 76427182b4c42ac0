/*
 * Presents both players with their standings before a fight, using a separate layout for touch
 * screens. The caller creates the panel, sets the title and both sides, and then calls
 * DisplayStart, whose task fades the panel in, waits and fades it out.
 */
using System.Collections;
using static LeagueUtilBase;

/// <summary>Introduces both players before a league fight. The panel fades in and out automatically.</summary>
public sealed class VsPlayerInfoPanel : Component
{
    const float FadeTime = 0.5f;

    [Bound] Text _title = null!;
    [Bound] LeaguePlayerView _own = null!, _enemy = null!;

    public static VsPlayerInfoPanel Create() => UIUtil.CreateUI<VsPlayerInfoPanel>(
        UIManager.usesTouchLayout ? "GELM/CountdownEffect/VsPlayerInfoPanel_Touch" : "GELM/CountdownEffect/VsPlayerInfoPanel", CanvasManager.Layer.UIEffect);

    public void SetTitle(EntryRule leagueRule) => _title.Value = LeagueUtil.GetTitle(leagueRule);

    public void SetOwnInfo(PvpRoomPalyerInfo playerInfo, LeagueStanding standing) => _own.Show(playerInfo, standing);

    public void SetEnemyInfo(PvpRoomPalyerInfo playerInfo, LeagueStanding standing) => _enemy.Show(playerInfo, standing);

    /// <summary>Shows the panel for approximately the given number of seconds.</summary>
    public TaskHandle DisplayStart(float dispTime) => StartTask(DisplayTask(dispTime));

    IEnumerator DisplayTask(float dispTime)
    {
        AlphaTween.Begin(Object, 0, 1, FadeTime);
        yield return new Seconds(FadeTime);
        // The two fades take one second together, hence the subtraction: a dispTime of 5 leaves 4
        // seconds here. The clamp keeps this wait between 2 and 6 seconds, so a dispTime of 0
        // still takes 3 seconds in all, and one of 10 takes 7.
        yield return new RealSeconds(Math.Clamp(dispTime - 1, 2, 6));
        AlphaTween.Begin(Object, 1, 0, FadeTime);
        // Keeps the task running until the fade-out has had its time.
        yield return new Seconds(FadeTime);
    }
}
