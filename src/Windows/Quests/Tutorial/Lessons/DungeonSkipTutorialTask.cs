using System.Collections;
using System.Runtime.CompilerServices;
using static TutorialActionElement;

/// <summary>Sends for what lies at the end of a dungeon, instead of going there. The keeper of the dungeon must stand before the player.</summary>
public sealed class DungeonSkipTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    public enum Step { SelectRoomCell = 4, SelectSkipButton, SelectConfirmButton }

    public DungeonSkipAction action => (DungeonSkipAction)actionElement.action!;

    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.DungeonSkip, element => new DungeonSkipTutorialTask(element), HasBeenThroughOne);

    protected override IEnumerator Teach()
    {
        SetStep(Step.SelectRoomCell);
        // The keeper's window ends it. If it did not open, or something else closed it, nothing is left to be shown.
        yield return new Until(() => UIManager.MainUIFocused);
        SetStep(BaseStep.EndTutorial);
    }

    static bool HasBeenThroughOne() => GlobalResources.instance.achievementData.FindAll(deed => deed.kind == AchieveType.ChallengeDungeonClear)
        .Exists(deed => GameSystem.inst.achieveData.CheckAchieveClear(deed.achive_no));
}
