namespace GELM;

/// <summary>Invisible panel that lets the back key end a lesson without closing the window below.</summary>
public sealed class LeaveLesson : UIPanel
{
    public override bool SetFocus(bool isOn) => false;

    public override bool OnBackKey()
    {
        GameSystem.inst.tutorialFlowManager.AbortTutorial();
        return true;
    }

    protected override void OnCreate() => CanvasManager.instance.RegistPanel(CanvasManager.Layer.TutorialFinger, this, isSetParent: false);

    protected override void OnDestroy() => CanvasManager.instance.UnregistPanel(CanvasManager.Layer.TutorialFinger, this);
}
