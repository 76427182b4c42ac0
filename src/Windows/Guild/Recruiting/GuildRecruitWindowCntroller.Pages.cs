/*
 * Builds the recruiting window's pages for a sent application and for the guild's own search for
 * members, and carries out changes to that search. CreateRequest and CreateRecruiting hand loaded
 * replies to a page controller, subscribe to its event and return its view. A withdrawal leads
 * back to Initialize, while a changed search is sent to the server, read back and put on the page.
 */
using System.Collections;
using static GuildRecruitListRespons;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

public sealed partial class GuildRecruitWindowCntroller
{
    /// <summary>Whether the player does not want to meet somebody.</summary>
    public bool IsBlocked(int characterNo) => Array.Exists(blackList, player => player.charactor_no == characterNo);

    public void OnClickGuildBar(GuildInfoGetRespons guild, GuildRecruitInfo recruit) =>
        GuildRecruitDetailWindowCntroller.Create(guild, recruit, guildApplicationGetRespons!, frameWindowNavigation)
            .onJoinRequest.Add(application => guildApplicationGetRespons = application);

    /// <summary>
    /// Gives null unless both replies about the requested guild are there, since the page shows
    /// data from each.
    /// </summary>
    GuildRecruitDetailContentView? CreateRequest()
    {
        if (requestingGuildInfoGetRespons is null || requestingGuildRecruitGetRespons is null)
            return null;
        var page = GuildRequestCancelContentViewController.Create(requestingGuildInfoGetRespons, requestingGuildRecruitGetRespons);
        page.onRequestCancel.Add(() => StartTask(Initialize()));
        return page.view;
    }

    GuildRecruitSettingContentView CreateRecruiting()
    {
        var page = GuildRecruitSettingContentViewController.Create(selfGuildInfoGetRespons!, selfGuildRecruitInfo!);
        page.onClickRecruitSetting.Add(() => StartTask(OnClickRecruitSetting(page)));
        return page.view;
    }

    IEnumerator OnClickRecruitSetting(GuildRecruitSettingContentViewController page)
    {
        if (taskBlockGroup.isBlocking)
            yield break;
        using var busy = taskBlockGroup.Block();
        // The old state is kept because page.guildRecruitInfo is replaced below, while the choice
        // of message still depends on it. The result counts as a failure until an answer sets it.
        var (wasLooking, setting, result) = (page.guildRecruitInfo.is_recruit, page.currentSettingInfo, GAMEAPIRESULT_FAIL);
        // An amount of 0 is refused only when starting, because Change itself sends 0 to stop the
        // search.
        if (!wasLooking && setting.amount == 0)
        {
            yield return OkDialog.Create(null, "", GetStringTable(GuildAsyncRecruitUI40, FriendManagerUI16));
            yield break;
        }
        yield return CommonUtilBase.WhileConnecting(Change());
        page.guildRecruitInfo = selfGuildRecruitInfo!;
        var isDone = result == GAMEAPIRESULT_OK;
        yield return wasLooking
            ? OkDialog.Tell(isDone ? GuildAsyncRecruitUI12 : GuildAsyncRecruitUI14, isDone ? GuildAsyncRecruitUI13 : GuildAsyncRecruitUI15)
            : OkDialog.Tell(isDone ? GuildAsyncRecruitUI16 : GuildAsyncRecruitUI19, isDone ? GuildAsyncRecruitUI17 : GuildAsyncRecruitUI20);

        IEnumerator Change()
        {
            yield return CommonApi.SetGuildRecruitStart(answer => result = answer, wasLooking ? 0 : setting.amount, setting.minLv, setting.maxLv,
                setting.message, setting.policyId, setting.combatPotentialMin, setting.combatPotentialMax);
            // Read after the change, so that the page shows the state the server holds now.
            yield return CommonApi.GetGuildRecruitStart(reply => selfGuildRecruitInfo = reply);
        }
    }
}
