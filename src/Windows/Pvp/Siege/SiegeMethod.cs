using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM.Siege;

/// <summary>What several windows begin: founding an alliance, and the way to the camp.</summary>
public static class SiegeMethod
{
    /// <summary>Founds an alliance, if the player means it. Calls back with whether there is one now.</summary>
    public static IEnumerator CreateAlliance(Action<bool>? callback = null)
    {
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(SiegeMenuUI59), GetStringTable(SiegeMenuUI60));
        if (!isMeant)
        {
            callback?.Invoke(false);
            yield break;
        }
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.SiegeMakeAlliance(answer => result = answer));
        var isFounded = result == ServerApiResult.GAMEAPIRESULT_OK;
        yield return isFounded ? OkDialog.Tell(SiegeMenuUI61, SiegeMenuUI62)
            : OkDialog.Create(null, GetStringTable(SiegeMenuUI63), GuildRefusal.Text(result, GetStringTable(SiegeMenuUI64)));
        callback?.Invoke(isFounded);
    }

    /// <summary>Goes to the camp between the forts, if the player wants to.</summary>
    public static IEnumerator GoEntranceTask()
    {
        var isGoing = false;
        yield return YesNoDialog.Create(yes => isGoing = yes, GetStringTable(SiegeMenuUI14), GetStringTable(GameConstants.fightsElsewhere ? ConnectWorldSelectUI6 : SiegeMenuUI15));
        if (isGoing)
            CommonApi.MapChange(FieldSpecialElement.SystemFieldSiegeReception.fieldId);
    }
}
