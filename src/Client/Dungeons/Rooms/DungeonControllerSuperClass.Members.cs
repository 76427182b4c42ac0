using static PvController;
using static StringTable.TableData;

// Players in the room. The complete list is requested from the server every few seconds.
public abstract partial class DungeonControllerSuperClass
{
    const double DetailInterval = 10;

    /// <summary>Numbers of all players in the room, in the order of joining.</summary>
    protected readonly List<int> participantList = [];
    double nextRoomDetailGetTime, createButonForMaxMemberDuration;

    /// <summary>Players before the last update; null before the first one.</summary>
    protected PvpRoomPalyerInfo[]? beforeRoomPlayerInfoS { get; private set; }

    /// <summary>Player who leads the room.</summary>
    public int authorityPlayer { get; protected set; }

    /// <summary>Whether players other than the leader may start, which is so once the room has been full for a while.</summary>
    public bool isCreateButtonForMaxMember =>
        createButonForMaxMemberDuration >= GlobalResources.instance.constData.instanceRoomMaxStartButtonWaitTime;

    protected bool IsFirst => myRoomDetailInfo.playerInfoS is [var first, ..] && first.character_no == PlayerController.inst.playerNo;

    /// <summary>Takes over new data of the room. Overrides call this first and then read <see cref="myRoomDetailInfo"/>.</summary>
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

    /// <summary>Whether the player leads the room only if alone, since all others come first.</summary>
    protected virtual bool isOwnPlayerLast => false;

    /// <summary>
    /// Fills the list of players. The first one leads the room, unless there was another leader before a lost connection.
    /// </summary>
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

    /// <summary>Gets all data of the room from the server.</summary>
    protected virtual TaskHandle GetRoomDetailTask(Action<PvpRoomDetailInfo?> dst) => CommonApi.PvpGetRoomDetailStart(dst);

    protected virtual void TellOfEntry(PvpRoomPalyerInfo player) => PlayerAccessLogCreate(player.name, access: true);

    protected static void PlayerAccessLogCreate(string? name, bool access) => Tell(access ? PvControllerUI7 : PvControllerUI8, name);

    protected static void Tell(StringTable.TableData text, string? name) => Chat.AddSystemMessage(StringTable.GetStringTable(text, Markup.Escape(name ?? "")));

    /// <summary>Requests new data of the room in the next frame.</summary>
    public void RefreshDetailSoon() => nextRoomDetailGetTime = 0;

    void RefreshDetail()
    {
        // A first update after loading corrects the clock, however long the field took to load.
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

    // Entries without a side are empty places.
    static IEnumerable<PvpRoomPalyerInfo> Missing(PvpRoomPalyerInfo[]? from, PvpRoomPalyerInfo[]? of) =>
        (of ?? []).Where(player => player.team_type != GameConstants.TeamType.Empty && from?.Any(other => other.character_no == player.character_no) != true);
}
