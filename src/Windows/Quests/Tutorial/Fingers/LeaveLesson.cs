namespace GELM;

/// <summary>Invisible panel that lets the back key end a lesson without closing the window below.</summary>
public sealed class LeaveLesson : UIPanel
{
    public override bool SetFocus(bool isOn) => false;

    public override bool OnBackKey()
    {
        // If the hand points at a window's back button, the back key does what the lesson asks for.
        if (UIGuideModalFinger.isShowGuide && UIGuideModalFinger.share.focusTarget is { } target
            && target == target.Object.GetAbove<FrameWindowAbstract>()?.backButton)
            return false;
        GameSystem.inst.tutorialFlowManager.AbortTutorial();
        return true;
    }

    protected override void OnCreate() => CanvasManager.instance.RegistPanel(CanvasManager.Layer.TutorialFinger, this, isSetParent: false);

    protected override void OnDestroy() => CanvasManager.instance.UnregistPanel(CanvasManager.Layer.TutorialFinger, this);
}
