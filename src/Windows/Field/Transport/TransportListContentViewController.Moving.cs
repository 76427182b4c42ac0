using System.Collections;
using static StringTable.TableData;

namespace GELM.Transport;

public partial class TransportListContentViewController
{
    const string taskBlockKey = "TransportListContentViewController::taskBlockKey";
    const string dpRecoverTaskBlockKey = "TransportListContentViewController::dpRecoverTaskBlockKey";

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
        yield return YesNoDialog.Create(yes => isSure = yes, question);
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
