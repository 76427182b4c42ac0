/*
 * Lets the leader start or cancel the search for new members. UpdateRecruitCategory keeps the
 * tab's title in step with recruitFlag, and ShowRecruit puts the page into create or cancel mode
 * depending on myPartyAcceptInfo. Both tasks share taskBlockKey with leaving the party, so only
 * one of these actions runs at a time.
 */
using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

// Looking for members.
public partial class PartyMenuController
{
    /// <summary>Only the leader looks for members; the tab says whether he does already.</summary>
    void UpdateRecruitCategory()
    {
        if (partyManager.leaderCharaNo != PlayerController.inst.playerNo)
            return;
        var label = partyManager.recruitFlag ? PartyCreateUI12 : PartyCreateUI11;
        // An existing tab is only renamed, so repeated calls do not add a second one.
        if (FindCategoryInfoById((int)Category.Recruit) is { } known)
            known.categoryView.titleText.Value = GetStringTable(label);
        else
            Add(Category.Recruit, label, "flag-green", "PartyCreateContentView");
    }

    void ShowRecruit(PartyCreateContentViewWrapper page)
    {
        if (partyManager.myPartyAcceptInfo is { } recruit)
            page.CancelMode(() => StartTask(RecruitCancelTask(recruit, page)), recruit);
        else
            page.CreateMode(info => StartTask(RecruitCreateTask(info)));
    }

    IEnumerator RecruitCreateTask(PartyAcceptInfo info)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using (taskBlockGroup.Block(taskBlockKey))
            yield return partyManager.PartyOfferingTask(null, info);
        // The offering task hands back no result here, so recruitFlag tells whether the search has
        // started.
        var isDone = partyManager.recruitFlag;
        yield return OkDialog.Tell(PartyJoinCheckUI1, isDone ? PartyJoinCheckUI4 : PartyApplyUI13);
        if (isDone)
            ShutDown();
    }

    IEnumerator RecruitCancelTask(PartyAcceptInfo recruit, PartyCreateContentViewWrapper page)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        // Held to the end of the method, so the page has its new mode before another action can
        // start.
        using var busy = taskBlockGroup.Block(taskBlockKey);
        partyManager.CancelRecruit(recruit);
        yield return OkDialog.Tell(PartyMenuUI3, PartyInfoUI9);
        UpdateRecruitCategory();
        ShowRecruit(page);
    }
}
