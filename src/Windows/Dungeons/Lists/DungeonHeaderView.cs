/*
 * Writes level, DP and power into three labels and repeats this at each status update of the
 * player. UpdateHeaderText reads the current status itself and keeps nothing between calls, so
 * owners may also call it directly to fill the labels before an update arrives.
 */
using SystemExtension.GameNumber;
using static StringTable.TableData;

namespace GELM.Dungeon;

/// <summary>The player's level, DP (adventure points) and power, above a list of dungeons.</summary>
public sealed class DungeonHeaderView : Component
{
    [Bound] Text _levelText = null!, _dpText = null!, _inspectionText = null!;

    protected override void OnCreate() => Follow(PlayerController.inst.playerStatus.onStatusUpdate, (_, _) => UpdateHeaderText());

    public void UpdateHeaderText()
    {
        var status = PlayerController.inst.playerStatus;
        _levelText.Value = $"Lv{status.level.LvText()}";
        _dpText.Value = $"{StringTable.GetStringTable(ParamName_DP)}: {status.currentDp.DpText()}/{status.maxDp.DpText()}";
        _inspectionText.Value = $"{StringTable.GetStringTable(ParamName_Inspection)}: {status.Inspection.CpText()}";
    }
}
