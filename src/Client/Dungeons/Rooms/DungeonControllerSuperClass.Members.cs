using static PvController;
using static StringTable.TableData;

// Keeps track of the players in the room. Players who have a place may still be on their way, or may have left and return later. So there are
// often fewer players here than places taken. The complete list is requested from the server every few seconds.
public abstract partial class DungeonControllerSuperClass
{
    const double DetailInterval = 10;

    /// <summary>Character IDs of the players with a place, in the order in which they become the leader.</summary>
    readonly List<int> participantList = [];
    double nextRoomDetailGetTime, createButonForMaxMemberDuration;

    /// <summary>Players who have a place in the room, in the order in which they joined.</summary>
    public PvpRoomPalyerInfo[] playersWithPlace => myRoomDetailInfo.playerInfoS ?? [];

    /// <summary>
    /// Number of players who are in the room now, including the player's own character. Players nearby are counted as soon as they arrive.
    /// </summary>
    public int numberOfPlayersHere => Math.Max(myRoomDetailInfo.alivePlayerNum, SceneManager.opcManager.opcList.Count + 1);

    /// <summary>Character ID of the room's leader.</summary>
    public int authorityPlayer { get; protected set; }

    /// <summary>
    /// Whether players other than the leader may start the fight. This is allowed after the room has been full for a while.
    /// </summary>
    public bool isCreateButtonForMaxMember =>
        createButonForMaxMemberDuration >= GlobalResources.instance.constData.instanceRoomMaxStartButtonWaitTime;

    protected bool IsFirst => playersWithPlace is [var first, ..] && first.character_no == PlayerController.inst.playerNo;

    /// <summary>Stores new data of the room. Overrides must call this method before they read <see cref="myRoomDetailInfo"/>.</summary>
    public virtual void RoomInfoUpdate(PvpRoomDetailInfo detail)
    {
        var beforeRoomPlayerInfoS = myRoomDetailInfo.playerInfoS;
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

    /// <summary>
    /// Whether the player's own character is added to the end of the list of players, so that all others are preferred as leader.
    /// </summary>
    protected virtual bool isOwnPlayerLast => false;

    /// <summary>
    /// Fills the list of players. The first one becomes the leader, unless another leader was known before the connection was lost.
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

    /// <summary>Requests all data of the room from the server.</summary>
    protected virtual TaskHandle GetRoomDetailTask(Action<PvpRoomDetailInfo?> dst) => CommonApi.PvpGetRoomDetailStart(dst);

    protected virtual void TellOfEntry(PvpRoomPalyerInfo player) => PlayerAccessLogCreate(player.name, access: true);

    protected static void PlayerAccessLogCreate(string? name, bool access) => Tell(access ? PvControllerUI7 : PvControllerUI8, name);

    protected static void Tell(StringTable.TableData text, string? name) => Chat.AddSystemMessage(StringTable.GetStringTable(text, Markup.Escape(name ?? "")));

    /// <summary>Requests new data of the room in the next frame instead of waiting a few seconds.</summary>
    public void RefreshDetailSoon() => nextRoomDetailGetTime = 0;

    void RefreshDetail()
    {
        // The first update after loading corrects the clock, because loading the map may have taken a long time.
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

    // Returns the players of the second list who are missing in the first one. Entries without a team are free places, so they are left
    // out.
    static IEnumerable<PvpRoomPalyerInfo> Missing(PvpRoomPalyerInfo[]? from, PvpRoomPalyerInfo[]? of) =>
        (of ?? []).Where(player => player.team_type != GameConstants.TeamType.Empty && from?.Any(other => other.character_no == player.character_no) != true);
}
