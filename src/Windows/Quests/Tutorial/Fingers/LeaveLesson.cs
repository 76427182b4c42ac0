namespace GELM;

/// <summary>Lets the back key end a lesson, and then do in a window what it always does.</summary>
public sealed class LeaveLesson : UIPanel
{
    public override bool SetFocus(bool isOn) => false;

    public override bool OnBackKey()
    {
        var isOnMainScreen = UIManager.MainUIFocused;
        GameSystem.inst.tutorialFlowManager.AbortTutorial();
        return isOnMainScreen;
    }

    protected override void OnCreate() => CanvasManager.instance.RegistPanel(CanvasManager.Layer.TutorialFinger, this, isSetParent: false);

    protected override void OnDestroy() => CanvasManager.instance.UnregistPanel(CanvasManager.Layer.TutorialFinger, this);
}
