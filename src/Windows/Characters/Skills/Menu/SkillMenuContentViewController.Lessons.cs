using static LearnSkillDatas;
using static TutorialTaskAbstract;

// Lesson that shows newcomers how to learn a skill: choose it, raise its level, confirm.
public partial class SkillMenuContentViewController
{
    void Guide(List<LearnInfo> skills)
    {
        if (Running<SkillLearnTutorialTask>() is not { } lesson)
            return;
        if (data.registData.GetProcessState().count > 0)
            lesson.SetFocus(frameWindowController.frameWindow, contentView.submitButton.button, null);
        else if (lesson.CheckStep(BaseStep.ToClose) || FindNext(skills) is not (>= 0 and var next))
            lesson.SetCloseFocus(frameWindowController, BaseStep.EndTutorial);
        else if (selectData.element == skills[next].element)
            lesson.SetFocus(frameWindowController.frameWindow, contentView.levelUpButton.button, null);
        else
            lesson.SetFocus(frameWindowController.frameWindow, barInstanceList[next].button, null);
    }

    /// <summary>
    /// Next skill that can be learned. New skills come before further levels of known ones, because the lesson's texts speak of a new
    /// skill.
    /// </summary>
    int FindNext(List<LearnInfo> skills) =>
        skills.FindIndex(skill => !skill.isLearn && CanBeRaised(skill)) is >= 0 and var unknown ? unknown : skills.FindIndex(CanBeRaised);

    bool CanBeRaised(LearnInfo skill) => ButtonsFor(skill).levelUp is { buttonTitle: StringTable.TableData.SkillDetailUI23, buttonAction: not null }
        && data.GetSelectableLevelUpResultInfos(skill, isBulk: false) is [{ failedLevelUpData: null }, ..];
}
