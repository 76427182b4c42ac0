using static StringTable.TableData;
using static StringTable;

namespace GELM;

// Shows the current restrictions of an account, with their reasons and durations.
public partial class CharacterSelectWindow
{
    [Bound] Text _banDescLabel = null!;
    [Bound] SceneObject _banPanelRoot = null!;

    public void SetBanInfo(int banLv, bool isBanAccountMove, int banLostHour, int banTradeLostHour, DateTime banStartTime, int dispBanLv, bool isInspection)
    {
        _banPanelRoot.Active = banLv > 0;
        _banDescLabel.Value = banLv < 1 ? "" : isInspection ? GetStringTable(CharacterSelectUI36)
            : GetStringTable(CharacterSelectUI29, banStartTime.Year, banStartTime.Month, banStartTime.Day, dispBanLv) + "\n\n"
                + LineFor(CharacterSelectUI32, banLostHour) + LineFor(CharacterSelectUI33, banTradeLostHour)
                + (isBanAccountMove ? GetStringTable(CharacterSelectUI34) + "\n" : "");
    }

    static string LineFor(TableData line, int hours) => hours == 0 ? ""
        : GetStringTable(line, hours < 0 ? GetStringTable(CharacterSelectUI30) : GetStringTable(CharacterSelectUI31, hours)) + "\n";
}
