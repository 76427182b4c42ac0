/*
 * Loads the forts and shows them as rows, then keeps a notice about the player's waiting time up
 * to date. Create attaches the controller to a new view, hands it the data and starts SetDataTask,
 * which waits for Load, calls Show and only then lets OnUpdate refresh the notice. Derived classes
 * make the rows clickable through leadsThere and OnTowerCell.
 */
using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM.Siege;

/// <summary>Lists the forts. In the ranking window they cannot be chosen; a derived class lets players enter them.</summary>
public class TowerContentViewController : FrameContentViewControllerAbstract
{
    /// <summary>
    /// Infinity keeps OnUpdate idle until SetDataTask has waited for the join dates and sets this
    /// to the current time.
    /// </summary>
    double nextLook = double.PositiveInfinity;

    protected SiegeData data { get; private set; } = null!;

    TowerContentView view => Get<TowerContentView>()!;

    public static T Create<T>(SiegeData data) where T : TowerContentViewController, new()
    {
        var page = UIUtil.CreateUI<TowerContentView>(TowerContentView.Path).Object.GetOrAdd<T>();
        page.data = data;
        page.StartTask(page.SetDataTask());
        return page;
    }

    IEnumerator SetDataTask()
    {
        List<SiegeData.TowerContents> forts = [];
        yield return CommonUtilBase.WhileConnecting(Load(found => forts = found));
        Show(forts, frameWindowController.frameWindowNavigation);
        nextLook = Clock.Now;
    }

    /// <summary>
    /// Needs no siege data beyond its arguments. Clearing the old copies first lets a repeated call
    /// replace the rows instead of adding to them.
    /// </summary>
    internal void Show(List<SiegeData.TowerContents> forts, FrameWindowNavigation navigation)
    {
        var root = view.scrollView.Content!.Object;
        root.ClearCopies();
        foreach (var fort in forts)
        {
            var cell = TowerCell.Create(root);
            cell.SetData(fort.element, fort.isOwnOwner, fort.guildInfoList, navigation);
            cell.button.Enabled = leadsThere;
            cell.button.OnClick.Add(() => OnTowerCell(fort));
        }
    }

    /// <summary>Whether forts can be clicked to enter them.</summary>
    protected virtual bool leadsThere => false;

    protected virtual void OnTowerCell(SiegeData.TowerContents contents)
    {
    }

    /// <summary>
    /// Must not read data, which Create assigns only after the component has been added.
    /// </summary>
    protected override void OnCreate() => view.enterPeriodArea.Active = false;

    protected override void OnUpdate()
    {
        if (Clock.Now < nextLook)
            return;
        // Counts from this frame, not from the planned time: a check planned for 10 that happens
        // at 10.4 puts the next one at 11.4.
        nextLook = Clock.Now + 1;
        UpdateSiegeFortsJoinNeedPassDay();
    }

    /// <summary>Shows the remaining time until the player may fight for forts or, outside of sieges, visit them.</summary>
    void UpdateSiegeFortsJoinNeedPassDay()
    {
        view.enterPeriodArea.Active = data.wait is not null;
        if (data.wait is { } wait)
            view.enterPeriodText.Value = $"<color=yellow>{TextOf(wait, data.inSession)}</color>";
    }

    protected static string TextOf(FortWait wait, bool isForBattle)
    {
        var text = (isForBattle, wait.isOfAlliance) switch
        {
            (true, true) => SiegeMenuUI91,
            (true, false) => SiegeMenuUI92,
            (false, true) => SiegeMenuUI93,
            _ => SiegeMenuUI94,
        };
        return $"{GetStringTable(text, GlobalResources.instance.constData.siegeFortsJoinNeedPassDay)}\n{GetStringTable(CommonLabel_Rest)}: {Morvik.DateUtil.TimeSpanToText(wait.rest)}";
    }

    IEnumerator Load(Action<List<SiegeData.TowerContents>> dst)
    {
        yield return data.GetTowerrContentsTask(dst);
        yield return data.LoadJoinDates();
    }
}
