using static TutorialTaskAbstract;

// Leads to the bar of a player who has something new for it, and out again.
public partial class SkillMenuController
{
    void Guide()
    {
        if (Running<SkillShortcutTutorialTask>() is not { } lesson)
            return;
        if (lesson.CheckStep(BaseStep.ToClose))
            lesson.SetCloseFocus(this, BaseStep.EndTutorial);
        else
            lesson.SetFocus(frameWindow, FindCategoryInfoById(ShortcutEditCategoryId)!.categoryView.button, null);
    }
}
