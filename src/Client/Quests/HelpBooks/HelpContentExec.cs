using System.Collections;

/// <summary>Opens the window that shows a help page.</summary>
public static class HelpContentExec
{
    /// <param name="res">Called when the player has closed the page.</param>
    /// <param name="ele">Help page to show.</param>
    public static TaskHandle Create(Action<bool>? res, HelpBookElement ele)
    {
        return CoroutineManager.Shared.StartTask(Show());

        IEnumerator Show()
        {
            yield return CommonUtil.LoginWebShop(ele.url);
            res?.Invoke(true);
        }
    }
}
