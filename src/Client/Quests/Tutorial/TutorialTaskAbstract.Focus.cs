using static UIUtil;

// Points at what the player shall press next.
public partial class TutorialTaskAbstract
{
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
