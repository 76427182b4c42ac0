using System.Collections;
using static LeagueUtil;
using static LeagueUtilBase;

// Current duels that can be watched, with data about the players.
public partial class LeagueData
{
    const double StatusPatience = 60;

    /// <summary>Seconds that a duel must still last to be listed.</summary>
    const int LeastTimeLeft = 30;

    const int LeastPlayers = 2;

    readonly Dictionary<int, LeagueStatusCacheInfo> leagueStatusCacheList = [];
    WachingCache? watchingCache;

    sealed record LeagueStatusCacheInfo(LeagueStatusGetResponse? leagueStatus, LeagueResultGetResponse? leagueResult, double getTime);

    sealed record WachingCache(List<LeagueInspectionInfo> watchingRankMatchList, List<LeagueInspectionInfo> watchingPracticeList);

    /// <summary>Whether a duel lasts long enough to be watched.</summary>
    public static bool CanWatch(PvpRoomDetailInfo? room) => room is { finished: false } info && info.duration_sec + info.waitTime_sec > LeastTimeLeft;

    public static bool HasOpponents(PvpRoomDetailInfo? room) => room?.playerInfoS?.Length >= LeastPlayers;

    /// <summary>Passes the duels for points to the first callback, and those for practice to the second one.</summary>
    public IEnumerator GetWatchingList(Action<List<LeagueInspectionInfo>> callBack_RankMatch, Action<List<LeagueInspectionInfo>> callBack_Practice, bool forceUpdate)
    {
        if (forceUpdate || watchingCache is null)
        {
            PvpRoomInfo[] rooms = [];
            yield return CommonApi.LeagueListRoomForInspectStart((_, found) => rooms = found, entryRule, practiceEntryRule);
            var cache = new WachingCache([], []);
            foreach (var room in rooms.Where(room => room.current_join >= LeastPlayers))
            {
                var info = new LeagueInspectionInfo { roomInfo = room };
                yield return UpdateWatchingPageTask(info);
                switch ((EntryRule)(info.roomDetailInfo?.leagueEntryRule ?? 0))
                {
                    case EntryRule.RankMatch or EntryRule.FeatureRankMatch:
                        cache.watchingRankMatchList.Add(info);
                        break;
                    case EntryRule.RankPracticeMatch or EntryRule.FeatureRankPracticeMatch:
                        cache.watchingPracticeList.Add(info);
                        break;
                }
            }
            watchingCache = cache;
        }
        callBack_RankMatch(watchingCache.watchingRankMatchList);
        callBack_Practice(watchingCache.watchingPracticeList);
    }

    IEnumerator UpdateWatchingPageTask(LeagueInspectionInfo info)
    {
        yield return CommonApi.PvpGetRoomDetailStart(detail => info.roomDetailInfo = detail, info.roomInfo.room_uid);
        if (!CanWatch(info.roomDetailInfo) || info.roomDetailInfo?.playerInfoS is not { } players)
            yield break;
        info.leagueStatusS = new LeagueStatusGetResponse?[players.Length];
        info.leagueResultS = new LeagueResultGetResponse?[players.Length];
        for (var i = 0; i < players.Length; i++)
        {
            var no = players[i].character_no;
            if (!leagueStatusCacheList.TryGetValue(no, out var known) || Clock.Now - known.getTime >= StatusPatience)
            {
                known = new(null, null, Clock.Now);
                yield return CommonApi.LeagueStatusGetStart(reply => known = known with { leagueStatus = reply }, no);
                yield return CommonApi.LeagueResultGetStart(reply => known = known with { leagueResult = reply }, no);
                leagueStatusCacheList[no] = known;
            }
            info.leagueStatusS[i] = known.leagueStatus;
            info.leagueResultS[i] = known.leagueResult;
        }
    }
}
