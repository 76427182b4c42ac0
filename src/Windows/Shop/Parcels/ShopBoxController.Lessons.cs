using static TutorialTaskAbstract;
using Step = ShopBoxReceiveTutorialTask.Step;

namespace GELM;

// Shows a newcomer how all parcels are taken out at once.
public sealed partial class ShopBoxController
{
    static ShopBoxReceiveTutorialTask? tutorialTask => Running<ShopBoxReceiveTutorialTask>();

    protected override void OnDestroy()
    {
        tutorialTask?.SetStep(BaseStep.EndTutorial);
        base.OnDestroy();
    }

    void Guide(Button bulkReceiveButton)
    {
        if (tutorialTask is { } lesson && lesson.CheckStep(Step.SelectReceive))
            lesson.SetFocus(frameWindow, bulkReceiveButton, Step.ReceiveAll);
    }

    void SetToCloseTutorial()
    {
        tutorialTask?.LeadOut();
        tutorialTask?.SetCloseFocus(this, BaseStep.EndTutorial);
    }
}
