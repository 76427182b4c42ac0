using System.Collections;
using static PvController;
using static StringTable.TableData;

/// <summary>Runs a room in which players fight both each other and monsters. It starts and ends by the server's clock.</summary>
public abstract class PvPvEController : DungeonControllerSuperClass
{
    /// <summary>Seconds for which players can read why the room closes before they are taken out.</summary>
    const float TimeToRead = 3;

    public override bool isBetweenSides => true;
    public override bool enableNameColorChange => state is PvState.Playing or PvState.End;

    public override void RoomInfoUpdate(PvpRoomDetailInfo detail)
    {
        base.RoomInfoUpdate(detail);
        if (detail.finished && state != PvState.Non)
            state = PvState.End;
    }

    protected override void OnCalledOff() => StartTask(KickOutExec());

    protected override IEnumerator Init(PvpRoomDetailInfo detail)
    {
        var wait = detail.waitTime_sec;
        var time = detail.waitTime_sec + detail.duration_sec;
        waitMsg = StringTable.GetStringTable(PvPvEBattleRoyalFieldUI1);
        state = wait >= 1 ? PvState.Create : time < 1 ? PvState.End : PvState.Playing;
        SetCountTime(Clock.Now, wait >= 1 ? wait : time);
        RoomInfoUpdate(detail);
        yield break;
    }

    protected override void WaitingStateExec()
    {
        ShowCount();
        if (GetCountTimeRaw() > 0)
            return;
        CountUIDelete();
        state = PvState.Stundby;
    }

    protected override void PlayingStateExec() => ShowCount();

    void ShowCount()
    {
        ShowExitButton();
        CountUICreate();
        ShowCountTime();
    }

    IEnumerator KickOutExec()
    {
        state = PvState.Non;
        CountUIDelete();
        InformTextWindow.ShowText(StringTable.GetStringTable(PvControllerUI5));
        yield return new Seconds(TimeToRead);
        ExitStart();
    }
}
