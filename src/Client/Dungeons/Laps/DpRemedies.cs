using System.Collections;
using static ServerApiResult;

namespace GELM.Dungeon;

/// <summary>
/// Uses items that restore DP (the points that dungeons cost), one type after the other, and shows the player a message about it.
/// </summary>
public static class DpRemedies
{
    /// <summary>
    /// Restores the DP that the player lacks for one run of a dungeon. The callback receives true if the player can now pay for the run.
    /// </summary>
    public static IEnumerator RestoreForOne(Action<bool> isRestored, DungeonData model, DungeonElement dungeon, JoinMode joinMode)
    {
        PlayBudget? budget = null;
        yield return model.Budget(found => budget = found, dungeon, META.GetCost(dungeon, joinMode));
        if (budget?.LimitTo(1).count == 1)
            yield return Use(isRestored, budget.RemediesFor(1));
        else
            isRestored(false);
    }

    static IEnumerator Use(Action<bool> isRestored, IEnumerable<ItemCountPair> remedies)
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
