using System.Collections;
using static StringTable.TableData;

// States of a battle, from waiting for opponents to the fight.
public partial class PvController
{
    const int LeastGuilds = 2, LeastGuildPlayers = 10, LeastMembers = 2;
    const float TimeToRead = 3, TimeToStart = 1;

    /// <summary>Value for the type of network connection in the server's log; desktop computers always use this one.</summary>
    const int ReachedByLan = 2;

    PvpCountPanel? countPanel;
    PvpCountDetailPanel? countDetailPanel;
    List<TeamRank> teamRankList = [];

    protected override SceneObject? countObj => countPanel.Exists() ? countPanel.Object : null;
    protected override Text? countLabel => countPanel?._countLabel;
    protected override Text? countCaption => countPanel?._captionText;

    /// <summary>Whether the player may leave the battle. In some battles, players must stay until the end.</summary>
    protected virtual bool MayLeave => isWatching || !IsSport && (state != PvState.Playing || !IsEvent);

    /// <summary>Whether the creator of the room starts the battle, instead of the server.</summary>
    protected virtual bool isStartedByMaker => !IsSport && !IsLeague;

    bool IsEvent => Constants.eventPvpId is > 0 and var id && id == myRoomDetailInfo.any_master_id;

    public override void ResponseNotify(PvpNotifyType in_type)
    {
        switch (in_type)
        {
            case PvpNotifyType.PvpNotifyType_Start:
                ForgetAttacks();
                EndCountDown();
                if (IsLeague && !isWatching)
                    CommonApi.SendClientLog($"Ping_League,{PlayerController.inst.playerNo},{ReachedByLan},{NetManager.inst.lastPingTime}");
                StartTask(CheckMembers());
                break;
            case PvpNotifyType.PvpNotifyType_Finish:
                ShowEnd();
                break;
            case PvpNotifyType.PvpNotifyType_LeaderKilled:
                InformTextWindow.ShowText(StringTable.GetStringTable(PvControllerUI4));
                StartTask(FindNewLeader());
                break;
            case PvpNotifyType.PvpNotifyType_CountDownStart:
                StartCountDown();
                break;
            default:
                StartTask(Cancel(PvControllerUI5));
                break;
        }
    }

    protected override void WaitingStateExec()
    {
        ShowCount();
        if (isStartedByMaker)
            MemberCountCheck();
        if (isCountingDown)
            ShowCountDown();
    }

    // Starts the fight after the server has accepted the start.
    protected override void StundbyStateExec()
    {
        state = PvState.Non;
        StartTask(Begin());

        IEnumerator Begin()
        {
            yield return new Seconds(TimeToStart);
            BattleStartUICreate();
            StartPlaying();
            RoomInfoUpdate(myRoomDetailInfo);
            yield return SetFixedSettingTask();
        }
    }

    protected override void PlayingStateExec() => ShowCount();

    protected override void EndStateExec() => state = PvState.Non;

    protected override void CountUICreate()
    {
        if (countPanel.Exists())
            return;
        countPanel = Register<PvpCountPanel>("GELM/DungeonController/PvpCountPanel");
        countPanel.SetMode(myRoomDetailInfo, isWatching);
        countPanel.UpdateInfo(myRoomDetailInfo, teamRankList);
        countPanel.onClick.Add(() => StartTask(ShowDetail()));
    }

    protected override void CountUIDelete()
    {
        base.CountUIDelete();
        countPanel = null;
        if (countDetailPanel.Exists())
            countDetailPanel.Close();
    }

    // If somebody joins a running battle, the message also names their team.
    protected override void TellOfEntry(PvpRoomPalyerInfo player)
    {
        if (state != PvState.Playing || myRoomDetailInfo.rule.IsGvG() || myRoomDetailInfo.rule.IsFreeForAll())
            base.TellOfEntry(player);
        else
            Tell(GetTeamIndex(player.team_type) == 0 ? PvControllerUI9 : PvControllerUI10, player.name);
    }

    void ShowCount()
    {
        if (MayLeave)
            ShowExitButton();
        else if (UIManager.existExitButton)
            UIManager.DestroyExitButton();
        CountUICreate();
        ShowCountTime();
    }

    // Shows the start button to the creator of the room as soon as there are enough players.
    void MemberCountCheck()
    {
        // Also count players who have reserved a place but have not arrived yet.
        var players = myRoomDetailInfo.paidInfoS?.Length ?? 0;
        var isEnough = myRoomDetailInfo.rule.IsGvG()
            ? players >= LeastGuildPlayers && myRoomDetailInfo.teamInfoS?.Length >= LeastGuilds
            : players >= myRoomDetailInfo.maximum_join;
        if (!isEnough)
            StartButtonDelete();
        else if (IsFirst && !hasStartButton)
        {
            InformTextWindow.ShowText(StringTable.GetStringTable(PvControllerUI2) + "\n" + StringTable.GetStringTable(PvControllerUI3), isDuplicationCheck: true);
            StartButtonCreate();
        }
    }

    // Check the players again, because some may have left at the last moment and there may be no opponents.
    IEnumerator CheckMembers()
    {
        state = PvState.Non;
        CountUIDelete();
        UIManager.DestroyExitButton();
        PvpRoomDetailInfo? news = null;
        yield return GetRoomDetailTask(detail => news = detail);
        if (news is not { } room || !HasOpponents(WithoutEmptyTeams(room)))
        {
            yield return Cancel(PvControllerUI6);
            yield break;
        }
        RoomInfoUpdate(room);
        state = PvState.Stundby;
    }

    static bool HasOpponents(PvpRoomDetailInfo room) =>
        room.roomMode == PvpRoomMode.Sport || room is { roomMode: PvpRoomMode.League, league_leaving_game_set: true }
        || (room.rule.IsGvG() ? room.teamInfoS?.Length : room.playerInfoS?.Length) >= LeastMembers;

    IEnumerator Cancel(StringTable.TableData reason)
    {
        InformTextWindow.ShowText(StringTable.GetStringTable(reason));
        yield return new Seconds(TimeToRead);
        ExitStart();
    }

    IEnumerator FindNewLeader()
    {
        yield return GetRoomDetailTask(detail =>
        {
            if (detail is { } room)
                RoomInfoUpdate(room);
        });
        ShowSides();
    }
}
