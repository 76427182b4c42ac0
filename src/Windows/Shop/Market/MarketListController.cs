using System.Collections;

/// <summary>Base class of the market's windows that contain a list of items.</summary>
public abstract class MarketListController : ItemListController
{
    protected UserMarketData userMarketData { get; private set; } = null!;

    /// <summary>Whether the bag has changed. The shortcuts on the player's bar are then updated when the window closes.</summary>
    protected bool isUpdateShortcut { get; set; }

    public override void OnClickBackButton()
    {
        if (isUpdateShortcut && canGoBack)
            StartTask(LeaveTask());
        else
            base.OnClickBackButton();
    }

    protected static T Create<T>(UserMarketData userMarketData) where T : MarketListController, new()
    {
        var window = Create<T>(navi: null);
        window.userMarketData = userMarketData;
        return window;
    }

    protected override void CreateSortElement()
    {
    }

    /// <summary>Opens the page and fills it with data from the server.</summary>
    protected IEnumerator OpenPage(string path, Action prepare)
    {
        AddCategory(0, "", path, UiWindowNameEnum.StStallSelectWindow);
        SelectCategoryById(0);
        yield return EndOfFrame.Wait;
        currentContent!.weightRoot.Active = false;
        currentContent.goldRoot.Active = false;
        prepare();
        yield return CommonUtilBase.WhileConnecting(equipChecker.Initialize());
        yield return ResetItemList();
    }

    protected IEnumerator ResetItemList() => CommonUtilBase.WhileConnecting(ResetTask());

    protected abstract IEnumerator CreateItemList();

    /// <summary>Starts a coroutine, unless another one is still running. The window cannot be left until it has ended.</summary>
    protected void StartAlone(Func<IEnumerator> task)
    {
        StartTask(taskBlockGroup.Alone(task));
    }

    protected static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);

    IEnumerator ResetTask()
    {
        yield return CommonApi.GetCharaStatusStart(PlayerController.inst.playerStatus.UpdateStatus);
        var chosen = itemList.GetSelectItemUniqueNos();
        yield return CreateItemList();
        itemList.Recall(chosen);
        SortAndFiltering(true);
    }

    IEnumerator LeaveTask()
    {
        isUpdateShortcut = false;
        if (ShortCutManager.m_inst is { } bar)
            yield return taskBlockGroup.Blocking(TaskBlockGroup.defaultBlockKey, () => CommonUtilBase.WhileConnecting(bar.AllItemShortCutUpdate()));
        OnClickBackButton();
    }
}
