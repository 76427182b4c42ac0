using System.Collections;
using static StringTable.TableData;

/// <summary>
/// Window in which the player spends points. The caller pushes it onto a stack, and is told whether anything has changed.
/// </summary>
public sealed class StatusUpWindowController : FrameWindowController
{
    public StatusUpData data = new();
    Action<bool>? resultAction;

    public override string frameTitle => StringTable.GetStringTable(StatusUpUI1);

    public static StatusUpWindowController Create(Action<bool>? resultAction)
    {
        var window = Create<StatusUpWindowController>(navi: null);
        window.resultAction = resultAction;
        return window;
    }

    public override void OnClickBackButton() => OnClickCansel();

    public void OnClickCansel()
    {
        if (canGoBack)
            Leave(isStatusUp: false);
    }

    /// <summary>Closes the window if any points were spent; otherwise it stays open.</summary>
    public void ResultAction(bool isStatusUp)
    {
        if (isStatusUp)
            Leave(isStatusUp);
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info)
    {
        var view = base.CreateContent(info);
        if (view.Exists() && view.Get<StatusUpContentController>() is null)
            view.Object.Add<StatusUpContentController>();
        return view;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (StatusUpContentController)info.contentViewController!;
        page.resultAction = ResultAction;
        page.canselAction = OnClickCansel;
        page.InitTask(data);
    }

    protected override IEnumerator StartWindow()
    {
        yield return base.StartWindow();
        yield return CommonUtilBase.WhileConnecting(data.InitTask());
        // Closes the window if the server does not answer, because no points can be spent then.
        if (data.statusPacket is null)
        {
            OnClickCansel();
            yield break;
        }
        AddCategory(0, frameTitle, StatusUpContent.templatePath, UiWindowNameEnum.Unknown);
        SelectCategoryById(0);
    }

    void Leave(bool isStatusUp)
    {
        resultAction?.Invoke(isStatusUp);
        base.OnClickBackButton();
    }
}
