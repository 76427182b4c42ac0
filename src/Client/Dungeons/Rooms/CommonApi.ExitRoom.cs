/*
 * Leaving runs as a coroutine that hides the main UI, waits for the answer, then changes the map
 * to the PvP reception or along the way back from the last room entered.
 */
using System.Collections;
using static StringTable.TableData;

public partial class CommonApi
{
    /// <summary>Asks the player whether to leave the current room, and leaves it if the player agrees.</summary>
    public static void ExitRoomStart() => StartCoroutine(ExitRoomTask());

    static IEnumerator ExitRoomTask()
    {
        var field = GlobalResources.instance.fieldData.Find(NetManager.inst.channelFieldNo);
        // The first match wins, so a field with both flags gets the random dungeon's text; a null
        // field gets an empty message.
        var message = field switch
        {
            { is_random_dungeon: true } => StringTable.GetStringTable(MainMenuManagerUI4),
            { is_non_rule_map: true } => StringTable.GetStringTable(MainMenuManagerUI5),
            _ => "",
        };
        var showMainUI = UIManager.HideMainUI();
        try
        {
            // Stays false unless the dialog answers yes, so without an answer the player stays.
            var isLeaving = false;
            yield return YesNoDialog.Create(answer => isLeaving = answer, StringTable.GetStringTable(MainMenuManagerUI3), message);
            if (!isLeaving)
                yield break;
            // A null field fails this pattern too and takes the way back.
            if (field is { field_rule: FieldVsRule.PvP })
                MapchangeRandomPos(FieldSpecialElement.SystemFieldNonRulePvpReception.fieldId, PvController.PV_RETURN_CENTER_POS);
            else
            {
                var (place, entrance) = NetManager.inst.lastEnteredInfo.WayBack(GameConstants.GetDungeonEntranceNo());
                MapChange(place, entrance);
            }
            UIManager.DestroyExitButton();
        }
        finally
        {
            // Also runs after the "yield break" above, so declining restores the main UI.
            showMainUI();
        }
    }
}
