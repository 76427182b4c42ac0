using System.Collections;
using System.Runtime.CompilerServices;
using static TutorialActionElement;

/// <summary>
/// Lesson that shows how to get the rewards of a dungeon without playing it. It runs while the player is talking to the NPC who offers the
/// dungeon.
/// </summary>
public sealed class DungeonSkipTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    public enum Step { SelectRoomCell = 4, SelectSkipButton, SelectConfirmButton }

    public DungeonSkipAction action => (DungeonSkipAction)actionElement.action!;

    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.DungeonSkip, element => new DungeonSkipTutorialTask(element), HasBeenThroughOne);

    protected override IEnumerator Teach()
    {
        SetStep(Step.SelectRoomCell);
        // The NPC's dungeon window ends the lesson. If the main screen returns first, that window was not opened or was closed in another
        // way, so the lesson ends here.
        yield return new Until(() => UIManager.MainUIFocused);
        SetStep(BaseStep.EndTutorial);
    }

    static bool HasBeenThroughOne() => GlobalResources.instance.achievementData.FindAll(deed => deed.kind == AchieveType.ChallengeDungeonClear)
        .Exists(deed => GameSystem.inst.achieveData.CheckAchieveClear(deed.achive_no));
}
