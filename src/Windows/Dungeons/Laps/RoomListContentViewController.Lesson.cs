using System.Collections;
using static TutorialTaskAbstract;

namespace GELM.Dungeon;

public abstract partial class RoomListContentViewController
{
    public sealed partial class JoinController
    {
        // Whoever has a room of his own waiting finds no dungeon to choose. The lesson comes again another time.
        void LeadOutOfLesson()
        {
            if (Running<DungeonSkipTutorialTask>() is { } lesson && lesson.CheckStep(DungeonSkipTutorialTask.Step.SelectRoomCell))
                lesson.SetCloseFocus(frameWindowController, BaseStep.EndTutorial);
        }
    }

    public sealed partial class CreateController
    {
        static DungeonSkipTutorialTask? lesson => Running<DungeonSkipTutorialTask>();

        public override void OnBecomeActive()
        {
            base.OnBecomeActive();
            if (lesson is { } running && running.CheckStep(BaseStep.ToClose))
                running.SetCloseFocus(frameWindowController, BaseStep.EndTutorial);
        }

        protected override void OnDestroy()
        {
            base.OnDestroy();
            lesson?.SetStep(BaseStep.EndTutorial);
        }

        // The dungeon that the lesson means. If another keeper was opened, the lesson leads out again.
        IEnumerator PointAtTheDungeon()
        {
            if (lesson is not { } running || !running.CheckStep(DungeonSkipTutorialTask.Step.SelectRoomCell))
                yield break;
            // Rows have their places in the next frame.
            yield return null;
            if (contentView.Find(running.action.dungeonNo) is { } cell)
                running.SetFocus(frameWindowController.frameWindow, cell.button, DungeonSkipTutorialTask.Step.SelectSkipButton);
            else
                running.SetCloseFocus(frameWindowController, BaseStep.EndTutorial);
        }
    }
}
