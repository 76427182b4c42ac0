using System.Collections;
using static ServerApiResult;

namespace GELM.Dungeon;

/// <summary>Uses what restores DP, one kind after the other, and tells the player of it.</summary>
public static class DpRemedies
{
    /// <param name="isRestored">Whether all of it could be used.</param>
    /// <param name="remedies">What is used.</param>
    public static IEnumerator Use(Action<bool> isRestored, IEnumerable<ItemCountPair> remedies)
    {
        var result = GAMEAPIRESULT_OK;
        foreach (var remedy in remedies)
        {
            result = GAMEAPIRESULT_FAIL;
            yield return Morvik.ServerAPI.DpRecover(answer => result = answer, remedy.itemNo, remedy.count, ignoreLock: false);
            if (result != GAMEAPIRESULT_OK)
                break;
            InformTextWindow.ShowText(StringTable.GetStringTable(StringTable.TableData.ShortcutItemUseUI6, remedy.itemElement?.fullName, remedy.count));
        }
        isRestored(result == GAMEAPIRESULT_OK);
    }
}
