using System.Collections;
using System.Globalization;
using System.Runtime.CompilerServices;
using Morvik.AutoGuide.ActionNode;
using Morvik.AutoGuide;
using static StringTable.TableData;

namespace GELM.Transport;

/// <summary>Lists the destinations of a ferry and takes the player to the chosen one.</summary>
public sealed class TransportListContentViewController : FrameContentViewControllerAbstract, IAutoGuideFocusable
{
    const string taskBlockKey = "TransportListContentViewController::taskBlockKey";
    const string dpRecoverTaskBlockKey = "TransportListContentViewController::dpRecoverTaskBlockKey";

    readonly List<TransportListCell> cellViewList = [];
    TransportListContentView _contentView = null!;
    TransportData transportData = null!;
    MainTowerTransportElement[] destinations = [];
    FieldElement? autoGuildForcusFieldElement;
    UIGuideFinger? autoGuideForcus;

    [ModuleInitializer]
    internal static void Register() => DialogFocusActionNode.AddTarget<TransportListContentViewController>(DialogFocusActionNode.FindDialogTarget.MainTowerTransport);

    public static TransportListContentViewController Create()
    {
        var view = UIUtil.CreateUI<TransportListContentView>(Meta.GetViewPath(nameof(TransportListContentView)));
        return view.Object.Add(new TransportListContentViewController { _contentView = view });
    }

    public void UpdateContent() => UpdateContent(transportData, destinations);

    public void UpdateContent(TransportData transportData, MainTowerTransportElement[] destinations)
    {
        this.transportData = transportData;
        this.destinations = destinations;
        StopAllTasks();
        StartTask(ShowList());
    }

    /// <summary>Lets auto-guide point at the destination with this map ID.</summary>
    public void SetAutoGuideFocus(object? parameter)
    {
        if (int.TryParse(Convert.ToString(parameter, CultureInfo.InvariantCulture), out var fieldNo)
            && GlobalResources.instance.fieldData.Find(fieldNo) is { } field)
        {
            autoGuildForcusFieldElement = field;
            PointAtFocus();
        }
    }

    IEnumerator ShowList()
    {
        cellViewList.ForEach(cell => cell.Object.Destroy());
        cellViewList.Clear();
        _contentView.ShowPlayer(PlayerController.inst.playerStatus);
        foreach (var destination in destinations)
        {
            var cell = _contentView.cellTemplate.AddCopy(_contentView.listRoot);
            cell.UpdateContent(transportData, destination, GlobalResources.instance.fieldData.Find(destination.mapId)!);
            cell.button.OnClick.Add(() => OnClickTransportCell(cell));
            cellViewList.Add(cell);
        }
        yield return null;
        PointAtFocus();
    }

    void PointAtFocus()
    {
        if (cellViewList.Find(cell => cell.fieldElement == autoGuildForcusFieldElement) is not { } cell)
            return;
        GelmUtil.ScrollToChil(_contentView.scrollRect, cell.Object, 1);
        if (!autoGuideForcus.Exists())
            autoGuideForcus = UIGuideFinger.Create(_contentView.listRoot.Transform);
        autoGuideForcus.SetFocus(cell, null, UIUtil.DockType.Center);
    }

    public void OnClickTransportCell(TransportListCell selectedCell)
    {
        if (!taskBlockGroup.CheckBlock(taskBlockKey))
            StartTask(Move(selectedCell.transportElement, selectedCell.fieldElement));
    }

    public TaskHandle? StartDpRecover(bool showMessage) =>
        taskBlockGroup.CheckBlock(dpRecoverTaskBlockKey) ? null : StartTask(DpRecover(showMessage));

    IEnumerator Move(MainTowerTransportElement destination, FieldElement field)
    {
        using var block = taskBlockGroup.Block(taskBlockKey);
        if (Meta.FindObstacle(transportData, destination, field) is { } obstacle)
        {
            yield return OkDialog.Create(null, StringTable.GetStringTable(TransportUI9), obstacle);
            yield break;
        }
        if (!Meta.HasDp(destination))
            yield return StartDpRecover(showMessage: true);
        if (!Meta.HasDp(destination))
            yield break;

        var isSure = false;
        var question = $"{destination.name}\n{StringTable.GetStringTable(TransportUI3)}";
        if (Meta.IsTooEasy(field))
            question += $"\n\n<color=yellow>{StringTable.GetStringTable(MonsterDropRateFieldUI1)}</color>";
        yield return YesNoDialog.Create(yes => isSure = yes, MenuIconExec.WithLoss(question));
        if (isSure)
            yield return Meta.Transport(frameWindowController, destination, transportData);
    }

    IEnumerator DpRecover(bool showMessage)
    {
        using var block = taskBlockGroup.Block(dpRecoverTaskBlockKey);
        var isRestored = false;
        yield return Meta.RecoverDp(frameWindowController, showMessage, restored => isRestored = restored);
        if (isRestored)
            yield return ShowList();
    }
}
