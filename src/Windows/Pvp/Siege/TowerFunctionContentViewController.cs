using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM.Siege;

/// <summary>
/// Lets the player fight for a fort, or visit one of the player's alliance. The server decides; the checks here only explain a refusal.
/// </summary>
public sealed class TowerFunctionContentViewController : TowerContentViewController
{
    /// <summary>Seconds to wait for the change of map. If it has not begun by then, the server has refused.</summary>
    const double Patience = 5;

    static DateTime Now => SceneManager.serverTimeManager.EmulationTime;

    protected override bool leadsThere => true;

    protected override void OnTowerCell(SiegeData.TowerContents contents)
    {
        StartTask(taskBlockGroup.Alone(() => FortsSelectTask(data.inSession, contents)));
    }

    IEnumerator FortsSelectTask(bool isInSession, SiegeData.TowerContents fort)
    {
        if (isInSession && data.npcElement?.npcType != NPCType.SiegePreparation)
        {
            yield return SiegeMethod.GoEntranceTask();
            frameWindowController.ShutDown_Public();
            yield break;
        }
        string? refusal = null;
        yield return isInSession ? JoinTowerCheckTask(text => refusal = text, fort, 0) : MoveTowerCheckTask(text => refusal = text, fort);
        if (refusal is not null)
        {
            yield return OkDialog.Create(null, "", refusal);
            yield break;
        }
        var fieldNo = isInSession && !fort.isOwnOwner ? fort.element.fort_field_no[0] : 0;
        if (fieldNo == 0)
            yield return SelectFortsFieldTask(no => fieldNo = no, isInSession ? fort.element.fort_field_no : fort.element.released_field_no);
        if (fieldNo == 0)
            yield break;
        var isMeant = false;
        var question = GetStringTable(GameConstants.fightsElsewhere ? ConnectWorldSelectUI8 : SiegeMenuUI48, fort.element.fort_name);
        if (isInSession)
            yield return PlaceAtStake.Find(place => question += $"\n\n{place}");
        yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(SiegeMenuUI47), question);
        if (!isMeant)
            yield break;
        GuildInfoGetRespons? guild = null;
        yield return CommonUtilBase.WhileConnecting(data.GuildInfo(reply => guild = reply, 0, forceUpdate: true));
        if (guild is not { info.guild_no: > 0 })
        {
            yield return OkDialog.Tell(SiegeMenuUI50, SiegeMenuUI51);
            yield break;
        }
        if (isInSession)
            yield return JoinTowerCheckTask(text => refusal = text, fort, fieldNo);
        if (refusal is not null)
        {
            yield return OkDialog.Create(null, "", refusal);
            yield break;
        }
        CommonApi.MapChange(fieldNo);
        yield return new RealSeconds(Patience);
        if (NetManager.inst is { isLoginWorking: false, reloginState: NetManager.ReloginState.Observe })
            yield return OkDialog.Tell(SiegeMenuUI49);
    }

    /// <summary>Checks whether the player may fight for a fort. Calls back with the reason against it, or with null.</summary>
    /// <param name="dst">Receives the reason.</param>
    /// <param name="towerContents">Fort as shown in the list, which may be outdated.</param>
    /// <param name="targetFieldNo">Map that the player wants to enter; 0 if it is not chosen yet.</param>
    IEnumerator JoinTowerCheckTask(Action<string?> dst, SiegeData.TowerContents towerContents, int targetFieldNo)
    {
        List<SiegeData.TowerContents> forts = [];
        SiegeGetAllianceInfoResponse? alliance = null;
        yield return CommonUtilBase.WhileConnecting(Load());
        // A fort that is missing from the new list is refused as closed.
        dst(forts.Find(other => other.element == towerContents.element) is { } fort
            ? GetRefusal(fort, alliance?.info.forts_type ?? SiegeFortsElement.FortsType.Normal, targetFieldNo) : GetStringTable(SiegeMenuUI53));

        IEnumerator Load()
        {
            yield return data.GetTowerrContentsTask(found => forts = found, forceUpdate: true);
            yield return data.LoadJoinDates();
            yield return data.AllianceInfo(reply => alliance = reply, 0);
            yield return SceneManager.serverTimeManager.UpdateSeverTimeChace();
        }
    }

    string? GetRefusal(SiegeData.TowerContents fort, SiegeFortsElement.FortsType ownType, int targetFieldNo)
    {
        var row = fort.element;
        var siege = data.siegeTimeTableElement;
        if (siege is null || Now < siege.start || siege.end.AddMinutes(-SiegeData.nonEntryTime) < Now)
            return GetStringTable(SiegeMenuUI53);
        if (data.wait is { } wait)
            return TextOf(wait, isForBattle: true);
        if (row.fortsType == SiegeFortsElement.FortsType.Advance && ownType != SiegeFortsElement.FortsType.Advance)
            return GetStringTable(SiegeMenuUI89, row.fort_name);
        if (GlobalResources.instance.siegeFortsData.hasAdvanceTower && row.fortsType == SiegeFortsElement.FortsType.Normal && ownType != SiegeFortsElement.FortsType.Normal)
            return GetStringTable(SiegeMenuUI90, row.fort_name);
        if (targetFieldNo != 0 && targetFieldNo != row.fort_field_no[0] && fort.isOtherOwner)
            return GetStringTable(SiegeMenuUI87, row.fort_name);
        var interval = SiegeData.resiegeIntervalTime;
        var elapsed = Now - CommonUtilBase.GetTimeOnLocale(fort.fortInfo.owner_change_time);
        return elapsed.TotalSeconds < interval ? GetStringTable(SiegeMenuUI85, interval, Math.Max((int)(interval - elapsed.TotalSeconds), 0)) : null;
    }

    /// <summary>Checks whether the player may visit a fort. Calls back only if there is a reason against it.</summary>
    IEnumerator MoveTowerCheckTask(Action<string?> dst, SiegeData.TowerContents fort)
    {
        if (!fort.isOwnOwner)
        {
            dst(GetStringTable(fort.isOtherOwner ? SiegeMenuUI72 : SiegeMenuUI69));
            yield break;
        }
        yield return CommonUtilBase.WhileConnecting(data.LoadJoinDates());
        if (data.wait is { } wait)
            dst(TextOf(wait, isForBattle: false));
    }

    /// <summary>Lets the player choose between the maps of a fort. Does not call back if they cancel.</summary>
    static IEnumerator SelectFortsFieldTask(Action<int> dst, int[] fieldNos)
    {
        var fields = Array.FindAll(fieldNos, no => no > 0);
        if (fields.Length < 2)
        {
            dst(fields.FirstOrDefault());
            yield break;
        }
        var chosen = -1;
        yield return SelectValueDialog.Create((index, isChosen) => chosen = isChosen ? index : -1, "", GetStringTable(SiegeMenuUI47),
            fields.Select(no => GlobalResources.instance.fieldData.Find(no)?.field_jname ?? ""));
        if (chosen >= 0)
            dst(fields[chosen]);
    }
}
