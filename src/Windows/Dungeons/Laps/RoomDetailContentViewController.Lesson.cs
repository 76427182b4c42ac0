/*
 * Moves the guiding hand of the quick-clear lesson from the skip button to the count dialog, the
 * notices and the way out. Each helper looks the lesson up anew, because it may have ended
 * meanwhile. The skip button and the way out also require the matching step.
 */
namespace GELM.Dungeon;

// The lesson about quick clears, which bring a dungeon's rewards without playing it.
public abstract partial class RoomDetailContentViewController
{
    static DungeonSkipTutorialTask? lesson => TutorialTaskAbstract.Running<DungeonSkipTutorialTask>();

    void PointAt(Button skipButton)
    {
        if (lesson is { } running && running.CheckStep(DungeonSkipTutorialTask.Step.SelectSkipButton))
            running.SetFocus(frameWindowController.frameWindow, skipButton, DungeonSkipTutorialTask.Step.SelectConfirmButton);
    }

    static void PointAt(CountInputDialog dialog) => lesson?.SetFocus(dialog, dialog.yesButton, nextStep: null);

    static OkDialog Tell(string text) => TutorialTaskAbstract.SetFocus(lesson, OkDialog.Create(null, "", text), nextStep: null);

    void PointAtTheWayOut()
    {
        if (lesson is { } running && running.CheckStep(TutorialTaskAbstract.BaseStep.ToClose))
            running.SetCloseFocus(frameWindowController, nextStep: null);
    }
}
