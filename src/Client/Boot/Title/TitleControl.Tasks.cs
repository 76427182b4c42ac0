using System.Collections;
using static StringTable;
using static StringTable.TableData;

public sealed partial class TitleControl
{
    IEnumerator GameQuitTask()
    {
        var isLeaving = false;
        yield return YesNoDialog.Create(isYes => isLeaving = isYes, GetStringTable(TitleUI5), GetStringTable(TitleUI6));
        if (!isLeaving)
            yield break;
        Services.ApplicationQuit(true);
        DestroyWindow();
    }

    IEnumerator CacheClearTask()
    {
        var isWanted = false;
        yield return YesNoDialog.Create(isYes => isWanted = isYes, GetStringTable(OptionGraphicSettingUI25));
        if (!isWanted)
            yield break;
        PaidShopUtil.DeleteCache();
        CommonUtilBase.StartCoroutine(CommonUtil.AppQuitAfterCacheDelete());
        DestroyWindow();
    }

    /// <summary>
    /// Lets the player change the account. The game closes afterwards, because it must be restarted with the other account.
    /// </summary>
    IEnumerator AccountTask()
    {
        var isChanged = false;
        yield return InheritingManager.ExecuteSms(result => isChanged = result);
        if (!isChanged)
            yield break;
        PaidShopUtil.DeleteCache();
        yield return OkDialog.Tell(TitleUI19, TitleUI20);
        Services.ApplicationQuit(true);
        DestroyWindow();
    }

    /// <summary>
    /// Opens the settings window, and calls the given action when the player has closed it. The code of the settings window sets this
    /// function.
    /// </summary>
    public static Action<Action> openSettings { get; set; } = null!;

    static IEnumerator ConfigTask()
    {
        var isOpen = true;
        openSettings(() => isOpen = false);
        yield return new Until(() => !isOpen);
    }

    static IEnumerator ResourceDownloadTask()
    {
        var download = ResourceDownload.Create();
        yield return Until.Gone(download);
    }
}
