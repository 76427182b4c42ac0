using System.Collections;
using Morvik.Context.PlayerPrefsService;

// While a lesson is on the main screen the character stands still. Walking on ends the lesson.
public partial class TutorialFlowManager
{
    const double quietSeconds = 6;

    /// <summary>Seconds after a fight in which the next foe may already be chosen, and run to.</summary>
    const double restSeconds = 3;

    /// <summary>For so many seconds the player may read what has just happened. Who walks on meanwhile does not leave a lesson of which he has seen nothing.</summary>
    const double readingSeconds = 6;

    /// <summary>A player who lets the character play and does not answer for this long is not there.</summary>
    const double awaySeconds = 20;

    /// <summary>Auto-play goes on without the player. Nothing is taught until he is back.</summary>
    bool isUnattended;

    TaskHandle? holding;
    TaskHandle? missing;

    /// <summary>A talk or a window may have stopped the character before the lesson did.</summary>
    public bool isHeld { get; private set; }

    /// <summary>Whether the player was free and now waits for the lesson alone.</summary>
    public bool HasThePlayer => isHeld && IsFree;

    // A window that the player has opened may still be on its way.
    static bool IsFree => UIManager.MainUIFocused && !GameSystem.inst.nowWindowManager.Exists();

    static bool hasNews => InformTextWindow.isTelling || InformTextWindow.hasNews || TweenMessageManager.IsBusy;

    // Friends would go on without whoever is taught there, and nothing may cover what he has won. Only what is said about the place itself comes at once.
    static bool IsRoomRunning => GameSystem.inst.dungeonController?.GetState() is PvController.PvState.Playing or PvController.PvState.End;

    // Who comes home wants to look around, and to furnish.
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
        // Words before it may have stopped the player already.
        if (isHeld)
            OfferButtons(currentTutorialTask);
        while (currentTutorialTask is { } lesson)
        {
            var isInTheWay = (IsRoomRunning || IsInAHome) && !IsHere(lesson.actionElement);
            if (PlayerController.inst is { foes.MayComeSoon: true } || isInTheWay)
                restedAt = Clock.Now + restSeconds;
            if (!UIManager.MainUIFocused)
                readUntil = Clock.Now + readingSeconds;
            // It may have come while the room still waited for players.
            if (isHeld && (isInTheWay || UIManager.MainUIFocused && OwnHp < hp || IsQuestionBelowHand))
            {
                StartTask(Postpone(lesson.actionElement));
                yield break;
            }
            hp = OwnHp;
            if (IsFree && !SceneManager.invalidGamePlay && Clock.Now >= restedAt && (!hasNews || Clock.Now >= readUntil))
            {
                // It may have been learned by doing, in a fight for which the lesson had to wait.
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

    // Words need none.
    static void OfferButtons(TutorialTaskAbstract? lesson)
    {
        if (lesson is not WordingsTalkTextTutorialTask)
            UIManager.inst.SetMainUIMenuSelectMode(true);
    }

    // Whoever presses anything is back. He wants to do that first, and then hears what he has missed.
    IEnumerator TeachOnReturn()
    {
        yield return new Until(() => Input.AnyKeyDown || Input.Touches.Count > 0 || !PlayerController.isAutoPlaying);
        isUnattended = false;
        restsUntil = Clock.Now + quietSeconds;
    }

    // A friend may ask something meanwhile. What the lesson itself asks is what the hand points at.
    static bool IsQuestionBelowHand => UIGuideModalFinger.isShowGuide && CanvasManager.instance.focusedUIPanel is DialogBase question
        && UIGuideModalFinger.share.focusTarget is { } target && target.Object.GetAbove<DialogBase>() != question;

    /// <summary>A fall or a lost line has taken away what the player was about to read.</summary>
    public void BeginAgain()
    {
        if (currentTutorialTask is { actionElement: var lesson })
            StartTask(Postpone(lesson));
    }

    // While the character is being hit, or is asked something, there is no time for lessons.
    IEnumerator Postpone(TutorialActionElement lesson)
    {
        // Words count as said from the first one on. These were not read to the end.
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

    // With a pad the stick chooses among the buttons.
    static bool WantsToPlay() => !PadInput.inst.isPadUsed
        && (PadInput.GetValue(PadInput.ActionStickType.Move) != Vector2.Zero || PadInput.GetButtonDown(PadInput.ActionType.Fire1));
}
