using System.Collections;

namespace GELM;

/// <summary>A page of the own guild's window. It stands on the page's root.</summary>
public abstract class GuildPageController : FrameContentViewControllerAbstract
{
    protected GuildManagerWindowController Window => (GuildManagerWindowController)frameWindowController;
    protected GuildDataController Guild => Window.dataController;
    protected FrameWindowNavigation Navigation => Window.frameWindowNavigation;

    // Others join, leave and rise while the page is open. Below another window it is read anew in any case.
    protected override void OnCreate()
    {
        base.OnCreate();
        Follow(NetManager.onNotified, key =>
        {
            if (key.Contains("guild") && canClose && Window.isInFront)
                UpdateContent();
        });
    }

    /// <summary>Asks the server anew. Whatever the page still does ends.</summary>
    public void UpdateContent()
    {
        StopAllTasks();
        StartTask(Update());
    }

    // A player who has left the guild meanwhile, or was put out, has nothing to do here any more.
    IEnumerator Update()
    {
        yield return UpdateContentTask();
        if (Guild.IsBelong)
            Navigation.UpdateTitle(Window);
        else
            Window.ShutDown_Public();
    }

    /// <summary>A window that was open over this page is closed.</summary>
    public virtual void OnBackController() => UpdateContent();

    protected abstract IEnumerator UpdateContentTask();
}
