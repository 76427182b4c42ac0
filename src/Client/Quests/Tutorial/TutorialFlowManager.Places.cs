using System.Collections;
using static TutorialActionElement;

// Tutorial lessons that begin when the player reaches a certain map or position.
public partial class TutorialFlowManager
{
    /// <summary>Seconds for which the name of a map is visible after the player has arrived.</summary>
    const double LookingAround = 3.5;

    TaskHandle? observing;

    static FieldElement? Field => SceneManager.inst.currentField;

    /// <summary>Starts checking whether the player reaches a position on the new map that triggers a lesson.</summary>
    public void NotifyFieldIn()
    {
        RecallDue();
        RestartTask(ref observing, Observe());
    }

    // Wait until the map's name is no longer visible, before any lesson begins.
    static IEnumerator LookAround()
    {
        yield return new Seconds(LookingAround);
        yield return new Until(() => !SceneManager.invalidGamePlay && UIManager.MainUIFocused);
    }

    IEnumerator Observe()
    {
        yield return LookAround();
        var places = Tables.tutorialActionData.FindAll(IsHere);
        while (places.Count > 0)
        {
            yield return new Until(() => !SceneManager.invalidGamePlay && UIManager.MainUIFocused && currentTutorialTask is null && !isUnattended);
            // Show lessons about the whole map immediately. Lessons about a position on it wait until the pause after the previous lesson
            // is over.
            if (places.Find(lesson => IsReached(lesson) && (lesson.trigger is FieldInTrigger || Clock.Now >= restsUntil)) is { } reached)
            {
                places.Remove(reached);
                StartTutorial(reached);
            }
            yield return null;
        }
    }

    /// <summary>Whether a lesson is about the current map or a position there.</summary>
    internal static bool IsHere(TutorialActionElement lesson) => Field is { field_no: var field } && lesson.trigger switch
    {
        FieldInTrigger trigger => trigger.fieldNo == field,
        AreaInTrigger trigger => trigger.fieldNo == field,
        NpcAreaInTrigger trigger => Tables.npcData.Find(trigger.npcNo)?.fieldNo == field,
        _ => false,
    };

    // Whether a lesson is about another map or a position there.
    static bool IsElsewhere(TutorialActionElement lesson) => lesson.trigger is FieldInTrigger or AreaInTrigger or NpcAreaInTrigger && !IsHere(lesson);

    static bool IsReached(TutorialActionElement lesson) => lesson.trigger switch
    {
        AreaInTrigger trigger => IsNear(trigger.centerPosition, trigger.areaRadius),
        NpcAreaInTrigger trigger => IsNear(Tables.npcData.Find(trigger.npcNo)!.position, trigger.areaRadius),
        _ => true,
    };

    static bool IsNear(Vector3 place, float radius) =>
        PlayerController.inst.Exists() && Vector3.DistanceSquared(PlayerController.inst.Transform.Position, place) <= radius * radius;
}
