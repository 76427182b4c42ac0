/*
 * Fetches the numbered sets of the shortcut bar from the server and makes one of them the current
 * set. CreateShortcutGroupInfos builds the list to choose from. LoadShortcutTask takes an entry of
 * it, asks the player if requested, sends its pages under the number of the current bar and, once
 * the server has accepted them, lets Take update the list and the running bar. The tasks are
 * coroutines, so results arrive through callbacks.
 */
using System.Collections;
using static GameConstants;
using static PacketShortcut;
using static StringTable.TableData;

/// <summary>Loads saved sets of the shortcut bar, and applies them to the bar.</summary>
public static class ShortcutEditUtil
{
    /// <summary>Highest number of a saved set. The first numbers are reserved for the current shortcut bars.</summary>
    public static int shortcutGroupMax => GlobalResources.instance.constData.shortcutGroupSaveMax;
    /// <summary>
    /// With a maximum of 10 and 3 reserved numbers, 7 sets remain. The lower limit matters because
    /// Enumerable.Range throws on a negative count.
    /// </summary>
    public static int editShortcutGroupMax => Math.Max(0, shortcutGroupMax - SHORTCUT_GROUP_SYSTEM_RESERVED);

    public sealed record ShortcutGroupInfos(ShortcutAllGroupInfoRsponsePacket? resPacket, GroupInfo[] editShortcutGroups)
    {
        /// <summary>All sets that are saved on the server, including the current shortcut bars.</summary>
        public GroupInfo[]? savedShortcutGroups => resPacket?.groupS;
    }

    /// <summary>Gets all sets. Sets that were never saved are empty.</summary>
    public static IEnumerator CreateShortcutGroupInfos(Action<ShortcutGroupInfos>? callBack)
    {
        ShortcutAllGroupInfoRsponsePacket? stored = null;
        yield return CommonApi.GetShortcutAllGroupInfoStart(reply => stored = reply);
        // The index decides the set number, so gaps are filled with empty sets. Without a reply,
        // stored is null and all entries are empty.
        callBack?.Invoke(new(stored, [.. Enumerable.Range(0, editShortcutGroupMax).Select(index => Find(stored?.groupS, NumberOf(index)) ?? Empty(index))]));
    }

    /// <summary>
    /// Applies a saved set to the shortcut bar. The callback receives whether this was attempted, and the server's result.
    /// </summary>
    public static IEnumerator LoadShortcutTask(Action<(bool, ServerApiResult)>? callBack, int index, ShortcutGroupInfos? groupInfos, bool isDisplayDialog)
    {
        if (groupInfos is null || index < 0 || index >= groupInfos.editShortcutGroups.Length)
        {
            // Only the false counts here: nothing was sent, so the result is a mere filler.
            callBack?.Invoke((false, default));
            yield break;
        }
        yield return LoadShortcutTask(callBack, groupInfos.editShortcutGroups[index], groupInfos.savedShortcutGroups, isDisplayDialog);
    }

    public static IEnumerator LoadShortcutTask(Action<(bool, ServerApiResult)>? callBack, GroupInfo groupInfo, GroupInfo[]? savedShortcutGroups, bool isDisplayDialog)
    {
        var isWanted = true;
        if (isDisplayDialog)
            yield return YesNoDialog.Create(yes => isWanted = yes, Say(ShortcutSaveUI10), Say(ShortcutSaveUI11, groupInfo.group_set_name));
        if (!isWanted)
        {
            callBack?.Invoke((false, default));
            yield break;
        }
        // Keeps the number and name of the current bar and exchanges only its pages, so the server
        // stores them as the current set.
        var now = Find(savedShortcutGroups, CURRENT_SKILL_SHORTCUT_GROUP_NO) ?? new() { group_set_no = CURRENT_SKILL_SHORTCUT_GROUP_NO, group_set_name = "" };
        now.pageS = groupInfo.pageS;
        // Counts as failed until a reply says otherwise, so a missing bag is reported as a failure
        // too.
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        if (isDisplayDialog)
            CommonUtilBase.CreateConnectDialog();
        // The finally block closes the connection dialog even if a request throws.
        try
        {
            // Requests the bag's current contents first, because all items of the set would otherwise be lost.
            InventoryListResponsePacket.Bag[]? bag = null;
            yield return CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag);
            if (bag is not null)
                yield return CommonApi.GetShortcutGroupUpdateStart(reply => result = reply.result, now);
            // The bag can't be null here, because the result becomes OK only through the update
            // request, which is skipped without a bag.
            if (result == ServerApiResult.GAMEAPIRESULT_OK)
                yield return Take(now, savedShortcutGroups, bag!);
        }
        finally
        {
            if (isDisplayDialog)
                CommonUtilBase.DeleteConnectDialog();
        }
        if (isDisplayDialog)
            yield return OkDialog.Create(null, Say(ShortcutSaveUI10),
                Say(result == ServerApiResult.GAMEAPIRESULT_OK ? ShortcutSaveUI12 : ShortcutSaveUI13, groupInfo.group_set_name));
        callBack?.Invoke((true, result));
    }

    static IEnumerator Take(GroupInfo set, GroupInfo[]? savedShortcutGroups, InventoryListResponsePacket.Bag[] bag)
    {
        // Replaces the entry in the array that was passed in, so that the list matches the server.
        // A set that is not in the array is not added.
        if (savedShortcutGroups is not null && Array.FindIndex(savedShortcutGroups, saved => saved.group_set_no == set.group_set_no) is >= 0 and var at)
            savedShortcutGroups[at] = set;
        if (ShortCutManager.m_inst is not { } bar)
            yield break;
        bar.SetShortcutData(bag, set);
        yield return bar.ShortcutSkillSyncLevel();
        yield return bar.ShortcutSkillLearningCheck(bag);
    }

    /// <summary>
    /// With 3 reserved numbers, index 0 is set 4 and index 6 is set 10.
    /// </summary>
    static int NumberOf(int index) => SHORTCUT_GROUP_SYSTEM_RESERVED + index + 1;

    static GroupInfo? Find(GroupInfo[]? sets, int number) =>
        sets is not null && Array.FindIndex(sets, set => set.group_set_no == number) is >= 0 and var at ? sets[at] : null;

    /// <summary>
    /// The name counts from 1 and leaves out the reserved numbers, so set 4 in that example is
    /// named with 1.
    /// </summary>
    static GroupInfo Empty(int index)
    {
        var set = ShortCutManager.ConvertToGroupInfo(NumberOf(index), ShortcutGroup.CreateNormalShortcut());
        set.group_set_name = Say(ShortcutSaveUI2, index + 1);
        return set;
    }

    static string Say(StringTable.TableData key, params object?[] args) => StringTable.GetStringTable(key, args);
}
