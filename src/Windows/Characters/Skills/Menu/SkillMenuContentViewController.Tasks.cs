/*
 * Runs the steps that need waiting, as coroutines: the two tasks for levels ask or warn the player
 * and change the plan, LearnTask sends it, and RoutineInfoUpdateTask only renews the data. A
 * refusal ends a level task before the plan is touched. After a success the page is displayed
 * again first, and only then is the player led to the next button, which has to match the new
 * state.
 */
using System.Collections;
using static LearnSkillDatas;
using static SkillTreeRegistData;
using static StringTable.TableData;

// Changes the plan, and sends it to the server.
public partial class SkillMenuContentViewController
{
    IEnumerator SkillLevelUpTask(LearnInfo learnInfo)
    {
        if (SceneManager.inst.isStatusRestrictField)
        {
            yield return OkDialog.Tell(OfficialPvMenuUI24);
            yield break;
        }
        var results = data.GetSelectableLevelUpResultInfos(learnInfo, contentView.bulkLevelUpToggle.IsOn);
        var chosen = results.FirstOrDefault();
        if (contentView.popupDisplayToggle.IsOn || results.Length >= 2)
        {
            // Closing the window without a choice must count as a cancel, not as the first result.
            chosen = null;
            var window = SkillLevelUpController.Create(result => chosen = result, results);
            frameWindowController.frameWindowNavigation.PushFrameWindow(window, false);
            // The callback fills chosen while the window is open, so it may be read only after
            // this wait.
            yield return Until.Gone(window);
        }
        if (chosen is null)
            yield break;
        if (chosen.failedLevelUpData is { } failed)
            yield return SkillMenuMethod.ConfirmPreconditionFailedResultTask(null, failed, isPreview: false, frameWindowController);
        else if (data.RegistSkillLevelUp(chosen))
        {
            ReDisplay(chosen.nextSkillItemElement, forceScroll: false);
            // No further level can be planned here, so confirming is the next step.
            if (!contentView.levelUpButton.button.IsInteractable)
                CanvasManager.instance.LeadTo(contentView.submitButton.button);
        }
    }

    IEnumerator SkillLevelDownTask(LearnInfo learnInfo)
    {
        if (SceneManager.inst.isStatusRestrictField)
        {
            yield return OkDialog.Tell(OfficialPvMenuUI24);
            yield break;
        }
        var result = data.GetLevelDownResultInfo(learnInfo, contentView.bulkLevelUpToggle.IsOn);
        switch (result.failedResult)
        {
            case LevelDownResultInfo.FailedResult.None:
                // A result can hold several steps. The page follows the one that starts at the
                // chosen skill; if it leads to no other level, the skill itself stays displayed.
                if (data.RegistSkillLevelDown(result) && result.transitionDataList.Find(step => step.preSkillItemElement == result.targetSkillItemElement) is { } step)
                {
                    ReDisplay(step.nextSkillItemElement ?? result.targetSkillItemElement, forceScroll: false);
                    CanvasManager.instance.LeadTo(contentView.levelUpButton.button);
                }
                break;
            case LevelDownResultInfo.FailedResult.Learn:
                yield return SkillMenuMethod.TellWhatStays(result.failedLevelUpData!);
                break;
            case LevelDownResultInfo.FailedResult.DifferentJob:
                yield return OkDialog.Tell(SkillDetailUI61);
                break;
            case LevelDownResultInfo.FailedResult.SkillResetItem:
                yield return OkDialog.Tell(SkillDetailUI40);
                break;
            case LevelDownResultInfo.FailedResult.PreconditionSkill:
                yield return OkDialog.Tell(SkillDetailUI41);
                break;
        }
    }

    IEnumerator LearnTask()
    {
        var isChanged = false;
        yield return SkillMenuMethod.ApplyRegistDataTask(changed => isChanged = changed, data.registData, frameWindowController.frameWindowNavigation);
        // Stays false unless the task reports a change; the reset of the plan below is then
        // skipped.
        if (!isChanged)
            yield break;
        TutorialTaskAbstract.Running<SkillLearnTutorialTask>()?.LeadOut();
        if (PlayerController.inst.jobElement is { jobRank: > 0 })
            GameSystem.inst.tutorialFlowManager.MarkLearned(TutorialActionElement.ActionType.SkillLearn);
        // The plan has been sent, so it is reset here, unlike in RoutineInfoUpdateTask.
        yield return data.UpdateInfoTask(isResetRegistData: true);
        ReDisplay(selectData.element, forceScroll: false);
        CanvasManager.instance.LeadTo(selectBar?.button);
    }

    /// <summary>Fetches the skills again when the time of a running skill is over. The plan is kept.</summary>
    IEnumerator RoutineInfoUpdateTask()
    {
        // Runs as a separate coroutine, because the window may have to show another page afterwards, which a running coroutine of this page
        // would prevent.
        yield return StartTask(() => data.UpdateInfoTask(isResetRegistData: false));
        menuData.controllerUpdateCategoryAction?.Invoke();
        // The action above may have replaced this page, so it must still exist before it is
        // displayed again.
        if (this.Exists())
            ReDisplay(selectData.element, forceScroll: false);
    }
}
