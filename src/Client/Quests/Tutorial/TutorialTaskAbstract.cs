using System.Collections;
using static TutorialActionElement;
using static UIUtil;

/// <summary>A lesson. Windows ask for the one that runs and lead the player on; what they say to any other has no effect.</summary>
public abstract class TutorialTaskAbstract(TutorialActionElement element)
{
    /// <summary>The steps that all lessons have.</summary>
    public enum BaseStep
    {
        None = 0,
        ToClose = int.MaxValue - 1,
        EndTutorial = int.MaxValue,
    }

    public TutorialActionElement actionElement => element;
    public ActionType actionType => element.actionType;
    public int step { get; private set; }

    /// <summary>The lesson that runs, if it is of that kind.</summary>
    public static T? Running<T>() where T : TutorialTaskAbstract => GameSystem.inst.Exists() ? Manager.CurrentTutorialTask<T>() : null;

    /// <summary>Whether it is the one that runs.</summary>
    public bool isTutorial => Manager.currentTutorialTask == this;

    protected static TutorialFlowManager Manager => GameSystem.inst.tutorialFlowManager;

    public void SetStep(VEnum step)
    {
        if (isTutorial)
            this.step = step;
    }

    public bool CheckStep(VEnum step) => isTutorial && this.step == step;

    /// <summary>The player has learned it, whatever follows.</summary>
    public void MarkFinishedTutorial()
    {
        if (isTutorial)
            Manager.MarkFinishedTutorial();
    }

    /// <summary>The player has just learned it; the rest is the way out.</summary>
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

    /// <summary>What it does by itself; the rest is up to the windows.</summary>
    protected abstract IEnumerator Teach();

    /// <summary>Leads to an entry of the main menu, or to a button above it, as soon as the player is free.</summary>
    protected IEnumerator LeadToMenu(object entry)
    {
        yield return new Until(() => Manager.HasThePlayer);
        UIManager.inst.mainUI!.SetGuideFocus(entry);
    }

    // Points at what the player shall press next.

    /// <summary>Pressing it leads to the next step, if there is one.</summary>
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

    /// <summary>Leads the player out of a window.</summary>
    public void SetCloseFocus(FrameWindowControllerAbstract window, VEnum? nextStep, DockType dockType = DockType.Center)
    {
        SetStep(BaseStep.ToClose);
        SetFocus(window.frameWindow, window.frameWindow.backButton, nextStep, dockType);
    }

    /// <summary>Points at an answer, and hands the dialog on so that a task can wait for it.</summary>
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
