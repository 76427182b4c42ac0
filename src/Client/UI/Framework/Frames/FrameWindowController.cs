/// <summary>Base class for most windows. The main screen (HUD) is hidden while such a window is open.</summary>
public abstract class FrameWindowController : FrameWindowControllerAbstract
{
    public override void OnClickBackButton()
    {
        if (canGoBack && isLastWindow)
            UIManager.MainUIVisible = true;
        base.OnClickBackButton();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        UIManager.MainUIVisible = false;
    }

    protected override void ShutDown()
    {
        UIManager.MainUIVisible = true;
        base.ShutDown();
    }
}
