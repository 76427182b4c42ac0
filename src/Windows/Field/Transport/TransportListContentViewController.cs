using System.Collections;
using System.Globalization;
using System.Runtime.CompilerServices;
using Morvik.AutoGuide;
using Morvik.AutoGuide.ActionNode;

namespace GELM.Transport;

/// <summary>Fills the list of destinations and takes the player to the one that is pressed.</summary>
public sealed partial class TransportListContentViewController : FrameContentViewControllerAbstract, IAutoGuideFocusable
{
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
        (this.transportData, this.destinations) = (transportData, destinations);
        StopAllTasks();
        StartTask(ShowList());
    }

    /// <summary>Points at the destination of a field, given by its number.</summary>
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
}
