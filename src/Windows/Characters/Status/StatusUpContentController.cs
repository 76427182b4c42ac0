/*
 * Runs the page on which points are planned, and sends the finished plan. The window calls
 * InitTask once the data is loaded; it creates a bar for each stat and draws the page. Each press
 * or typed number then goes through OnValueChanged, which lets StatusUpData.TryChange decide and
 * redraws with UpdateStatusPoint. The OK button starts OnOkButtonTask, which confirms, resets if a
 * stat is lowered, and applies the points. Changing and confirming share one block key, so neither
 * can start while the other runs.
 */
using System.Collections;
using System.Globalization;
using Bag = InventoryListResponsePacket.Bag;
using StatusResetType = StatusUpData.StatusResetType;
using StatusType = StatusUpData.StatusType;
using static StringTable.TableData;
using static StringTable;

/// <summary>Lets the player plan how to spend points on each stat.</summary>
public sealed class StatusUpContentController : FrameContentViewControllerAbstract
{
    const string taskBlockKey = "StatusUpContentController::taskBlockKey";

    public StatusUpContent view = null!;
    public StatusUpData data = null!;

    /// <summary>Called with true if the character's stats have changed.</summary>
    public Action<bool>? resultAction;
    public Action? canselAction;

    /// <summary>
    /// Filled by InitTask from data.statusTypes. UpdateStatusPoint and mainStatusBarCtrler look up
    /// stats without a check, so both depend on that having happened.
    /// </summary>
    readonly Dictionary<StatusType, StatusUpBarController> barCtrlDic = [];
    bool isShowDescription;

    static StatusUpTutorialTask? tutorialTask => TutorialTaskAbstract.Running<StatusUpTutorialTask>();

    /// <summary>Stat that matters most for the character's job. The lesson points to it.</summary>
    StatusUpBarController mainStatusBarCtrler =>
        barCtrlDic[PlayerController.inst?.jobElement is { recommmendAttackType: not 0 } ? StatusType.INT : StatusType.STR];

    /// <summary>
    /// Needs data whose SetStatus has run, because UpdateStatusPoint reads an entry of barDataDic
    /// for each stat. The window ensures this by adding the page after its request has been
    /// answered. Each call adds new bars to the page.
    /// </summary>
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
        // Tests the table text without the limit filled in, so an empty entry hides the label
        // altogether.
        view.statusLimitText.Object.Active = GetStringTable(StatusUpUI18).Length > 0;
        view.messageText.Value = GetStringTable(StatusUpUI2);
        view.statusPointLabelText.Value = GetStringTable(StatusSimulateUI4);
        view.statusPointValueText.Value = "0";
        view.descriptionButtonText.Value = GetStringTable(StatusUpUI10);
        view.descriptionButton.OnClick.Add(OnDescriptionButton);
        view.okButtonText.Value = GetStringTable(StatusUpUI3);
        view.okButton.OnClick.Add(() => StartTask(OnOkButtonTask()));
        // Hidden until UpdateStatusPoint finds a stat that differs from its starting value.
        view.okButton.Object.Active = false;
        view.canselButtonText.Value = GetStringTable(StatusUpUI4);
        view.canselButton.OnClick.Add(() => canselAction?.Invoke());
    }

    StatusUpBarController CreateBarController() => view.statusUpBarTemplate.AddCopy(view.statusBarRoot).Add<StatusUpBarController>();

    void UpdateStatusPoint()
    {
        // Must come before SetData, because it works out the costs and the plus and minus flags
        // that the bars are given. SetStatus leaves these uncalculated for the first drawing.
        data.UpdateBars();
        view.statusPointValueText.Value = $"{data.restPoint}";
        view.okButton.Object.Active = data.IsAllocated();
        Guide();
        foreach (var type in data.statusTypes)
        {
            var bar = barCtrlDic[type];
            var value = data.barDataDic[type];
            bar.SetData(value);
            // Assigned rather than added, so redrawing replaces the handlers instead of piling
            // them up. The locals belong to one pass of the loop, so each handler keeps its own
            // stat.
            bar.onPlusButton = () => StartTask(OnValueChanged(value, 1));
            bar.onMinusButton = () => StartTask(OnValueChanged(value, -1));
            bar.onInputEnd = text => StartTask(OnInputValue(value, text));
        }
    }

    /// <summary>
    /// Runs at each redraw and picks the target from the state of the plan: points left after a
    /// change, none left, or nothing changed yet. A lowered stat counts as a change, too. The last
    /// branch covers an untouched plan with no points or at another step.
    /// </summary>
    void Guide()
    {
        if (tutorialTask is not { isTutorial: true } lesson)
            return;
        lesson.MarkFinishedTutorial();
        // After the first points are spent, the lesson no longer points anywhere, so that players decide about the rest themselves.
        if (data.IsAllocated() && data.restPoint > 0)
            lesson.SetUnFocus();
        else if (data.IsAllocated())
            lesson.SetFocus(frameWindowController.frameWindow, view.okButton, null);
        else if (lesson.CheckStep(StatusUpTutorialTask.Step.SelectStatusUpButton) && data.restPoint > 0)
            lesson.SetFocus(frameWindowController.frameWindow, mainStatusBarCtrler.view.plusButton, null);
        else
            lesson.SetCloseFocus(frameWindowController, null);
    }

    // The player types the number of points to add, not the value to reach.
    IEnumerator OnInputValue(StatusUpBarData barData, string inputValueText)
    {
        // Text that is no number, or too large for an int, gives 0, which takes the stat back to
        // its starting value.
        _ = int.TryParse(inputValueText, NumberStyles.Integer, CultureInfo.InvariantCulture, out var typed);
        // Turns the typed total into a difference from the current plan. With 3 points already
        // added, typing 5 gives a change of 2, and typing 0 gives -3. The subtraction is done in
        // long because a very low typed number would overflow an int.
        return OnValueChanged(barData, (long)typed - barData.allocationPoint);
    }

    IEnumerator OnValueChanged(StatusUpBarData barData, long changeValue)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        // Held until the iterator ends, so further presses are ignored while the message is open
        // and the page is redrawn.
        using var block = taskBlockGroup.Block(taskBlockKey);
        // False means a refused lowering. A raise that is too large still returns true and stops
        // where the points run out: with 3 points left at a cost of 1 each, asking for 5 adds 3.
        if (!data.TryChange(barData, changeValue))
            yield return OkDialog.Tell(StatusUpUI12);
        // Updates the page even if the typed number was not possible, to show the previous one again.
        UpdateStatusPoint();
        if (data.restPoint == 0 && data.IsAllocated())
            CanvasManager.instance.LeadTo(view.okButton);
        // Stays in the row when no more points can be taken back, so that the next press does not take one from another stat.
        else if (changeValue < 0 && !barData.isPushMinus)
            CanvasManager.instance.LeadTo(barCtrlDic[data.barDataDic.First(pair => pair.Value == barData).Key].view.statusPointText);
    }

    void OnDescriptionButton()
    {
        // Flipped first, because both the button text and the bars are set from the new value. The
        // initial false matches the text set in OnCreate.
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

    // Asks the player to confirm the plan, and sends it to the server.

    IEnumerator OnOkButtonTask()
    {
        // Repeats the condition under which the button is visible, since the plan may have changed
        // before the task starts.
        if (taskBlockGroup.CheckBlock(taskBlockKey) || !data.IsAllocated())
            yield break;
        var isStatusUpdate = false;
        using (taskBlockGroup.Block(taskBlockKey))
        {
            long? statusResetItemUniqueNo = null;
            if (data.IsUseStatusReset())
            {
                var isFree = data.statusResetType == StatusResetType.Free;
                // TryChange refuses to lower a stat below its starting value in this state, so
                // this is a second barrier before any dialog opens.
                if (data.statusResetType == StatusResetType.CanNot)
                    yield break;
                yield return OkDialog.Create(null, "",
                    $"{GetStringTable(StatusUpUI13)}\n{GetStringTable(isFree ? StatusUpUI14 : StatusUpUI15)}", GetStringTable(TableData.OkUI1));
                if (!isFree)
                {
                    yield return OpenItemSelectWindow(item => statusResetItemUniqueNo = item?.itemUniqueNo, GetStringTable(StatusUpUI16), data.statusResetItemList);
                    // The number is null if the player went back. It must not reach ResetStatus,
                    // which reads null as the free reset.
                    if (statusResetItemUniqueNo is null)
                        yield break;
                }
            }
            // Starts as false, so a dialog that closes without calling back counts as a no.
            var isYes = false;
            yield return TutorialTaskAbstract.SetFocus(tutorialTask, YesNoDialog.Create(answer => isYes = answer, GetStringTable(StatusUpUI17)), isYes: true, null);
            if (!isYes)
                yield break;
            // These steps follow the player's yes, not the server's answer, so they happen even if
            // the request is refused.
            GameSystem.inst.tutorialFlowManager.MarkLearned(TutorialActionElement.ActionType.StatusUp);
            tutorialTask?.SetStep(StatusUpTutorialTask.Step.ToClose);
            MenuIconExec.ForgetLevelUp();
            yield return ApplyStatusTask(() => isStatusUpdate = true, statusResetItemUniqueNo);
        }
        // Reached after the block is released, and skipped by the early exits above. The window
        // closes on true; on false it stays open with the plan intact.
        resultAction?.Invoke(isStatusUpdate);
    }

    /// <summary>Lets the player choose an item. Calls back with null if they go back.</summary>
    IEnumerator OpenItemSelectWindow(Action<Bag?> callBack, string title, List<Bag> itemList)
    {
        Bag? chosen = null;
        var picker = TargetItemSelectController.Create(item => chosen = item, [.. itemList], title, new(isViewSort: false, isViewFilter: false, firstSelectUniqueNo: -1));
        frameWindowController.frameWindowNavigation.PushFrameWindow(picker, isOverlay: false);
        // Waits for the picker to finish, so callBack runs once, with the last choice or with
        // null.
        yield return picker;
        callBack(chosen);
    }

    IEnumerator ApplyStatusTask(Action onUpdate, long? statusResetItemUniqueNo)
    {
        var isReset = data.IsUseStatusReset();
        if (isReset)
        {
            var isDone = false;
            yield return CommonUtilBase.WhileConnecting(ResetStatus(done => isDone = done, statusResetItemUniqueNo));
            if (!isDone)
            {
                yield return TellFailure();
                yield break;
            }
        }
        var result = StatusApplyResponsepPacket.Result.FAILED;
        // The arguments go in the order DEX, STR, INT, MEN, VIT, which differs from the order of
        // the StatusType enum.
        yield return CommonUtilBase.WhileConnecting(CommonApi.ApplyStatusStart(reply => result = reply.inResult,
            data.PointsToSend(StatusType.DEX), data.PointsToSend(StatusType.STR), data.PointsToSend(StatusType.INT),
            data.PointsToSend(StatusType.MEN), data.PointsToSend(StatusType.VIT)));
        var isApplied = result == StatusApplyResponsepPacket.Result.OK;
        if (isApplied)
        {
            UISoundManager.PlaySound(UISoundManager.SoundType.SatusUp);
            yield return OkDialog.Tell(StatusMainUI7, StatusMainUI8);
        }
        else
            yield return TellFailure();
        // Reports a change even if only the reset succeeded and the new points were refused.
        if (isReset || isApplied)
            onUpdate();
    }

    /// <summary>
    /// A number spends that item through the inventory request; null asks for the beginner reset,
    /// which needs none.
    /// </summary>
    static TaskHandle ResetStatus(Action<bool> callBack, long? itemUniqueNo) => itemUniqueNo is { } item
        ? CommonApi.InventoryUseStart(result => callBack(result == InventoryUseResponsePacket.Result.OK), item)
        : CommonApi.BeginnerStatusResetStart(result => callBack(result == ServerApiResult.GAMEAPIRESULT_OK));

    static OkDialog TellFailure() => OkDialog.Tell(StatusMainUI9, StatusMainUI10);
}
