using System.Collections;
using static TutorialTaskAbstract;

namespace GELM.Dungeon;

public abstract partial class RoomListContentViewController
{
    public sealed partial class JoinController
    {
        // Ends the lesson if the player already has a room, because the page to choose a dungeon is not shown then. The lesson starts again
        // another time.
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

        // Points at the dungeon of the lesson. If the player talks to an NPC who does not offer it, the lesson ends.
        IEnumerator PointAtTheDungeon()
        {
            if (lesson is not { } running || !running.CheckStep(DungeonSkipTutorialTask.Step.SelectRoomCell))
                yield break;
            var lack = ConditionResult.None;
            if (contentView.Find(running.action.dungeonNo) is { dungeonElement: var dungeon })
                yield return dungeonData.CheckCondition(found => lack = found, dungeon, null, JoinMode.Skip);
            // Waits one frame, because the rows of the list get their positions only then.
            yield return null;
            // Ends the lesson if the player could not pay, because the hand would lead to a refusal. The lesson starts again another time.
            if ((lack & ~ConditionResult.NotEnoughDp) != ConditionResult.None)
                running.SetStep(BaseStep.EndTutorial);
            else if (contentView.Find(running.action.dungeonNo) is { } cell)
                running.SetFocus(frameWindowController.frameWindow, cell.button, DungeonSkipTutorialTask.Step.SelectSkipButton);
            else
                running.SetCloseFocus(frameWindowController, BaseStep.EndTutorial);
        }
    }
}
