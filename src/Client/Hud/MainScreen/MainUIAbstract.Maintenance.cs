namespace GELM;

public partial class MainUIAbstract
{
    public void SetMaintenanceText(DateTime? dateTime)
    {
        SetMaintenanceText("");
        if (dateTime is not { } begin)
            return;
        var culture = Morvik.Core.Environment.dateCultureInfo;
        var format = culture.DateTimeFormat;
        SetMaintenanceText(StringTable.GetStringTable(StringTable.TableData.Maintenance_Message,
            $"{begin.ToString(format.MonthDayPattern, culture)} {begin.ToString(format.ShortTimePattern, culture)}"));
    }

    public void SetMaintenanceText(string text)
    {
        _maintenanceArea.Active = text.Length > 0;
        _maintenanceText.Value = $"<color=yellow>{text}</color>";
    }
}
