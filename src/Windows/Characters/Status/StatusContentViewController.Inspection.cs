/*
 * Merges the server's flag for other players and the local setting for the player into one choice
 * of three, and writes a new choice back to the setting, then to the server, and then to the main
 * window.
 */
using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static StringTable.TableData;
using static StringTable;

// Setting for who may see the character's stats.
public partial class StatusContentViewController
{
    /// <summary>Visibility of the character's stats: 0 for everybody, 1 for the player alone, 2 for nobody.</summary>
    public int inspectionDispType { get; private set; }

    bool inspectionDispOther => inspectionDispType == 0;
    bool inspectionDispSelf => inspectionDispType < 2;

    void ShowInspection(ChrStatResponsePacket status)
    {
        inspectionDispType = status.inspectionDisplay ? 0 : CharacterConfig.combatPotentialShow ? 1 : 2;
        var choice = contentView.inspectionReleaseTypeDropdown;
        // This runs on every SetContent, so the old handler must go, or one choice would be sent
        // several times.
        choice.OnValueChanged.Clear();
        choice.ClearOptions();
        // The order must match the numbers of inspectionDispType, because the chosen index is
        // stored there.
        choice.AddOptions([GetStringTable(StatusMainUI33), GetStringTable(StatusMainUI37), GetStringTable(StatusMainUI34)]);
        choice.SetSilently(inspectionDispType);
        choice.OnValueChanged.Add(chosen =>
        {
            inspectionDispType = chosen;
            StartTask(OnInspectionDropDown());
        });
    }

    IEnumerator OnInspectionDropDown()
    {
        CharacterConfig.combatPotentialShow = inspectionDispSelf;
        yield return CommonUtilBase.WhileConnecting(CommonApi.ChangeInspectionDisplayEnabledStart(_ => { }, inspectionDispOther));
        UIManager.inst.mainUI?.UpdateShowCombatPotential(inspectionDispSelf);
    }
}
