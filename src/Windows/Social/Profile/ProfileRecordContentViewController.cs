/*
 * Requests a player's league status, this week's and last week's results and the trophy ranking,
 * one after another, and hands the replies to the two views on the page. Register adds the page to
 * the profile window, which creates it when its tab is chosen and then calls UpdateContent with
 * the player's number. The requests run as a single task, so the league part is filled first and
 * the trophies follow.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;

namespace GELM;

/// <summary>Loads and shows a player's results in the league and in rankings.</summary>
public sealed class ProfileRecordContentViewController : FrameContentViewControllerAbstract
{
    ProfileRecordContentView? _contentView;

    public ProfileRecordContentView contentView => _contentView ??= Object.Get<ProfileRecordContentView>()!;

    public static ProfileRecordContentViewController Create() =>
        UIUtil.CreateUI<ProfileRecordContentView>("GELM/Profile/ProfileRecordContentView").Object.GetOrAdd<ProfileRecordContentViewController>();

    /// <summary>
    /// The last callback runs when the window builds its tabs, not at registration, so the tables
    /// may still be unloaded here.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => ProfileWindowController.AddPage(ProfileWindowController.CategoryType.Record, FriendProfileUI17, "menu-ranking", Create,
        (page, window) => page.UpdateContent(window.playerNo), window => window.isMyProfile
            && !GlobalResources.instance.constData.enableSoloRankingTrophy && GlobalResources.instance.trophyRankingData.values.Any());

    public void UpdateContent(int playerNo)
    {
        // Without this, replies to an earlier call could still arrive and overwrite the newer
        // player's results.
        StopAllTasks();
        StartTask(CommonUtilBase.WhileConnecting(UpdateContentInternal(playerNo)));
    }

    IEnumerator UpdateContentInternal(int playerNo)
    {
        LeagueStatusGetResponse? leagueStatus = null;
        LeagueResultGetResponse? thisWeekResult = null;
        LeagueLastStatusGetResponse? lastWeekResult = null;
        TrophyRankingResponsePacket? trophyRankingResult = null;
        yield return CommonApi.LeagueStatusGetStart(reply => leagueStatus = reply, playerNo);
        yield return CommonApi.LeagueResultGetStart(reply => thisWeekResult = reply, playerNo);
        yield return CommonApi.LeagueLastStatusGetStart(reply => lastWeekResult = reply, playerNo);
        // The league view needs all three replies. If one stays null, it is left as it was, and
        // the trophies are still requested.
        if (leagueStatus is not null && thisWeekResult is not null && lastWeekResult is not null)
            contentView.leagueRecordView.UpdateContent(leagueStatus, thisWeekResult, lastWeekResult);
        yield return CommonApi.GetTrophyRanking(reply => trophyRankingResult = reply, playerNo);
        // A missing reply, a null array and an empty array all hide the trophy list.
        contentView.trophyCatalogView.Object.Active = trophyRankingResult is { trophyRankingInfos.Length: > 0 };
        if (trophyRankingResult is { trophyRankingInfos.Length: > 0 })
            contentView.trophyCatalogView.UpdateContent(trophyRankingResult);
    }
}
