using System.Collections;
using Morvik.Context.PlayerPrefsService;

// During a tutorial lesson on the main screen, the character stands still. If the player tries to walk, the lesson is interrupted.
public partial class TutorialFlowManager
{
    const double quietSeconds = 6;

    /// <summary>Seconds that a lesson waits after a fight, because the character may already be running to the next enemy.</summary>
    const double restSeconds = 3;

    /// <summary>
    /// Seconds for which the player can read the latest messages before a lesson begins. Walking during this time does not interrupt the
    /// lesson, because the player has not seen it yet.
    /// </summary>
    const double readingSeconds = 6;

    /// <summary>After this many seconds without input during auto-play, the player is considered absent.</summary>
    const double awaySeconds = 20;

    /// <summary>Whether the player is absent while auto-play continues. No lessons are shown until the player returns.</summary>
    bool isUnattended;

    TaskHandle? holding;
    TaskHandle? missing;

    /// <summary>Whether the current lesson has stopped the character. False if only a conversation or a window has stopped it.</summary>
    public bool isHeld { get; private set; }

    /// <summary>Whether the lesson has stopped the character and no other window is open.</summary>
    public bool HasThePlayer => isHeld && IsFree;

    // Also check for a window that the player has just opened, because it may not be visible yet.
    static bool IsFree => UIManager.MainUIFocused && !GameSystem.inst.nowWindowManager.Exists();

    static bool hasNews => InformTextWindow.isTelling || InformTextWindow.hasNews || TweenMessageManager.IsBusy;

    // During a fight in a dungeon or other room, show no lessons, because the player's companions would continue alone. After the fight,
    // nothing may cover the rewards. Lessons about the room itself are an exception.
    static bool IsRoomRunning => GameSystem.inst.dungeonController?.GetState() is PvController.PvState.Playing or PvController.PvState.End;

    // Show no lessons in player houses, because players want to look around and arrange furniture there.
    static bool IsInAHome => MyRoomEdit.MyRoomEditManager.GetInstance().m_field_no > 0;

    static long OwnHp => PlayerController.inst?.playerStatus.hp ?? 0;

    void StartWaitTutorialFinish()
    {
        RestartTask(ref holding, WaitTutorialFinish());
    }

    IEnumerator WaitTutorialFinish()
    {
        var hp = OwnHp;
        var restedAt = 0.0;
        var heldAt = Clock.Now;
        var readUntil = Clock.Now + readingSeconds;
        // If an earlier text of the same lesson has already stopped the character, make the menu buttons available immediately.
        if (isHeld)
            OfferButtons(currentTutorialTask);
        while (currentTutorialTask is { } lesson)
        {
            var isInTheWay = (IsRoomRunning || IsInAHome) && !IsHere(lesson.actionElement);
            if (PlayerController.inst is { foes.MayComeSoon: true } || isInTheWay)
                restedAt = Clock.Now + restSeconds;
            if (!UIManager.MainUIFocused)
                readUntil = Clock.Now + readingSeconds;
            // The lesson may have begun before the fight in this room started. Postpone it until the fight is over.
            if (isHeld && (isInTheWay || UIManager.MainUIFocused && OwnHp < hp || IsQuestionBelowHand))
            {
                StartTask(Postpone(lesson.actionElement));
                yield break;
            }
            hp = OwnHp;
            if (IsFree && !SceneManager.invalidGamePlay && Clock.Now >= restedAt && (!hasNews || Clock.Now >= readUntil))
            {
                // While the lesson was waiting for a fight to end, the player may already have done what it teaches. Check again whether it
                // is needed.
                if (!isHeld && (CharacterConfig.TutorialFinish(lesson.actionElement.id) || IsNeedless(lesson.actionElement) || !HasWork(lesson.actionElement)))
                {
                    Break();
                    StartTutorial(lesson.actionElement);
                    yield break;
                }
                isHeld = true;
                SceneManager.invalidGamePlay = true;
                heldAt = Clock.Now;
                OfferButtons(lesson);
            }
            if (isHeld && UIManager.MainUIFocused && PlayerController.isAutoPlaying && Clock.Now > heldAt + awaySeconds)
            {
                isUnattended = true;
                Break();
                StartTutorial(lesson.actionElement);
                RestartTask(ref missing, TeachOnReturn());
                yield break;
            }
            if (isHeld && UIManager.MainUIFocused && WantsToPlay())
                AbortTutorial();
            yield return null;
        }
        StopWaitTutorialFinish();
    }

    // Lessons that only show a text do not need the menu buttons.
    static void OfferButtons(TutorialTaskAbstract? lesson)
    {
        if (lesson is not WordingsTalkTextTutorialTask)
            UIManager.inst.SetMainUIMenuSelectMode(true);
    }

    // Any input shows that the player is back. The lesson follows a few seconds later, so that the player can act first.
    IEnumerator TeachOnReturn()
    {
        yield return new Until(() => Input.AnyKeyDown || Input.Touches.Count > 0 || !PlayerController.isAutoPlaying);
        isUnattended = false;
        restsUntil = Clock.Now + quietSeconds;
    }

    // Whether a dialog has opened that does not belong to the lesson, such as a friend request. The hand points at dialogs of the lesson
    // itself.
    static bool IsQuestionBelowHand => UIGuideModalFinger.isShowGuide && CanvasManager.instance.focusedUIPanel is DialogBase question
        && UIGuideModalFinger.share.focusTarget is { } target && target.Object.GetAbove<DialogBase>() != question;

    /// <summary>Restarts the lesson after its text was interrupted by the character's death or a lost connection.</summary>
    public void BeginAgain()
    {
        if (currentTutorialTask is { actionElement: var lesson })
            StartTask(Postpone(lesson));
    }

    // Postpones a lesson because the character is being attacked or the player has to answer a question.
    IEnumerator Postpone(TutorialActionElement lesson)
    {
        // A text is marked as read when it begins. This one was interrupted, so remove the mark.
        if (currentTutorialTask is WordingsTalkTextTutorialTask)
            CharacterConfig.TutorialFinish(lesson.id, isFinish: false);
        Break();
        var hp = OwnHp;
        var quietSince = Clock.Now;
        while (Clock.Now - quietSince < quietSeconds)
        {
            yield return null;
            if (OwnHp < hp || !UIManager.MainUIFocused)
                quietSince = Clock.Now;
            hp = OwnHp;
        }
        restsUntil = 0;
        StartTutorial(lesson);
    }

    void StopWaitTutorialFinish()
    {
        holding?.Stop();
        UIManager.inst.mainUI?.DestroyGuideFocus();
        if (!isHeld)
            return;
        isHeld = false;
        SceneManager.invalidGamePlay = false;
        UIManager.inst.SetMainUIMenuSelectMode(false);
    }

    // On a gamepad, the stick selects buttons during a lesson. It does not mean that the player wants to walk.
    static bool WantsToPlay() => !PadInput.inst.isPadUsed
        && (PadInput.GetValue(PadInput.ActionStickType.Move) != Vector2.Zero || PadInput.GetButtonDown(PadInput.ActionType.Fire1));
}
