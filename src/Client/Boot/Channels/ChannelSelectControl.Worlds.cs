/*
 * Determines the worlds on offer for a field and fetches the channels of that field in one world.
 * FetchChannels switches the current server when worlds can be selected, so fetches for several
 * worlds must run one after another.
 */
using System.Collections;
using static StringTable;
using static StringTable.TableData;

// Some fields belong to a world that the players of all groups share.
public sealed partial class ChannelSelectControl
{
    static WorldAndChannel Home => new() { groupNo = NetManager.originServerGroupNo, worldName = GetStringTable(ConnectWorldSelectUI3) };

    static WorldAndChannel[] WorldsFor(int fieldNo)
    {
        if (!isWorldSelect)
            return [Home];
        var shared = new WorldAndChannel { groupNo = GameConstants.internationalServerGroupNo, worldName = GetStringTable(ConnectWorldSelectUI2) };
        // Such a field offers only the shared world, unless the platform data sets
        // ForceSelectInternationalServer. Missing platform data counts as not set, because the
        // negated pattern also matches null.
        var isSharedOnly = GlobalResources.instance.fieldData.IsInternationalSpecialMap(fieldNo)
            && MorvikSetting.Instance.GetDataOnPlatform() is not { ForceSelectInternationalServer: true };
        return isSharedOnly ? [shared] : [Home, shared];
    }

    static IEnumerator FetchChannels(int groupNo, int fieldNo, Action<MobfieldInfo[]> dst)
    {
        if (isWorldSelect)
            CommonApi.OverWriteCurrentServerInfo(groupNo);
        MobfieldInfo[]? infos = null;
        yield return NetManager.inst.StartAuth();
        yield return CommonApi.GetMobfieldInfoStart(answer => infos = answer, fieldNo);
        NetManager.inst.EndAuth();
        // A null or empty answer becomes a single entry with channel 1, so dst receives at least
        // one channel.
        dst(OrRecovery(infos));
    }

    // A place to begin is offered even when nobody knows the channels.
    static MobfieldInfo[] OrRecovery(MobfieldInfo[]? infos) => infos is { Length: > 0 } ? infos
        : [new() { field_no = GlobalResources.instance.constData.GetValue("RecoveryFieldNo", 10002), channel = 1 }];
}
