using System.Collections;
using static DungeonElement;

namespace Morvik;

// Requests the rankings of dungeons. Each type of dungeon has its own messages, which are converted to one format for the windows.
public static partial class ServerAPI
{
    static readonly JoinGroupType[] BestCourses = [JoinGroupType.Single, JoinGroupType.Party, JoinGroupType.Guild, JoinGroupType.Alliance];

    /// <summary>Requests the best and the lowest ranked score of each skill battle.</summary>
    public static TaskHandle TechnicalBestRanking(Action<TechnicalBattleBestRankingInfo[]>? dest, bool isLastWeek)
    {
        return netManager.StartTask(Fetch());

        IEnumerator Fetch()
        {
            var all = new List<TechnicalBattleBestRankingInfo>();
            foreach (var course in BestCourses)
                yield return netManager.ExchangePacket<TechnicalBattleBestRankingListResponsePacket>(reply => all.AddRange(reply.infoS!),
                    new TechnicalBattleBestRankingListRequest((int)course, isLastWeek));
            dest?.Invoke([.. all]);
        }
    }

    public static TaskHandle TechnicalRanking(Action<DungeonRankingInfo>? dest, int dungeonId, bool isLastWeek)
    {
        return netManager.StartTask(Fetch());

        IEnumerator Fetch()
        {
            if (GlobalResources.instance.technicalBattleData.Find(dungeonId) is not { } dungeon)
                dest?.Invoke(DungeonRankingInfo.empty);
            else
                yield return netManager.ExchangePacket<TechnicalBattleRankingResponsePacket>(
                    reply => dest?.Invoke(new() { scoreInfos = ScoresOf(reply, dungeon.joinGroupType) }),
                    new TechnicalBattleRankingRequestPacket(dungeonId, isLastWeek));
        }
    }

    /// <summary>Requests the members of one group in the ranking of a defence battle.</summary>
    public static TaskHandle DefenseRankingMembers(Action<DungeonRankingScoreInfo.MemberInfo[]>? dest, int dungeonId, int dataNo, bool isLastWeek) =>
        netManager.ExchangePacket<DefenseRankingDetailResponsePacket>(reply => dest?.Invoke([.. reply.dataS!.Select(Member)]),
            new DefenseRankingDetailRequestPacket(dungeonId, isLastWeek, dataNo));

    public static TaskHandle DefenseRanking(Action<DungeonRankingInfo>? dest, int dungeonId, bool isLastWeek)
    {
        return netManager.StartTask(Fetch());

        IEnumerator Fetch()
        {
            if (GlobalResources.instance.defenseData.Find(dungeonId) is not { } dungeon)
            {
                dest?.Invoke(DungeonRankingInfo.empty);
                yield break;
            }
            DefenseRankingResponsePacket? ranking = null;
            yield return netManager.ExchangePacket<DefenseRankingResponsePacket>(reply => ranking = reply, new DefenseRankingRequestPacket(dungeonId, isLastWeek));
            if (ranking is null)
                yield break;
            var rows = ranking.dataS!.OrderBy(row => row.rankingRank).ToArray();
            // The names of guilds and alliances come in a separate message, in the same order as the rows of this ranking.
            (DungeonRankingScoreInfo.MemberInfo leader, int score)[]? leaders = null;
            if (dungeon.joinGroupType == JoinGroupType.Guild)
                yield return netManager.ExchangePacket<DefenseGuildRankingResponsePacket>(
                    reply => leaders = [.. reply.dataS!.Select(guild => (Group(guild.guildNo, guild.guildName), guild.score))],
                    new DefenseGuildRankingRequestPacket(dungeonId, isLastWeek));
            else if (dungeon.joinGroupType == JoinGroupType.Alliance)
                yield return netManager.ExchangePacket<DefenseAllianceRankingResponsePacket>(
                    reply => leaders = [.. reply.dataS!.Select(alliance => (Group(alliance.allianceNo, alliance.allianceName), alliance.score))],
                    new DefenseAllianceRankingRequestPacket(dungeonId, isLastWeek));
            else
                leaders = [.. rows.Select(row => (Member(row.firstCharaInfo), row.score))];
            if (leaders is null)
                yield break;

            var scores = new DungeonRankingScoreInfo[Math.Min(rows.Length, leaders.Length)];
            for (var i = 0; i < scores.Length; i++)
            {
                DungeonRankingScoreInfo.MemberInfo[]? members = null;
                yield return DefenseRankingMembers(found => members = found, dungeonId, rows[i].dataNo, isLastWeek);
                scores[i] = new(leaders[i].leader, members, leaders[i].score);
            }
            dest?.Invoke(new()
            {
                scoreInfos = scores,
                myRank = ranking.isExistMyRankData ? ranking.myRankData.rankingRank : 0,
                topScore = scores.Length > 0 ? scores[0].score : 0,
            });
        }
    }

    static DungeonRankingScoreInfo[]? ScoresOf(TechnicalBattleRankingResponsePacket reply, JoinGroupType type) => type switch
    {
        JoinGroupType.Single => [.. reply.single_dataS!.Select(row => (player: new DungeonRankingScoreInfo.MemberInfo(row.character_no, row.job_no,
            row.level, row.name), row.points))
            .Select(row => new DungeonRankingScoreInfo(row.player, [row.player], row.points.score))],
        JoinGroupType.Party => [.. reply.multi_dataS!.Select(row => (party: row.memberS!.Select(Member).ToArray(), row.points))
            .Select(row => new DungeonRankingScoreInfo(row.party.FirstOrDefault(), row.party, row.points.score))],
        JoinGroupType.Guild => [.. reply.guild_dataS!.Select(row => new DungeonRankingScoreInfo(Group(row.guild_no, row.guild_name), [], row.points.score))],
        JoinGroupType.Alliance => [.. reply.alliance_dataS!.Select(row => new DungeonRankingScoreInfo(Group(row.alliance_no, row.alliance_name), [], row.points.score))],
        _ => null,
    };

    static DungeonRankingScoreInfo.MemberInfo Member(DefenseRanking.CharaInfo player) => new(player.character_no, player.job_no, player.level, player.name);
    static DungeonRankingScoreInfo.MemberInfo Member(TechnicalBattleRankingMulti.Info player) => new(player.character_no, player.job_no, player.level, player.name);
    static DungeonRankingScoreInfo.MemberInfo Group(int no, string? name) => new(no, 0, 0, name);
}
