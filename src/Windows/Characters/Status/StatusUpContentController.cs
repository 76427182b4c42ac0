using System.Collections;
using System.Globalization;
using static StringTable.TableData;
using static StringTable;
using StatusType = StatusUpData.StatusType;

/// <summary>Lets the player change the plan, value by value.</summary>
public sealed partial class StatusUpContentController : FrameContentViewControllerAbstract
{
    const string taskBlockKey = "StatusUpContentController::taskBlockKey";

    public StatusUpContent view = null!;
    public StatusUpData data = null!;

    /// <summary>Told whether the server's values have changed.</summary>
    public Action<bool>? resultAction;
    public Action? canselAction;

    readonly Dictionary<StatusType, StatusUpBarController> barCtrlDic = [];
    bool isShowDescription;

    static StatusUpTutorialTask? tutorialTask => TutorialTaskAbstract.Running<StatusUpTutorialTask>();

    /// <summary>What helps the own character's job most.</summary>
    StatusUpBarController mainStatusBarCtrler =>
        barCtrlDic[PlayerController.inst?.jobElement is { recommmendAttackType: not 0 } ? StatusType.INT : StatusType.STR];

    public void InitTask(StatusUpData data)
    {
        this.data = data;
        foreach (var type in data.statusTypes)
            barCtrlDic[type] = CreateBarController();
        UpdateStatusPoint();
    }

    protected override void OnCreate()
    {
        view = Object.Get<StatusUpContent>()!;
        view.statusLimitText.Value = GetStringTable(StatusUpUI18, GlobalResources.instance.constData.statusAllocMax);
        view.statusLimitText.Object.Active = GetStringTable(StatusUpUI18).Length > 0;
        view.messageText.Value = GetStringTable(StatusUpUI2);
        view.statusPointLabelText.Value = GetStringTable(StatusSimulateUI4);
        view.statusPointValueText.Value = "0";
        view.descriptionButtonText.Value = GetStringTable(StatusUpUI10);
        view.descriptionButton.OnClick.Add(OnDescriptionButton);
        view.okButtonText.Value = GetStringTable(StatusUpUI3);
        view.okButton.OnClick.Add(() => StartTask(OnOkButtonTask()));
        view.okButton.Object.Active = false;
        view.canselButtonText.Value = GetStringTable(StatusUpUI4);
        view.canselButton.OnClick.Add(() => canselAction?.Invoke());
    }

    StatusUpBarController CreateBarController() => view.statusUpBarTemplate.AddCopy(view.statusBarRoot).Add<StatusUpBarController>();

    void UpdateStatusPoint()
    {
        data.UpdateBars();
        view.statusPointValueText.Value = $"{data.restPoint}";
        view.okButton.Object.Active = data.IsAllocated();
        Guide();
        foreach (var type in data.statusTypes)
        {
            var (bar, value) = (barCtrlDic[type], data.barDataDic[type]);
            bar.SetData(value);
            bar.onPlusButton = () => StartTask(OnValueChanged(value, 1));
            bar.onMinusButton = () => StartTask(OnValueChanged(value, -1));
            bar.onInputEnd = text => StartTask(OnInputValue(value, text));
        }
    }

    void Guide()
    {
        if (tutorialTask is not { isTutorial: true } lesson)
            return;
        lesson.MarkFinishedTutorial();
        // Where the others go is up to the player.
        if (data.IsAllocated() && data.restPoint > 0)
            lesson.SetUnFocus();
        else if (data.IsAllocated())
            lesson.SetFocus(frameWindowController.frameWindow, view.okButton, null);
        else if (lesson.CheckStep(StatusUpTutorialTask.Step.SelectStatusUpButton) && data.restPoint > 0)
            lesson.SetFocus(frameWindowController.frameWindow, mainStatusBarCtrler.view.plusButton, null);
        else
            lesson.SetCloseFocus(frameWindowController, null);
    }

    // What is typed is the number of points to add, not the value to reach.
    IEnumerator OnInputValue(StatusUpBarData barData, string inputValueText)
    {
        _ = int.TryParse(inputValueText, NumberStyles.Integer, CultureInfo.InvariantCulture, out var typed);
        return OnValueChanged(barData, (long)typed - barData.allocationPoint);
    }

    IEnumerator OnValueChanged(StatusUpBarData barData, long changeValue)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using var block = taskBlockGroup.Block(taskBlockKey);
        if (!data.TryChange(barData, changeValue))
            yield return OkDialog.Tell(StatusUpUI12);
        // Also writes over what was typed in vain.
        UpdateStatusPoint();
        if (data.restPoint == 0 && data.IsAllocated())
            CanvasManager.instance.LeadTo(view.okButton);
    }

    void OnDescriptionButton()
    {
        isShowDescription = !isShowDescription;
        view.descriptionButtonText.Value = GetStringTable(isShowDescription ? StatusUpUI11 : StatusUpUI10);
        ShowStatusContent(isShowDescription);
    }

    void ShowStatusContent(bool isShow)
    {
        foreach (var bar in barCtrlDic.Values)
            bar.ChangeDisp(isShow);
        view.statusBarRootObj.Active = !isShow;
    }
}
