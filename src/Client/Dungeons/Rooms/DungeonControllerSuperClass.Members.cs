using static PvController;
using static StringTable.TableData;

// Who is in the room. The server is asked now and then, and tells all about it at once.
public abstract partial class DungeonControllerSuperClass
{
    const double DetailInterval = 10;

    /// <summary>Everybody in the room, in the order of joining.</summary>
    protected readonly List<int> participantList = [];
    double nextRoomDetailGetTime, createButonForMaxMemberDuration;

    /// <summary>The players before the last news; none before the first.</summary>
    protected PvpRoomPalyerInfo[]? beforeRoomPlayerInfoS { get; private set; }

    /// <summary>The player who leads the room.</summary>
    public int authorityPlayer { get; protected set; }

    /// <summary>Whether somebody else than the leader may start: when the room has been full for a while.</summary>
    public bool isCreateButtonForMaxMember =>
        createButonForMaxMemberDuration >= GlobalResources.instance.constData.instanceRoomMaxStartButtonWaitTime;

    protected bool IsFirst => myRoomDetailInfo.playerInfoS is [var first, ..] && first.character_no == PlayerController.inst.playerNo;

    /// <summary>Takes in what the server tells of the room. Kinds of rooms call this first and then read <see cref="myRoomDetailInfo"/>.</summary>
    public virtual void RoomInfoUpdate(PvpRoomDetailInfo detail)
    {
        beforeRoomPlayerInfoS = myRoomDetailInfo.playerInfoS;
        myRoomDetailInfo = detail;
        nextRoomDetailGetTime = Clock.Now + DetailInterval;
        UpdateMemberCountUI();
        FollowServerClock();
        if (beforeRoomPlayerInfoS is null)
            return;
        foreach (var player in Missing(from: beforeRoomPlayerInfoS, of: detail.playerInfoS))
        {
            participantList.Add(player.character_no);
            TellOfEntry(player);
        }
        foreach (var player in Missing(from: detail.playerInfoS, of: beforeRoomPlayerInfoS))
        {
            participantList.Remove(player.character_no);
            if (participantList.Count > 0)
                authorityPlayer = participantList[0];
            PlayerAccessLogCreate(player.name, access: false);
        }
    }

    /// <summary>In some rooms somebody else leads whenever somebody else is there.</summary>
    protected virtual bool isOwnPlayerLast => false;

    /// <summary>Gives everybody a place in the list. The first one leads the room, unless somebody led it when the connection was lost.</summary>
    protected void ParticipantListSet(PvpRoomDetailInfo detail)
    {
        participantList.AddRange((detail.playerInfoS ?? []).Select(player => player.character_no));
        if (isOwnPlayerLast)
        {
            participantList.Remove(PlayerController.inst.playerNo);
            participantList.Add(PlayerController.inst.playerNo);
        }
        var former = NetManager.inst.instRoomAuthorityPlayerNo;
        authorityPlayer = former != 0 ? former : participantList.FirstOrDefault();
        NetManager.inst.instRoomAuthorityPlayerNo = 0;
    }

    /// <summary>Asks the server for all about the room.</summary>
    protected virtual TaskHandle GetRoomDetailTask(Action<PvpRoomDetailInfo?> dst) => CommonApi.PvpGetRoomDetailStart(dst);

    protected virtual void TellOfEntry(PvpRoomPalyerInfo player) => PlayerAccessLogCreate(player.name, access: true);

    protected static void PlayerAccessLogCreate(string? name, bool access) => Tell(access ? PvControllerUI7 : PvControllerUI8, name);

    protected static void Tell(StringTable.TableData text, string? name) => Chat.AddSystemMessage(StringTable.GetStringTable(text, Markup.Escape(name ?? "")));

    /// <summary>Asks the server again with the next frame.</summary>
    public void RefreshDetailSoon() => nextRoomDetailGetTime = 0;

    void RefreshDetail()
    {
        // Once the field is seen its clock is right, however long it took to load.
        if (state is PvState.Non or PvState.End || Clock.Now <= nextRoomDetailGetTime || NetManager.inst.isLoginWorking)
            return;
        nextRoomDetailGetTime = Clock.Now + DetailInterval;
        GetRoomDetailTask(detail =>
        {
            if (!this.Exists() || detail is not { } room)
                return;
            RoomInfoUpdate(room);
            if (!IsFirst && !isCreateButtonForMaxMember)
                StartButtonDelete();
        });
    }

    void UpdateCreateButtonForMaxMemberDuration() =>
        createButonForMaxMemberDuration = myRoomDetailInfo.isMaxMember ? createButonForMaxMemberDuration + Clock.Delta : 0;

    // Seats without a side are empty.
    static IEnumerable<PvpRoomPalyerInfo> Missing(PvpRoomPalyerInfo[]? from, PvpRoomPalyerInfo[]? of) =>
        (of ?? []).Where(player => player.team_type != GameConstants.TeamType.Empty && from?.Any(other => other.character_no == player.character_no) != true);
}
