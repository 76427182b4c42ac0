using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

namespace GELM.OfficialTournament;

/// <summary>Finds an opponent for the own team and leads into the battle.</summary>
public sealed class MatchingWindow : UIPanel
{
    [Bound] Text _titleLabel = null!, _ruleText = null!, _progressText = null!, _cancelButtonLabel = null!, _closeButtonLabel = null!, _okButtonLabel = null!;
    [Bound] SceneObject _progress = null!;
    [Bound] Button _cancelButton = null!, _closeButton = null!, _okButton = null!;

    TournamentData tournamentData = null!;
    Look look;

    enum Look { Waiting, Searching, Entering }

    public static MatchingWindow Create(TournamentData data)
    {
        var window = UIUtil.CreatePanelUI<MatchingWindow>(Meta.LoadPrefabPath("MatchingWindowView"), CanvasManager.Layer.SceneUI);
        window.tournamentData = data;
        if (data.currentPvRulesElement is { } rule)
            window._ruleText.Value = GetStringTable(OfficialPvPRoomUI11, rule.team_max_num, rule.join_team_max);
        return window;
    }

    // Leaving gives the place free.
    public override bool OnBackKey()
    {
        if (look == Look.Waiting)
            Object.Destroy();
        else if (look == Look.Searching)
            OnClickCancel();
        return true;
    }

    public override void SelectFirstObject() => (look == Look.Searching ? _cancelButton : _okButton).Select();
    public override void SelectCancelObject() => (look == Look.Searching ? _cancelButton : _closeButton).Select();

    protected override void OnCreate()
    {
        UIManager.AddDeleteUIObject(Object, false);
        _titleLabel.Value = GetStringTable(OfficialTournamentMatchingUI1);
        _progressText.Value = GetStringTable(OfficialTournamentMatchingUI3);
        _cancelButtonLabel.Value = GetStringTable(CancelUI1);
        _closeButtonLabel.Value = GetStringTable(TableData.CloseUI1);
        _okButtonLabel.Value = GetStringTable(Common_Execute_Title);
        _okButton.OnClick.Add(() => StartTask(OnClickMatchingInternal()));
        _closeButton.OnClick.Add(() => OnBackKey());
        _cancelButton.OnClick.Add(OnClickCancel);
        Show(Look.Waiting);
    }

    void Show(Look next)
    {
        look = next;
        var isWaiting = look == Look.Waiting;
        _okButton.Object.Active = isWaiting;
        _closeButton.Object.Active = isWaiting;
        _cancelButton.Object.Active = look == Look.Searching;
        _progress.Active = look != Look.Waiting;
        CanvasManager.instance.LeadTo(look == Look.Searching ? _cancelButton : _okButton);
    }

    void OnClickCancel()
    {
        StopAllTasks();
        StartTask(Cancel());

        IEnumerator Cancel()
        {
            yield return CommonUtilBase.WhileConnecting(RoomClear());
            Show(Look.Waiting);
        }
    }

    IEnumerator OnClickMatchingInternal()
    {
        Show(Look.Searching);
        var room = 0L;
        yield return Matching(found => room = found);
        if (room != 0)
        {
            Show(Look.Entering);
            UISoundManager.PlaySound(UISoundManager.SoundType.Notice);
            CommonApi.PvpEnterMap(room);
            yield return new RealSeconds(GameConstants.TravelPatience);
            yield return new Until(() => !NetManager.inst.isLoginWorking);
        }
        yield return RoomClear();
        yield return OkDialog.Tell(OfficialTournamentMatchingUI1, OfficialTournamentMatchingUI4);
        Show(Look.Waiting);
    }

    // A search that was stopped may have got a place of which this window has not heard.
    IEnumerator RoomClear()
    {
        var held = 0L;
        yield return tournamentData.RoomList(list => held = list?.reserve_map_uid ?? 0, forceUpdate: true);
        if (held != 0)
            yield return CommonApi.PvpCancelStart(_ => { }, held);
    }

    // First the battle to which the own team has gone already, then one that somebody else has opened, and at last a new one.

    OfficialPvpTeamdata myTeam;

    /// <summary>Calls back with the battle once somebody else has come there, too.</summary>
    IEnumerator Matching(Action<long> dst)
    {
        yield return tournamentData.MyTeamInfo(team => myTeam = team?.infoS ?? default);
        PvpRoomInfo[] rooms = [];
        yield return tournamentData.RoomList(list => rooms = Array.FindAll(list?.infoS ?? [], IsMeant), forceUpdate: true);
        var room = 0L;
        foreach (var candidate in rooms)
        {
            var isOwn = false;
            if (room == 0)
                yield return tournamentData.RoomDetail(reply => isOwn = reply?.info is { } detail && HasPlaceBesideOwnTeam(detail), candidate.room_uid, forceUpdate: true);
            if (isOwn)
                room = candidate.room_uid;
        }
        if (room == 0)
            room = Array.Find(rooms, IsOpen).room_uid;
        if (room == 0)
        {
            var isOpened = false;
            yield return tournamentData.CreateRoom(answer => isOpened = answer == GAMEAPIRESULT_OK);
            if (isOpened)
                yield return tournamentData.RoomList(list => room = list?.reserve_map_uid ?? 0, forceUpdate: true);
        }
        if (room == 0)
            yield break;
        var hasPlace = false;
        yield return CommonApi.PvpReserveStart(answer => hasPlace = answer == GAMEAPIRESULT_OK, room);
        for (var tries = 0; hasPlace && tries <= Meta.matchingCheckTryCount; tries++)
        {
            var isConfirm = false;
            yield return tournamentData.RoomDetail(reply => isConfirm = reply?.info is { } detail && HasOpponent(detail), room, forceUpdate: true);
            if (isConfirm)
            {
                dst(room);
                yield break;
            }
            yield return new RealSeconds(Meta.matchingCheckInterval);
        }
    }

    // Nobody gets a place in a battle that has begun.
    bool IsMeant(PvpRoomInfo room) => room.rule == tournamentData.fieldVsRule && room.mission_no == tournamentData.pvpElement.tournament_no && room.waitTime_sec > 0;

    bool IsOpen(PvpRoomInfo room) => room.waitTime_sec + room.rest_time_sec >= Meta.matchingRoomRemainTime
        && room.team_amount >= 2 && room.team_amount <= tournamentData.currentPvRulesElement?.join_team_max;

    bool HasPlaceBesideOwnTeam(PvpRoomDetailInfo room)
    {
        var own = Array.Find(room.teamInfoS ?? [], team => team.guild_no > 0 && team.guild_no == myTeam.team_no);
        return own.guild_no > 0 && (room.playerInfoS ?? []).Count(player => player.team_type == own.team_type) < tournamentData.currentPvRulesElement?.team_max_num;
    }

    bool HasOpponent(PvpRoomDetailInfo room)
    {
        var own = Array.Find(room.teamInfoS ?? [], team => team.guild_no == myTeam.team_no);
        return Array.Exists(room.playerInfoS ?? [], player => player.team_type != own.team_type);
    }
}
