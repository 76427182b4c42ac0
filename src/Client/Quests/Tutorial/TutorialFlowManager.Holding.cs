using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static TutorialActionElement;

// During a tutorial lesson on the main screen, the character stands still. If the player tries to walk, the lesson is interrupted.
public partial class TutorialFlowManager
{
    /// <summary>After this many seconds without input during auto-play, the player is considered absent.</summary>
    const double awaySeconds = 20;

    /// <summary>Whether the player is absent while auto-play continues. No lessons are shown until the player returns.</summary>
    bool isUnattended;

    /// <summary>Time at which the running lesson stopped the character; null if it has not done so.</summary>
    double? heldAt;

    TaskHandle? holding;
    TaskHandle? missing;

    /// <summary>Whether the running lesson has stopped the character. False if only a conversation or a window has stopped it.</summary>
    public bool isHeld => heldAt is not null;

    /// <summary>Whether the lesson has stopped the character and no other window is open.</summary>
    public bool HasThePlayer => isHeld && PlayerAttention.IsOnMainScreen;

    void StartWaitTutorialFinish(TutorialTaskAbstract lesson) => RestartTask(ref holding, WaitTutorialFinish(lesson));

    IEnumerator WaitTutorialFinish(TutorialTaskAbstract lesson)
    {
        var player = new PlayerAttention(lesson.actionElement);
        // If an earlier text of the same lesson has already stopped the character, make the menu buttons available immediately.
        if (isHeld)
            Hold(lesson);
        while (currentTutorialTask == lesson)
        {
            player.Update();
            if (isHeld && player.IsNeededElsewhere)
                StartTask(Postpone(lesson.actionElement));
            else if (player.IsFree)
                HoldIfUseful(lesson);
            // Check this last: if the player is already walking when the lesson stops the character, the lesson must not begin.
            if (isHeld && UIManager.MainUIFocused)
                LeaveIfIgnored(lesson, player.LastInput);
            yield return null;
        }
        StopWaitTutorialFinish();
    }

    void StopWaitTutorialFinish()
    {
        holding?.Stop();
        UIManager.inst.mainUI?.DestroyGuideFocus();
        if (!isHeld)
            return;
        heldAt = null;
        SceneManager.invalidGamePlay = false;
        UIManager.inst.SetMainUIMenuSelectMode(false);
    }

    // While the lesson was waiting, the player may already have done what it teaches.
    void HoldIfUseful(TutorialTaskAbstract lesson)
    {
        if (!isHeld && (IsSkipped(lesson.actionElement) || !HasWork(lesson.actionElement)))
        {
            Reconsider(lesson.actionElement);
            return;
        }
        SceneManager.invalidGamePlay = true;
        Hold(lesson);
    }

    void Hold(TutorialTaskAbstract lesson)
    {
        heldAt = Clock.Now;
        // Lessons that only show a text do not need the menu buttons.
        if (lesson is not WordingsTalkTextTutorialTask)
            UIManager.inst.SetMainUIMenuSelectMode(true);
    }

    void LeaveIfIgnored(TutorialTaskAbstract lesson, double lastInput)
    {
        if (PlayerController.isAutoPlaying && Clock.Now > Math.Max(heldAt!.Value, lastInput) + awaySeconds)
        {
            isUnattended = true;
            Reconsider(lesson.actionElement);
            RestartTask(ref missing, TeachOnReturn());
        }
        else if (WantsToPlay())
            AbortTutorial();
    }

    // On a gamepad, the stick selects buttons during a lesson. It does not mean that the player wants to walk.
    static bool WantsToPlay() => !PadInput.inst.isPadUsed
        && (PadInput.GetValue(PadInput.ActionStickType.Move) != Vector2.Zero || PadInput.GetButtonDown(PadInput.ActionType.Fire1));

    // Any input shows that the player is back. The lesson follows a few seconds later, so that the player can act first.
    IEnumerator TeachOnReturn()
    {
        yield return new Until(() => Input.AnyKeyDown || Input.Touches.Count > 0 || !PlayerController.isAutoPlaying);
        isUnattended = false;
        restsUntil = Clock.Now + PlayerAttention.QuietSeconds;
    }

    // Stops a lesson for which there is now a reason to skip or queue it.
    void Reconsider(TutorialActionElement lesson)
    {
        Break();
        StartTutorial(lesson);
    }

    /// <summary>Restarts the lesson after its text was interrupted by the character's death or a lost connection.</summary>
    public void BeginAgain()
    {
        if (currentTutorialTask is { actionElement: var lesson })
            StartTask(Postpone(lesson));
    }

    // Interrupts a lesson for something more urgent, and starts it again afterwards. A lesson that belongs to a conversation comes with the
    // next one.
    IEnumerator Postpone(TutorialActionElement lesson)
    {
        // A text is marked as read when it begins. This one was interrupted, so remove the mark.
        if (currentTutorialTask is WordingsTalkTextTutorialTask)
            CharacterConfig.TutorialFinish(lesson.id, isFinish: false);
        Break();
        if (lesson.trigger is NpcTalkTrigger)
            yield break;
        for (var player = new PlayerAttention(lesson); !player.IsQuiet; player.Update())
            yield return null;
        restsUntil = 0;
        StartTutorial(lesson);
    }
}
