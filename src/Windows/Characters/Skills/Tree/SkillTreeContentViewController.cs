using System.Collections;
using static SkillTreeCorrelationDiagram;
using static SkillTreeDescriptionViewController;
using static SkillTreeRegistData;
using static StringTable.TableData;
using static StringTable;

/// <summary>Draws the skill tree, and lets the player choose a skill to learn or give up.</summary>
public sealed class SkillTreeContentViewController : FrameContentViewControllerAbstract
{
    static readonly Vector2 spacing = new(40, 20);

    readonly Dictionary<Key, SkillTreeNode> nodeDic = [];
    SkillTreeContentView view = null!;
    SkillTreeDescriptionViewController descriptionVC = null!;
    SkillTreeData data = null!;
    Key? selectNodeKey;

    public bool hasPlan => !data.isPreviewMode && Plan.GetRegistInfoCount() > 0;

    SkillTreeRegistData Plan => data.registData;
    bool IsBulk => view.bulkLevelUpToggle.IsOn;

    protected override void OnCreate()
    {
        base.OnCreate();
        view = Get<SkillTreeContentView>()!;
        descriptionVC = view.descriptionView.GetOrAddComponent<SkillTreeDescriptionViewController>();
        view.lineCanvas.spacing = spacing.X;
        view.nodeCanvas.SetSpacing(spacing);
        view.descriptionCloseButton.OnClick.Add(CloseDescription);
        view.bulkLevelUpToggle.IsOn = true;
        view.bulkLevelUpToggle.OnValueChanged.Add(_ => ReSelect());
        view.submitButton.OnClick.Add(() => Run(() => OnSubmitButtonTask()));
        view.popupDisplayToggleText.Value = GetStringTable(SkillDetailUI46);
        view.bulkLevelUpToggleText.Value = GetStringTable(SkillDetailUI37);
        view.submitButtonText.Value = GetStringTable(EnterUI1);
    }

    // Job experience may rise while the window is open, because auto-play continues behind it.
    protected override void OnUpdate()
    {
        if (nodeDic.Count == 0 || data.isPreviewMode || taskBlockGroup.isBlocking || !Plan.CountGains())
            return;
        Show();
        ReSelect();
    }

    public void SetData(SkillTreeData data)
    {
        this.data = data;
        view.footerArea.Active = !data.isPreviewMode;
        StartTask(BuildTask());
    }

    /// <summary>Creates the nodes and, one frame later, when their positions are known, the lines between them.</summary>
    IEnumerator BuildTask()
    {
        UIUtil.Visible(view.baseObj, false);
        nodeDic.Clear();
        view.nodeCanvas.Clear();
        foreach (var (category, layers) in new SkillTreeLayout(data).layoutDic)
        {
            for (var layer = 0; layer < layers.Count; layer++)
            {
                foreach (var place in layers[layer])
                {
                    if (place == SkillTreeLayout.spacerIndex)
                        view.nodeCanvas.CreateSpacer(category, layer);
                    else
                        nodeDic[new(category, layer, place)] = view.nodeCanvas.CreateNode(category, layer);
                }
            }
        }
        FollowFocus();
        Show();
        yield return null;
        DrawNodeLine();
        UIUtil.Visible(view.baseObj, true);
    }

    /// <summary>Updates the tree and the chosen skill after a change of the plan.</summary>
    void Refresh()
    {
        Show();
        DrawNodeLine();
        ReSelect();
    }

    void Show()
    {
        view.jobExpText.Value = Compose(() => $"{GetStringTable(SkillDetailUI25)} {Plan.GetCurrentJobExp():#,0}");
        view.skillPointText.Value = Compose(() => $"{GetStringTable(SkillDetailUI27)} {Plan.GetCurrentSkillPoint():#,0}"
            + (Plan.GetTotalSkillPoint() > 0 ? $"/{Plan.GetTotalSkillPoint():#,0}" : ""));
        UIUtil.Valid(view.submitButton, hasPlan);
        foreach (var (key, node) in nodeDic)
        {
            var contents = data[key];
            node.SetData(() => OnSkillNode(key), contents.nodeViewElement, !data.isPreviewMode && contents.state == SkillTreeNodeContents.State.Learn);
        }
    }

    void DrawNodeLine()
    {
        view.lineCanvas.Clear();
        foreach (var (key, node) in nodeDic)
        {
            foreach (var before in data.diagram.GetTransition(key)?.prevList ?? [])
            {
                if (nodeDic.TryGetValue(before, out var from))
                    view.lineCanvas.DrawLine(Place(from.outputPort), Place(node.inputPort), data[key].state != SkillTreeNodeContents.State.Learn);
            }
        }
    }

    Vector2 Place(LayoutRect port) => UIUtil.GetConvertedLocalPosition(port, view.lineCanvas.Object.Rect);

    void ReSelect()
    {
        if (selectNodeKey is { } key && nodeDic.TryGetValue(key, out var node))
            node.Select();
    }

    void OnSkillNode(Key key)
    {
        selectNodeKey = key;
        var contents = data[key];
        var skill = contents.nodeViewElement;
        descriptionVC.SetSkillItemElement(skill, data.IsLearned(skill), data.GetRefreshSkillData(skill));
        descriptionVC.SetButtonVisible(contents.canLevelChange);
        if (contents.canLevelChange)
            SetupButtons(contents);
        SwitchDescription(true);
    }

    void CloseDescription()
    {
        selectNodeKey = null;
        SwitchDescription(false);
        view.nodeCanvas.UnsetSelection();
    }

    /// <summary>
    /// Opens or closes the description, which makes the tree narrower or wider. If the tree's right end was visible, it stays visible.
    /// </summary>
    void SwitchDescription(bool isOn)
    {
        if (descriptionVC.isOpen == isOn)
            return;
        var position = view.scrollView.HorizontalNormalizedPosition;
        descriptionVC.isOpen = isOn;
        FollowFocus();
        if (view.scrollView.HorizontalBar is { Object.Active: true } && position >= 0.98f)
            this.DoEndOfFrame(() => view.scrollView.HorizontalNormalizedPosition = position);
    }

    // While the description is open, it belongs to the selected node, so that its buttons never act on another one.
    void FollowFocus()
    {
        foreach (var node in nodeDic.Values)
        {
            node.focus.next = view.descriptionView.levelUpButton;
            node.focus.Enabled = descriptionVC.isOpen;
        }
    }

    // Buttons that change the plan or send it to the server.

    void SetupButtons(SkillTreeNodeContents contents)
    {
        if (contents.learnedElement is { } learned && !Plan.IsBrought(learned))
            descriptionVC.SetupLevelDownButton(() => Run(() => OnLevelDownButtonTask(Plan.GetLevelDownResultInfo(learned, IsBulk, data.isPreviewMode))),
                SkillDetailUI38, ButtonType.Normal);
        else
            descriptionVC.SetupLevelDownButton(null, SkillDetailUI38, ButtonType.Hide);
        if (contents.learnedElement is { IsManualPassive: true } lasting && data.IsLearned(lasting))
            SetupSwitch(lasting);
        else if (contents.state == SkillTreeNodeContents.State.SkillMaster)
            descriptionVC.SetupLevelUpButton(null, SkillDetailUI22, ButtonType.Blackout);
        else
            descriptionVC.SetupLevelUpButton(() => Run(() => OnLevelUpButtonTask(
                [.. contents.nextLevelElementList.Select(level => Plan.GetLevelUpResultInfo(level, IsBulk, data.isPreviewMode))])), SkillDetailUI23, ButtonType.Normal);
    }

    /// <summary>Button that switches a passive skill on or off. It takes effect at once and is no part of the plan.</summary>
    void SetupSwitch(SkillItemElement skill)
    {
        var isOn = data.GetRefreshSkillData(skill)?.IsUsing() ?? false;
        descriptionVC.SetupLevelUpButton(() => Run(() => SwitchTask(skill, !isOn)), isOn ? SkillRefreshUI2 : SkillRefreshUI1, ButtonType.Normal);
    }

    IEnumerator SwitchTask(SkillItemElement skill, bool isOn)
    {
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(data.SwitchTask(answer => result = answer, skill, isOn));
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
            yield return OkDialog.Tell(Common_Error_Title, Common_Error_Default);
        ReSelect();
    }

    /// <summary>Starts a coroutine unless another one is running. The tree cannot be left while it runs.</summary>
    void Run(Func<IEnumerator> task)
    {
        StartTask(taskBlockGroup.Alone(task));
    }

    IEnumerator OnLevelDownButtonTask(LevelDownResultInfo resultInfo)
    {
        if (resultInfo.failedResult is not (LevelDownResultInfo.FailedResult.None or LevelDownResultInfo.FailedResult.Learn))
        {
            yield return OkDialog.Create(null, "", GetStringTable(resultInfo.failedResult switch
            {
                LevelDownResultInfo.FailedResult.SkillResetItem => SkillDetailUI40,
                LevelDownResultInfo.FailedResult.PreconditionSkill => SkillDetailUI41,
                _ => SkillDetailUI61,
            }));
            yield break;
        }
        var isOk = false;
        yield return PopupTask(ok => isOk = ok, resultInfo.GetAllLearnInfo(), isForced: false);
        if (!isOk)
            yield break;
        if (resultInfo.failedLevelUpData is { } failed)
        {
            yield return SkillMenuMethod.TellWhatStays(failed);
            yield break;
        }
        Plan.RegistSkills(data.UpdateSkillTreeNodeContents, resultInfo);
        Refresh();
    }

    IEnumerator OnLevelUpButtonTask(LevelUpResultInfo[] resultInfoList)
    {
        var chosen = resultInfoList is [var only] ? only : null;
        if (resultInfoList.Length > 1)
        {
            var window = SkillLevelUpController.Create(result => chosen = result, resultInfoList);
            frameWindowController.frameWindowNavigation.PushFrameWindow(window, false);
            yield return Until.Gone(window);
        }
        if (chosen is null)
            yield break;
        // If a level cannot be learned, its conditions are shown even to players who have switched off the list of conditions.
        var isOk = false;
        yield return PopupTask(ok => isOk = ok, chosen.GetAllLearnInfo(), isForced: chosen.failedLevelUpData is not null);
        if (!isOk)
            yield break;
        if (chosen.failedLevelUpData is { } failed)
        {
            yield return Explain(failed);
            yield break;
        }
        Plan.RegistSkills(data.UpdateSkillTreeNodeContents, chosen);
        Refresh();
    }

    IEnumerator Explain(SkillLevelUpData failed) => SkillMenuMethod.ConfirmPreconditionFailedResultTask(null, failed, data.isPreviewMode, frameWindowController);

    /// <summary>
    /// Shows the levels of a change with their conditions, unless the player has switched that off. The callback receives true if the
    /// change is confirmed.
    /// </summary>
    IEnumerator PopupTask(Action<bool> callBack, AllLearnInfo levels, bool isForced)
    {
        if (!isForced && (levels.skillLevelUpDataList.Count == 0 || !view.popupDisplayToggle.IsOn))
        {
            callBack(true);
            yield break;
        }
        var isOk = false;
        var popup = SkillLevelUpPopupController.Create();
        popup.SetupSkillLevelUpData(levels);
        popup.SetupOkButton(() =>
        {
            isOk = true;
            popup.Close();
        }, isBlackout: levels.failedStartIndex >= 0);
        yield return Until.Gone(popup);
        callBack(isOk);
    }

    IEnumerator OnSubmitButtonTask(bool isAgreed = false)
    {
        SkillMenuMethod.AllLearnResult result = default;
        yield return SkillMenuMethod.StartAllLearn(learned => result = learned, Plan, frameWindowController.frameWindowNavigation, isAgreed);
        if (result.isUpdate)
            yield return UpdateTask();
    }

    IEnumerator UpdateTask()
    {
        var isComplete = false;
        var before = data.keys.ToArray();
        yield return CommonUtilBase.WhileConnecting(data.UpdateTask(complete => isComplete = complete));
        if (!isComplete)
            yield return OkDialog.Tell(Common_Error_Title, Common_Error_Default);
        // Rebuilds the tree if learned skills have made new skills available, because these need nodes as well.
        else if (!before.SequenceEqual(data.keys))
            yield return BuildTask();
        Refresh();
    }

    /// <summary>Asks whether to save the plan, and then continues. If the player cancels, everything stays as it is.</summary>
    public IEnumerator ConfirmPlan(Action onAgreement)
    {
        var answer = YesNoCancelDialog.Result.Cancel;
        using (taskBlockGroup.Block())
        {
            yield return YesNoCancelDialog.Create(result => answer = result, GetStringTable(SkillDetailUI69));
            if (answer == YesNoCancelDialog.Result.Yes)
                yield return OnSubmitButtonTask(isAgreed: true);
        }
        if (answer == YesNoCancelDialog.Result.No || answer == YesNoCancelDialog.Result.Yes && !hasPlan)
            onAgreement();
    }
}
