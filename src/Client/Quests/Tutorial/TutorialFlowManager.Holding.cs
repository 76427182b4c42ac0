using System.Collections;
using Morvik.Context.PlayerPrefsService;

// During a lesson on the main screen the character stands still. Players who walk on leave the lesson.
public partial class TutorialFlowManager
{
    const double quietSeconds = 6;

    /// <summary>Seconds that a lesson waits after a fight, since the character may already be on its way to the next enemy.</summary>
    const double restSeconds = 3;

    /// <summary>
    /// Seconds for which the player can read the latest messages before a lesson begins. Players who walk on during that time do not leave
    /// the lesson, since they have not seen it.
    /// </summary>
    const double readingSeconds = 6;

    /// <summary>Seconds without input after which a player on auto-play counts as absent.</summary>
    const double awaySeconds = 20;

    /// <summary>Whether the player is absent while auto-play goes on. There are no lessons until they return.</summary>
    bool isUnattended;

    TaskHandle? holding;
    TaskHandle? missing;

    /// <summary>Whether the present lesson has stopped the character. A talk or a window may have stopped it earlier.</summary>
    public bool isHeld { get; private set; }

    /// <summary>Whether the player has no other window open and waits only for the lesson.</summary>
    public bool HasThePlayer => isHeld && IsFree;

    // A window that the player has just opened may not be visible yet.
    static bool IsFree => UIManager.MainUIFocused && !GameSystem.inst.nowWindowManager.Exists();

    static bool hasNews => InformTextWindow.isTelling || InformTextWindow.hasNews || TweenMessageManager.IsBusy;

    // During a fight in a room there are no lessons, since the player's friends would go on alone, and after it nothing may cover the
    // rewards. Only lessons about the room itself are shown.
    static bool IsRoomRunning => GameSystem.inst.dungeonController?.GetState() is PvController.PvState.Playing or PvController.PvState.End;

    // Players who come home want to look around and furnish, so there are no lessons.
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
        // An earlier text of the lesson may already have stopped the player.
        if (isHeld)
            OfferButtons(currentTutorialTask);
        while (currentTutorialTask is { } lesson)
        {
            var isInTheWay = (IsRoomRunning || IsInAHome) && !IsHere(lesson.actionElement);
            if (PlayerController.inst is { foes.MayComeSoon: true } || isInTheWay)
                restedAt = Clock.Now + restSeconds;
            if (!UIManager.MainUIFocused)
                readUntil = Clock.Now + readingSeconds;
            // The lesson may have begun while the room was still waiting for players, so it is postponed when the fight begins.
            if (isHeld && (isInTheWay || UIManager.MainUIFocused && OwnHp < hp || IsQuestionBelowHand))
            {
                StartTask(Postpone(lesson.actionElement));
                yield break;
            }
            hp = OwnHp;
            if (IsFree && !SceneManager.invalidGamePlay && Clock.Now >= restedAt && (!hasNews || Clock.Now >= readUntil))
            {
                // The lesson may have waited for the end of a fight in which the player learned its subject without it.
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

    // Lessons that only show a text need no buttons.
    static void OfferButtons(TutorialTaskAbstract? lesson)
    {
        if (lesson is not WordingsTalkTextTutorialTask)
            UIManager.inst.SetMainUIMenuSelectMode(true);
    }

    // Any input shows that the player is back. The lesson follows a few seconds later, so that the player can first do what they came for.
    IEnumerator TeachOnReturn()
    {
        yield return new Until(() => Input.AnyKeyDown || Input.Touches.Count > 0 || !PlayerController.isAutoPlaying);
        isUnattended = false;
        restsUntil = Clock.Now + quietSeconds;
    }

    // Whether another dialog has opened during the lesson, such as a friend's request. Dialogs of the lesson itself are those that the hand
    // points at.
    static bool IsQuestionBelowHand => UIGuideModalFinger.isShowGuide && CanvasManager.instance.focusedUIPanel is DialogBase question
        && UIGuideModalFinger.share.focusTarget is { } target && target.Object.GetAbove<DialogBase>() != question;

    /// <summary>Restarts the lesson after a death or a lost connection has interrupted its text.</summary>
    public void BeginAgain()
    {
        if (currentTutorialTask is { actionElement: var lesson })
            StartTask(Postpone(lesson));
    }

    // Postpones a lesson while the character is being hit or the player has to answer a question.
    IEnumerator Postpone(TutorialActionElement lesson)
    {
        // Texts are marked as read when they begin. This one was interrupted, so the mark is removed.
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

    // With a pad, the stick selects buttons during a lesson, so it does not mean that the player wants to walk on.
    static bool WantsToPlay() => !PadInput.inst.isPadUsed
        && (PadInput.GetValue(PadInput.ActionStickType.Move) != Vector2.Zero || PadInput.GetButtonDown(PadInput.ActionType.Fire1));
}
