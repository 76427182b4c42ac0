using System.Collections;
using static TutorialActionElement;
using static UIUtil;

/// <summary>
/// Base class of tutorial lessons. Windows check which lesson is running and point at its next step. If a lesson is not running, calling
/// its methods has no effect.
/// </summary>
public abstract class TutorialTaskAbstract(TutorialActionElement element)
{
    /// <summary>Steps that all tutorial lessons have.</summary>
    public enum BaseStep
    {
        None = 0,
        ToClose = int.MaxValue - 1,
        EndTutorial = int.MaxValue,
    }

    public TutorialActionElement actionElement => element;
    public ActionType actionType => element.actionType;
    public int step { get; private set; }

    /// <summary>Returns the running lesson if it has the type <typeparamref name="T"/>; otherwise null.</summary>
    public static T? Running<T>() where T : TutorialTaskAbstract => GameSystem.inst.Exists() ? Manager.CurrentTutorialTask<T>() : null;

    /// <summary>Whether this lesson is the running one.</summary>
    public bool isTutorial => Manager.currentTutorialTask == this;

    protected static TutorialFlowManager Manager => GameSystem.inst.tutorialFlowManager;

    public void SetStep(VEnum step)
    {
        if (isTutorial)
            this.step = step;
    }

    public bool CheckStep(VEnum step) => isTutorial && this.step == step;

    /// <summary>Marks the lesson as learned, even if the player does not complete its last steps.</summary>
    public void MarkFinishedTutorial()
    {
        if (isTutorial)
            Manager.MarkFinishedTutorial();
    }

    /// <summary>Marks the lesson as learned and continues with its last part, in which the player closes the windows.</summary>
    public void LeadOut()
    {
        MarkFinishedTutorial();
        SetStep(BaseStep.ToClose);
    }

    public IEnumerator Run()
    {
        var body = Manager.StartTask(Teach());
        yield return new Until(() => !isTutorial || step == (int)BaseStep.EndTutorial);
        body.Stop();
        if (isTutorial)
            Manager.EndTutorial();
    }

    /// <summary>Runs the lesson's own steps. The other steps are shown by the windows.</summary>
    protected abstract IEnumerator Teach();

    /// <summary>
    /// Points at an entry of the main menu, or at a button beside the menu, whenever the player is free, until the lesson ends.
    /// </summary>
    protected IEnumerator LeadToMenu(object entry)
    {
        while (true)
        {
            // The hand disappears with the main screen, for example while the player is writing in the chat. If it did not return, the player
            // would have to stand still without knowing why.
            yield return new Until(() => Manager.HasThePlayer && !UIGuideModalFinger.isLeading && !CheckStep(BaseStep.EndTutorial));
            UIManager.inst.SetMainUIMenuSelectMode(true);
            var screen = UIManager.inst.mainUI!;
            // The large map would cover the menu.
            screen.CloseLargeMap();
            screen.SetGuideFocus(entry);
            yield return null;
        }
    }

    // Methods that point at what the player should press next.

    /// <summary>Points at a button. Pressing it starts the next step, if one is given.</summary>
    public void SetFocus(Component root, Component target, VEnum? nextStep, DockType dockType = DockType.Center)
    {
        if (isTutorial)
            UIGuideModalFinger.share.SetFocus(root.Object, target, () => step = nextStep ?? step, dockType);
    }

    public void SetUnFocus()
    {
        if (isTutorial)
            UIGuideModalFinger.share.SetUnFocus();
    }

    /// <summary>Points at the button that closes a window.</summary>
    public void SetCloseFocus(FrameWindowControllerAbstract window, VEnum? nextStep, DockType dockType = DockType.Center)
    {
        SetStep(BaseStep.ToClose);
        SetFocus(window.frameWindow, window.frameWindow.backButton, nextStep, dockType);
    }

    /// <summary>Points at one of a dialog's answers. Returns the dialog, so that a coroutine can wait for it.</summary>
    public static YesNoDialog SetFocus(TutorialTaskAbstract? tutorialTask, YesNoDialog dialog, bool isYes, VEnum? nextStep, DockType dockType = DockType.Center)
    {
        tutorialTask?.SetFocus(dialog, isYes ? dialog.yesButton : dialog.noButton, nextStep, dockType);
        return dialog;
    }

    public static YesNoCancelDialog SetFocus(TutorialTaskAbstract? tutorialTask, YesNoCancelDialog dialog, YesNoCancelDialog.Result buttonType, VEnum? nextStep)
    {
        tutorialTask?.SetFocus(dialog, dialog.ButtonOf(buttonType), nextStep);
        return dialog;
    }

    public static CountInputDialog SetFocus(TutorialTaskAbstract? tutorialTask, CountInputDialog dialog, VEnum? nextStep)
    {
        tutorialTask?.SetFocus(dialog, dialog.yesButton, nextStep);
        return dialog;
    }

    public static T SetFocus<T>(TutorialTaskAbstract? tutorialTask, T dialog, VEnum? nextStep) where T : OkDialogBase
    {
        tutorialTask?.SetFocus(dialog, dialog.button, nextStep);
        return dialog;
    }
}
