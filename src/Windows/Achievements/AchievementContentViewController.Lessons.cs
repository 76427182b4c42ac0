using static TutorialTaskAbstract;

namespace GELM.Achievement;

// The lesson that shows newcomers the button for taking all rewards at once.
public sealed partial class AchievementContentViewController
{
    static AchieveAutoReceiveTutorialTask? lesson => Running<AchieveAutoReceiveTutorialTask>();

    void Guide()
    {
        if (!contentView.allReceiptButton.Interactable)
            lesson?.LeadOut();
        if (lesson?.CheckStep(BaseStep.ToClose) == true)
            lesson.SetCloseFocus(frameWindowController, null);
        else
            lesson?.SetFocus(frameWindowController.frameWindow, contentView.allReceiptButton, null);
    }
}
