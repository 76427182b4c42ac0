using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM.Siege;

/// <summary>Actions shared by several windows about sieges: founding an alliance, and going to the camp between the forts.</summary>
public static class SiegeMethod
{
    /// <summary>Asks whether to found an alliance, and does so. The callback receives true if it was founded.</summary>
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

    /// <summary>Asks whether to go to the camp between the forts, and takes the player there.</summary>
    public static IEnumerator GoEntranceTask()
    {
        var isGoing = false;
        yield return YesNoDialog.Create(yes => isGoing = yes, GetStringTable(SiegeMenuUI14), GetStringTable(GameConstants.fightsElsewhere ? ConnectWorldSelectUI6 : SiegeMenuUI15));
        if (isGoing)
            CommonApi.MapChange(FieldSpecialElement.SystemFieldSiegeReception.fieldId);
    }
}
