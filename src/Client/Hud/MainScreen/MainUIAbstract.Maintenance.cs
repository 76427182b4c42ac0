/*
 * Shows the maintenance notice in yellow while its text has any length; the version with a time
 * first clears the notice and stops there for null.
 */
namespace GELM;

public partial class MainUIAbstract
{
    public void SetMaintenanceText(DateTime? dateTime)
    {
        SetMaintenanceText("");
        if (dateTime is not { } begin)
            return;
        SetMaintenanceText(StringTable.GetStringTable(StringTable.TableData.Maintenance_Message, Morvik.DateUtil.MomentText(begin)));
    }

    public void SetMaintenanceText(string text)
    {
        _maintenanceArea.Active = text.Length > 0;
        _maintenanceText.Value = $"<color=yellow>{text}</color>";
    }
}
