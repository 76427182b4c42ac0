using System.Collections;
using static TutorialActionElement;

// Lessons that begin when the player comes to a place.
public partial class TutorialFlowManager
{
    /// <summary>Seconds for which the name of a field is shown.</summary>
    const double LookingAround = 3.5;

    TaskHandle? observing;

    static FieldElement? Field => SceneManager.inst.currentField;

    /// <summary>Starts to watch for places in the new field that have a lesson.</summary>
    public void NotifyFieldIn()
    {
        RecallDue();
        RestartTask(ref observing, Observe());
    }

    // After a player has arrived, the name of the field is shown before any lesson.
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
            // Lessons about the whole field are shown at once; those about places in it wait until the pause between lessons is over.
            if (places.Find(lesson => IsReached(lesson) && (lesson.trigger is FieldInTrigger || Clock.Now >= restsUntil)) is { } reached)
            {
                places.Remove(reached);
                StartTutorial(reached);
            }
            yield return null;
        }
    }

    static bool IsHere(TutorialActionElement lesson) => Field is { field_no: var field } && lesson.trigger switch
    {
        FieldInTrigger trigger => trigger.fieldNo == field,
        AreaInTrigger trigger => trigger.fieldNo == field,
        NpcAreaInTrigger trigger => Tables.npcData.Find(trigger.npcNo)?.fieldNo == field,
        _ => false,
    };

    // Whether a lesson is about a place in another field, which the player has left.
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
