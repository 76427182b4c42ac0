namespace LocalServer;

/// <summary>
/// Score events in which players hunt certain monsters. During some hours in the evening each monster brings double points.
/// </summary>
public sealed class ScoreHunts : Feature
{
    readonly ScoreBoard _board;

    public ScoreHunts(Server server) : base(server)
    {
        _board = new(server, "score hunt", () => Running?.eventID ?? BoardPeriod.PauseBefore(server.Tables.totalPointRankingEventV2Data.FindNext(server.EventTime.Now)?.eventID),
            server.Tables.totalPointRankingEventV2PointRewardData.FindArray, server.Tables.totalPointRankingEventV2RankingRewardData.FindArray, Texts.LooseTitle, Texts.Clarion);
        OnPlayer<TotalPointRankingEventV2GetStatusRequest>((player, _) =>
        {
            var place = _board.PlaceOf(player.Character);
            player.Session.Send(new TotalPointRankingEventV2GetStatusResponse { eventId = Running?.eventID ?? 0, rankingPoint = (int)place.Score, rankingRank = place.Place });
        });
        OnPlayer<TotalPointRankingEventV2RankingRequestPacket>((player, request) =>
            player.Session.Send(new TotalPointRankingEventV2RankingResponse { dataS = _board.Rows(request.startIndex, request.dataCount) }));
        OnPlayer<TotalPointRankingEventV2MyRankingDataRequestPacket>((player, request) =>
            player.Session.Send(new TotalPointRankingEventV2MyRankingDataResponse { dataS = _board.Around(player.Character, request.dataRange) }));
    }

    /// <summary>IDs of the NPCs who take players to the dungeons of the hunted monsters.</summary>
    public IEnumerable<int> Guides => Running is { } running
        ? Server.Tables.totalPointRankingEventV2EnemyData.FindArray(running.eventID).Select(enemy => enemy.transportNpcNo).Where(guide => guide > 0) : [];

    TotalPointRankingEventV2Element? Running => Server.Tables.totalPointRankingEventV2Data.FindFromTime(Server.EventTime.Now);

    /// <summary>
    /// Gives a character points for a monster that it helped to defeat. Only characters whose level lets them see the event's host, the NPC
    /// Clarion, receive points.
    /// </summary>
    public void NoteKill(Character character, int monster)
    {
        if (Running is not { } running || Server.Tables.totalPointRankingEventV2EnemyData.Find(running.eventID, monster) is not { } enemy
            || !Server.Tables.npcData.FindAll(person => person.npcType == NPCType.TotalPointRankingEventV2 && person.IsForLevel(character.Level)).Any())
            return;
        var prizes = _board.Add(character, running.IsFever(Server.EventTime.Now) ? 2 * enemy.eventPoint : enemy.eventPoint);
        if (prizes is [.., var highest])
            ScoreBoard.Send(Server, character, prizes, Texts.LooseTitle, Texts.LoosePoints(highest.rewardPoint), Texts.Clarion);
    }
}
