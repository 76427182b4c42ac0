using Morvik.Context.PlayerPrefsService;

/// <summary>A lesson. Windows ask for the one that runs and lead the player on; what they say to any other has no effect.</summary>
public abstract class TutorialTaskAbstract
{
    /// <summary>The steps that all lessons have.</summary>
    public enum BaseStep
    {
        None = 0,
        ToClose = int.MaxValue - 1,
        EndTutorial = int.MaxValue,
    }

    public int step { get; private set; }

    /// <summary>Whether a lesson of this kind is the one that runs.</summary>
    public bool isTutorial => Manager.currentTutorialTask?.GetType() == GetType();

    static TutorialFlowManager Manager => GameSystem.inst.tutorialFlowManager;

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
            CharacterConfig.TutorialFinish(CharacterConfig.currentTutorial, isFinish: true);
    }

    /// <summary>Points at a control; pressing it leads to the next step, if there is one.</summary>
    public void SetFocus(Component root, Component target, VEnum? nextStep, UIUtil.DockType dockType, Vector2 offset = default)
    {
        if (isTutorial)
            UIGuideModalFinger.share.SetFocus(root.Object, target, () => step = nextStep ?? step, dockType, offset);
    }

    /// <summary>Leads the player out of a window.</summary>
    public void SetCloseFocus(FrameWindowControllerAbstract window, VEnum? nextStep, UIUtil.DockType dockType, Vector2 offset = default)
    {
        SetStep(BaseStep.ToClose);
        SetFocus(window.frameWindow, window.frameWindow.backButton, nextStep, dockType, offset);
    }

    /// <summary>Points at an answer, and hands the dialog on so that a task can wait for it.</summary>
    public static YesNoDialog SetFocus(TutorialTaskAbstract? tutorialTask, YesNoDialog dialog, bool isYes, VEnum? nextStep, UIUtil.DockType dockType, Vector2 offset = default)
    {
        tutorialTask?.SetFocus(dialog, isYes ? dialog.yesButton : dialog.noButton, nextStep, dockType, offset);
        return dialog;
    }
}
