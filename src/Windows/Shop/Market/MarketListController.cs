using System.Collections;

/// <summary>A window of the market with a list of things.</summary>
public abstract class MarketListController : ItemListController
{
    protected UserMarketData userMarketData { get; private set; } = null!;

    /// <summary>Whether the bag has changed, so that the shortcuts have to be looked at.</summary>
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

    /// <summary>Opens the page, and fills it with what the server says.</summary>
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

    /// <summary>Reads the list anew.</summary>
    protected IEnumerator ResetItemList() => CommonUtilBase.WhileConnecting(ResetTask());

    protected abstract IEnumerator CreateItemList();

    /// <summary>Runs a task unless another one of the window runs; until it ends the window cannot be left.</summary>
    protected void StartAlone(Func<IEnumerator> task)
    {
        StartTask(taskBlockGroup.Alone(task));
    }

    protected static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);

    IEnumerator ResetTask()
    {
        yield return CommonApi.GetCharaStatusStart(PlayerController.inst.playerStatus.UpdateStatus);
        yield return CreateItemList();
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
