public partial class NetManager
{
    const double FullBarTime = 0.2;

    ILoadingWindow? loadingWindow;

    /// <summary>Total number of loading steps, and number of completed ones. The loading code updates both.</summary>
    public int progress_max, progress_current;

    /// <summary>Opens the loading window, unless it is still open from the previous step.</summary>
    public void CreateLoadingWindow(bool isMsg)
    {
        if (loadingWindow is { } window && window.Object.Exists())
            return;
        loadingWindow = OpenLoadingWindow();
        if (isMsg)
            loadingWindow?.DisplayTips();
        else
            loadingWindow?.ChangeLogoToLoadingImage(GlobalResources.instance.loadingImageData);
    }

    /// <summary>Fills the loading bar and closes the window a moment later.</summary>
    public void DestroyLoadingWindow()
    {
        if (loadingWindow is not { } window || !window.Object.Exists())
            return;
        window.SetMainProgress(1);
        window.Object.Destroy(FullBarTime);
        loadingWindow = null;
    }

    public void DestroyLoadingWindowNow()
    {
        if (loadingWindow is { } window && window.Object.Exists())
            window.Object.Destroy();
        loadingWindow = null;
    }

    /// <summary>Fades the loading window out. The player can use the game below the window at once.</summary>
    public void FadeLoadingWindow()
    {
        if (loadingWindow is { } window && window.Object.Exists())
        {
            window.SetMainProgress(1);
            window.Object.GroupState.BlocksInput = false;
            AlphaTween.Begin(window.Object, 1, 0, fadeTime);
            window.Object.Destroy(fadeTime);
        }
        loadingWindow = null;
    }

    public void InitProgressIndex()
    {
        progress_max = 0;
        progress_current = 0;
    }

    void UpdateProgress()
    {
        if (progress_max > 0 && loadingWindow is { } window && window.Object.Exists())
            window.SetMainProgress(Math.Clamp((float)progress_current / progress_max, 0, 1));
    }
}
