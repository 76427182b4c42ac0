using System.Collections;
using static ServerApiResult;

namespace GELM.Dungeon;

/// <summary>Uses items that restore DP, one kind after the other, and tells the player about it.</summary>
public static class DpRemedies
{
    /// <summary>Restores the DP that the player lacks for one round. Calls back with whether the round can be paid now.</summary>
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
