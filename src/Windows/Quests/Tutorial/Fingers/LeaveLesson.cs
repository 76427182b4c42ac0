namespace GELM;

/// <summary>Lets the back key end a lesson. The window below stays.</summary>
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
