using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;
using static StringTable;

/// <summary>
/// Lets the player choose a channel, which is one of several parallel copies of a map. Before the login, the player can also choose a
/// world. The object exists until the choice is made.
/// </summary>
public sealed class ChannelSelectControl : UIPanelControl
{
    const int FullLoad = 100;

    ChannelSelectWindow? window;
    int charaNo;
    PlayerInfo playerInfo;

    /// <summary>Callback with true if the player has chosen a channel, false if they have cancelled.</summary>
    public Action<bool>? destAction { get; set; }

    public static bool isWorldSelect => PlannerSetting.instance.enableInternationalServer;

    public static ChannelSelectControl ExecInTitle(PlayerInfo playerInfo) => Exec(control => control.ExecInTitleInternal(playerInfo));

    public static ChannelSelectControl ExecInGame(int charaNo, int fieldNo, int channelNo) =>
        Exec(control => control.ExecInGameInternal(charaNo, fieldNo, channelNo));

    /// <summary>
    /// Map that the character enters at the login. Maps that can only be entered from other maps are replaced by the lobby.
    /// </summary>
    public static int GetLoginFieldNo(int nowFieldNo) =>
        nowFieldNo is > 0 and < FieldElement.FirstPrivateNo && GlobalResources.instance.fieldData.Find(nowFieldNo) is { field_rule: FieldVsRule.PvM }
            ? nowFieldNo
            : FieldSpecialElement.SystemFieldLoby.fieldId;

    static ChannelSelectControl Exec(Func<ChannelSelectControl, IEnumerator> task)
    {
        var control = new SceneObject("ChannelSelect").Add<ChannelSelectControl>();
        control.StartTask(() => task(control));
        return control;
    }

    IEnumerator ExecInTitleInternal(PlayerInfo playerInfo)
    {
        this.playerInfo = playerInfo;
        charaNo = playerInfo.PlayerNo;
        var field = GetLoginFieldNo(playerInfo.mapNo);
        var worlds = WorldsFor(field);
        CommonUtilBase.CreateConnectDialog();
        for (var i = 0; i < worlds.Length; i++)
            yield return FetchChannels(worlds[i].groupNo, field, infos => worlds[i].infos = infos);
        CommonUtilBase.DeleteConnectDialog();
        OpenWindow(OnSelectInTitle, fromTitle: true, -1, worlds);
    }

    IEnumerator ExecInGameInternal(int charaNo, int fieldNo, int channelNo)
    {
        this.charaNo = charaNo;
        var world = Home;
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetMobfieldInfoStart(infos => world.infos = infos, fieldNo));
        world.infos = OrRecovery(world.infos);
        OpenWindow(OnSelectInGame, fromTitle: false, channelNo, [world]);
    }

    void OpenWindow(Action<int, MobfieldInfo> select, bool fromTitle, int nowChannelNo, WorldAndChannel[] worlds)
    {
        window = ChannelSelectWindow.Create();
        window.onClickOkay.Add(select);
        window.onClickClose.Add(OnCancel);
        window.SetInfo(new()
        {
            fromTitle = fromTitle, worldSelect = isWorldSelect, nowChannelNo = nowChannelNo, worldChannels = worlds,
            prevSelectGroupNo = CommonApi.LoadLastLoginServer(charaNo, 0), prevSelectChannelNo = CommonApi.LoadLastLoginChannel(charaNo, 0),
        });
    }

    void OnSelectInTitle(int serverNo, MobfieldInfo info) => StartTask(() => TakeChannel(serverNo, info));

    // Logs in on the chosen channel, unless it has become full while the player was choosing.
    IEnumerator TakeChannel(int serverNo, MobfieldInfo info)
    {
        MobfieldInfo[] now = [];
        yield return CommonUtilBase.WhileConnecting(FetchChannels(serverNo, info.field_no, infos => now = infos));
        if (Array.Exists(now, entry => entry.channel == info.channel && entry.connection_status_percent >= FullLoad))
        {
            yield return OkDialog.Tell(ChannelSelectUI10, ChannelSelectUI9);
            yield break;
        }
        CommonApi.SaveLastLoginServer(charaNo, serverNo);
        CommonApi.SaveLastLoginChannel(charaNo, info.channel);
        NetManager.inst.StartLogin(playerInfo, isLogin: true, isTitleLogin: true, info.channel, info.field_no, isCheckAppVersion: true);
        Finish(true);
    }

    void OnSelectInGame(int serverNo, MobfieldInfo info)
    {
        NetManager.inst.StartTask(NetManager.inst.ChannelChange(info.channel));
        Finish(true);
    }

    void OnCancel()
    {
        if (!isBusy)
            Finish(false);
    }

    void Finish(bool isTaken)
    {
        destAction?.Invoke(isTaken);
        Object.Destroy();
    }

    protected override void OnDestroy()
    {
        if (window.Exists())
            window.Object.Destroy();
    }

    [ModuleInitializer]
    internal static void AddToMenu() => MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.CHANNEL, () =>
    {
        UIManager.MainUIVisible = false;
        var control = ExecInGame(PlayerController.inst.playerNo, NetManager.inst.channelFieldNo, NetManager.inst.channelNo);
        control.destAction = isTaken => UIManager.MainUIVisible |= !isTaken;
        return control.Object;
    });

    /// <summary>A world, and the channels of a map in that world.</summary>
    public struct WorldAndChannel
    {
        public int groupNo;
        public string? worldName;
        public MobfieldInfo[]? infos;
    }

    // Worlds from which the player can choose. Some maps exist only in a world that is shared by the players of all server groups.

    static WorldAndChannel Home => new() { groupNo = NetManager.originServerGroupNo, worldName = GetStringTable(ConnectWorldSelectUI3) };

    static WorldAndChannel[] WorldsFor(int fieldNo)
    {
        if (!isWorldSelect)
            return [Home];
        var shared = new WorldAndChannel { groupNo = GameConstants.internationalServerGroupNo, worldName = GetStringTable(ConnectWorldSelectUI2) };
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
        dst(OrRecovery(infos));
    }

    // If the channels are unknown, a default map is offered, so that the player can start anyway.
    static MobfieldInfo[] OrRecovery(MobfieldInfo[]? infos) => infos is { Length: > 0 } ? infos
        : [new() { field_no = GlobalResources.instance.constData.recoveryFieldNo, channel = 1 }];
}
