using System.Collections;

namespace GELM;

/// <summary>Base class of the pages in the guild window. The component sits on the page's root object.</summary>
public abstract class GuildPageController : FrameContentViewControllerAbstract
{
    protected GuildManagerWindowController Window => (GuildManagerWindowController)frameWindowController;
    protected GuildDataController Guild => Window.dataController;
    protected FrameWindowNavigation Navigation => Window.frameWindowNavigation;

    // Refreshes the page when other members change the guild. If another window covers the page, it is refreshed when that window closes.
    protected override void OnCreate()
    {
        base.OnCreate();
        Follow(NetManager.onNotified, key =>
        {
            if (key.Contains("guild") && canClose && Window.isInFront)
                UpdateContent();
        });
    }

    /// <summary>Loads the page's data again. Coroutines of the page that are still running are stopped.</summary>
    public void UpdateContent()
    {
        StopAllTasks();
        StartTask(Update());
    }

    // Closes the window if the player no longer belongs to the guild.
    IEnumerator Update()
    {
        yield return UpdateContentTask();
        if (Guild.IsBelong)
            Navigation.UpdateTitle(Window);
        else
            Window.ShutDown_Public();
    }

    /// <summary>Called when a window on top of this page has closed.</summary>
    public virtual void OnBackController() => UpdateContent();

    protected abstract IEnumerator UpdateContentTask();
}
