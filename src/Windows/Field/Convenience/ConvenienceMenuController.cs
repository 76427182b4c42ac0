/*
 * Builds the top level of the Travel menu: a cell for current events, if there are any, and one
 * for each category enabled at the player's level. A click runs ShowEvents or ShowCategory as a
 * task, one at a time. Both hide the menu, open a child list, wait until it is gone and then use
 * what it reported to close the menu or show it again.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static GameConstants;
using static StringTable.TableData;

namespace GELM;

/// <summary>The Travel menu: its categories, and the list of current events.</summary>
public sealed class ConvenienceMenuController : Component
{
    const string blockKey = "OnClickCell";

    readonly TaskBlockGroup taskBlockGroup = new();
    ConvenienceView _contentView = null!;

    public static ConvenienceMenuController Create()
    {
        // The main UI is hidden as long as the menu is open. OnCloseWindow(true) is the
        // counterpart that brings it back.
        UIManager.MainUIVisible = false;
        return ConvenienceView.Create().Object.Add<ConvenienceMenuController>();
    }

    [ModuleInitializer]
    internal static void Register() => PickupEventListExec.createMenu = () => Create().Object;

    /// <summary>
    /// ShowEvents passes false when the player is leaving through an event, and the main UI then
    /// stays hidden.
    /// </summary>
    public void OnCloseWindow(bool viewMainUI)
    {
        if (viewMainUI)
            UIManager.MainUIVisible = true;
        Object.Destroy();
    }

    protected override void OnCreate()
    {
        _contentView = Get<ConvenienceView>()!;
        _contentView.titleText.Value = StringTable.GetStringTable(ConvenienceWindowUI1);
        _contentView.closeButtonText.Value = StringTable.GetStringTable(CloseUI1);
        _contentView.closeButton.OnClick.Add(() => OnCloseWindow(true));

        // Newcomers get no events yet, and no button for them.
        if (PickupEventListExec.instance is { eventList.Count: > 0 })
            _contentView.AddCell(StringTable.GetStringTable(ConvenienceWindowUI2), () => OnClickCell(ShowEvents));
        foreach (var (name, rows) in GlobalResources.instance.systemMenusData.FindEnableElements(PlayerController.inst.playerStatus.level))
            _contentView.AddCell(name, () => OnClickCell(() => ShowCategory(name, rows)));
    }

    protected override void OnDestroy() => taskBlockGroup.Dispose();

    /// <summary>
    /// Takes a function and not a started task, so that the work is created only in Run, after the
    /// block is held.
    /// </summary>
    void OnClickCell(Func<IEnumerator> task)
    {
        if (!taskBlockGroup.CheckBlock(blockKey))
            StartTask(Run(task));
    }

    IEnumerator Run(Func<IEnumerator> task)
    {
        using var block = taskBlockGroup.Block(blockKey);
        yield return task();
    }

    IEnumerator ShowEvents()
    {
        UIUtil.Visible(_contentView, false);
        // Only a report from the list can make this true, so a list that just closes leads back to
        // the menu.
        var isGone = false;
        var list = PickupEventListExec.createList(PickupEventListExec.instance!.eventList, isLeaving => isGone = isLeaving);
        yield return new Until(() => !list.Exists());
        if (isGone)
        {
            OnCloseWindow(false);
            yield break;
        }
        UIManager.MainUIVisible = false;
        UIUtil.Visible(_contentView, true);
    }

    IEnumerator ShowCategory(string name, List<SystemMenusElement> rows)
    {
        UIUtil.Visible(_contentView, false);
        // Close is assumed, so a list that vanishes without an answer ends the whole menu. The
        // list's back button answers Back, which shows the menu again.
        var result = WindowResult.Close;
        var list = ConvenienceListController.Create(answer => result = answer);
        list.UpdateContent(name, rows);
        yield return Until.Gone(list);
        if (result == WindowResult.Close)
            OnCloseWindow(true);
        else
            UIUtil.Visible(_contentView, true);
    }
}
