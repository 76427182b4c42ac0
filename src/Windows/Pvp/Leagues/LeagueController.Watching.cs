/*
 * Lists the fights going on and takes the player into one as a watcher. The dropdown and the
 * update button both run UpdateWatchingInfoTask, which fetches the ranked and practice lists anew
 * and shows the chosen one. Picking a fight there starts WatchingConfirmationTask, which checks
 * the room, asks the player and enters the map.
 */
using System.Collections;
using static LeagueUtil;
using static LeagueUtilBase;
using static StringTable;
using static StringTable.TableData;

// The page of those who fight now.
public sealed partial class LeagueController
{
    /// <summary>Seconds after which a journey that does not begin gives the window back.</summary>
    const double PatienceToLeave = 10;

    void OnWatchingCategory(LeagueWatchingContentView page)
    {
        var choice = page.dropdownWrapper;
        choice.AddOptions<EntryRule>([new(data.entryRule, GetStringTable(LeagueMenuUI31)), new(data.practiceEntryRule, GetStringTable(LeagueMenuUI32))], data.entryRule);
        choice.onValueChanged = _ => StartTask(UpdateWatchingInfoTask(page));
        page.updateButton.OnClick.Add(() => Act(() => UpdateWatchingInfoTask(page)));
        choice.Call();
    }

    IEnumerator UpdateWatchingInfoTask(LeagueWatchingContentView page)
    {
        List<LeagueInspectionInfo> ranked = [], practice = [];
        yield return CommonUtilBase.WhileConnecting(data.GetWatchingList(list => ranked = list, list => practice = list, forceUpdate: true));
        // Only the practice rule selects the practice list; any other key, or none, shows the
        // ranked fights.
        if (page.Exists())
            page.Show(page.dropdownWrapper.GetKey() is EntryRule rule && rule == data.practiceEntryRule ? practice : ranked,
                (sides, fight) => Act(() => WatchingConfirmationTask(sides, fight)));
    }

    static IEnumerator WatchingConfirmationTask(WachingPlayerInfo sides, LeagueInspectionInfo fight)
    {
        var no = fight.roomInfo.room_uid;
        PvpRoomDetailInfo? room = null;
        yield return CommonUtilBase.WhileConnecting(CommonApi.PvpGetRoomDetailStart(detail => room = detail, no));
        // The fight may have changed since the list was loaded, so the room's details are fetched
        // again and decide.
        if (!LeagueData.CanWatch(room) || !LeagueData.HasOpponents(room))
        {
            yield return OkDialog.Tell(PvRoomCreateUI31, LeagueMenuUI48);
            yield break;
        }
        // Stays false unless the dialog reports a yes, so no answer means not going.
        var isGoing = false;
        yield return LeagueWatchingConfirmDialog.Create(answer => isGoing = answer, sides, fight);
        if (!isGoing)
            yield break;
        CommonApi.PvpEnterMap(no);
        yield return new RealSeconds(PatienceToLeave);
    }
}
