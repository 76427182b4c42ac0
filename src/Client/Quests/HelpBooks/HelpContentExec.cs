using System.Collections;

/// <summary>Opens a page that explains something.</summary>
public static class HelpContentExec
{
    /// <param name="res">Told when the player is back.</param>
    /// <param name="ele">The page.</param>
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
