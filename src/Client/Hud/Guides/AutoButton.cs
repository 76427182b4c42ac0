using System.Collections;
using Morvik.AutoGuide;
using static StringTable.TableData;

/// <summary>Button that switches one kind of auto-play on and off, and shows its state.</summary>
public abstract class AutoButton : Component, IAutoGuideFocusable
{
    static readonly Color Usable = Color.White, Greyed = new(0.5f, 0.5f, 0.5f);

    [Bound] Tween _tweenAutoButton = null!;
    [Bound] Text _autoButtonLabel = null!;

    UIGuideFinger? autoGuideForcus;
    bool? savedAutoRunningState;
    OkDialog? conditoinDialog;

    [field: Bound] public Button button { get; } = null!;

    /// <summary>Key that has the same effect as the button; null if there is none.</summary>
    protected virtual PadInput.ActionType? inputTrigger => null;
    protected abstract AutoGuidePlayerController.AutoType targetAutoType { get; }
    protected abstract string buttonTitle { get; }

    /// <summary>Whether this kind of auto-play is allowed on the current map.</summary>
    protected abstract bool showButton { get; }

    /// <summary>ID of the achievement that unlocks the button; below 1 if the button is always unlocked.</summary>
    protected abstract int enableConditionAchieveNo { get; }

    /// <summary>Whether a pointing hand shows the button to new players.</summary>
    protected virtual bool showAutoGuidForcus => false;

    public bool isRunning => PlayerController.inst is { } player && player.autoGuideController.CheckIsRunning(targetAutoType);
    public bool enableButton => enableConditionAchieveNo < 1 || GameSystem.inst.achieveData.CheckAchieveClear(enableConditionAchieveNo);
    public bool isEnableAuto => showButton && enableButton;

    public void SetTexts() => _autoButtonLabel.Value = buttonTitle;

    public void OnClick() => OnClick(isForce: false);

    public void OnClick(bool isForce)
    {
        if (!isForce && !Object.ActiveInHierarchy || !showButton)
            return;
        if (!enableButton)
            ExplainCondition();
        else if (PlayerController.inst is { isDead: false } player)
        {
            if (isRunning)
                player.autoGuideController.StopNode(false);
            else
                player.autoGuideController.BeginWithSetting(targetAutoType);
            // Lets the pad control the character again. Until now, the pad may have been selecting buttons of the main screen.
            UIManager.inst.SetMainUIMenuSelectMode(false);
        }
    }

    public void SetEnableButton(bool isEnable)
    {
        var color = isEnable ? Usable : Greyed;
        button.TargetGraphic!.Color = color;
        _autoButtonLabel.Color = color;
    }

    public void SetAutoGuideFocus(object? parameter = null)
    {
        ResetAutoGuideForcus();
        if (!isEnableAuto)
            return;
        autoGuideForcus = UIGuideFinger.Create(button.Transform);
        autoGuideForcus.SetFocus(button, null, UIUtil.DockType.Center);
    }

    public void ResetAutoGuideForcus()
    {
        if (autoGuideForcus.Exists())
            autoGuideForcus.Object.Destroy();
        autoGuideForcus = null;
    }

    protected override void OnCreate()
    {
        button.OnClick.Add(OnClick);
        SetTexts();
        // Checks in a separate coroutine whether to show this button, because a hidden button gets no updates and would never reappear.
        CommonUtilBase.StartCoroutine(Watch());
    }

    protected override void OnDestroy() => ResetAutoGuideForcus();

    IEnumerator Watch()
    {
        while (this.Exists())
        {
            if (SceneManager.inst.currentField is not null && !SceneManager.invalidGamePlay)
                Check();
            yield return null;
        }
    }

    void Check()
    {
        if (inputTrigger is { } key && UIManager.MainUIFocused && UIManager.IsKeyReleased(key))
            OnClick(isForce: false);
        if (isRunning && !isEnableAuto)
            PlayerController.inst.autoGuideController.StopNode(false);
        Show();
    }

    void Show()
    {
        Object.Active = showButton;
        SetEnableButton(enableButton);
        button.TargetGraphic!.Alpha = isRunning ? 1 : 0.5f;
        if (savedAutoRunningState is null || showButton && savedAutoRunningState != isRunning)
        {
            savedAutoRunningState = isRunning;
            if (isRunning)
                _tweenAutoButton.PlayForward();
            else
            {
                _tweenAutoButton.Sample(0);
                _tweenAutoButton.Enabled = false;
            }
        }
        if (!showAutoGuidForcus || !isEnableAuto || isRunning)
            ResetAutoGuideForcus();
        else if (!autoGuideForcus.Exists())
            SetAutoGuideFocus();
    }

    void ExplainCondition()
    {
        if (conditoinDialog.Exists() || GlobalResources.instance.achievementData.Find(enableConditionAchieveNo) is not { hide: AchievementElement.Listed } achievement)
            return;
        conditoinDialog = OkDialog.Create(null, "",
            $"{StringTable.GetStringTable(TransportUI5)}\n\n{StringTable.GetStringTable(TransportUI7)}\n{achievement.categoryName}\n{achievement.name}");
    }
}
