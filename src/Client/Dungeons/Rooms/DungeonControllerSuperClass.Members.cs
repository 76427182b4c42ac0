using static PvController;
using static StringTable.TableData;

// Who is in the room. The server is asked now and then, and tells all about it at once.
public abstract partial class DungeonControllerSuperClass
{
    const double DetailInterval = 10;

    /// <summary>Everybody in the room, in the order of joining.</summary>
    protected readonly List<int> participantList = [];

    double nextRoomDetailGetTime, createButonForMaxMemberDuration;

    /// <summary>The player who leads the room.</summary>
    public int authorityPlayer { get; protected set; }

    /// <summary>Whether somebody else than the leader may start: when the room has been full for a while.</summary>
    public bool isCreateButtonForMaxMember =>
        createButonForMaxMemberDuration >= GlobalResources.instance.constData.GetValue("InstanceRoomMaxStartButtonWaitTime", 60f);

    protected bool IsFirst => myRoomDetailInfo.playerInfoS is [var first, ..] && first.character_no == PlayerController.inst.playerNo;

    public virtual void RoomInfoUpdate(PvpRoomDetailInfo detail)
    {
        var before = myRoomDetailInfo.playerInfoS;
        myRoomDetailInfo = detail;
        nextRoomDetailGetTime = Clock.Now + DetailInterval;
        if (before is null)
            return;
        foreach (var player in Missing(from: before, of: detail.playerInfoS))
        {
            participantList.Add(player.character_no);
            PlayerAccessLogCreate(player.name, access: true);
        }
        foreach (var player in Missing(from: detail.playerInfoS, of: before))
        {
            participantList.Remove(player.character_no);
            if (participantList.Count > 0)
                authorityPlayer = participantList[0];
            PlayerAccessLogCreate(player.name, access: false);
        }
    }

    protected virtual void PlayerAccessLogCreate(string? name, bool access) =>
        Chat.AddSystemMessage(StringTable.GetStringTable(access ? PvControllerUI7 : PvControllerUI8, Markup.Escape(name ?? "")));

    void RefreshDetail()
    {
        if (state is PvState.Non or PvState.End || Clock.Now <= nextRoomDetailGetTime)
            return;
        nextRoomDetailGetTime = Clock.Now + DetailInterval;
        CommonApi.PvpGetRoomDetailStart(detail =>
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
