/// <summary>The usual window: the main screen of the field is hidden while its stack is open.</summary>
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
