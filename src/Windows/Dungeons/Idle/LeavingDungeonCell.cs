/*
 * Draws one idle run and counts down its remaining time. SetContents fills the cell and sets
 * simulationTime, which OnUpdate lowers until it raises onFinishSimulationTime. The cell never
 * calls the server: clicks and the end of the time leave it as events, and the owner answers by
 * calling SetContents with fresh data.
 */
using SystemExtension.GameNumber;
using static LeavingDungeonData.Contents;
using static StringTable;
using static StringTable.TableData;

/// <summary>
/// Cell for a dungeon run while the player is away (idle run), with its conditions before it begins and its remaining time afterwards.
/// </summary>
public sealed class LeavingDungeonCell : Component
{
    [Bound] Text _nameText = null!;
    [Bound] Text _combatPowerTitleText = null!, _combatPowerValueText = null!;
    [Bound] Text _needItemTitleText = null!, _needItemValueText = null!;
    [Bound] Text _releaseAcheiveTitleText = null!, _releaseAcheiveValueText = null!;
    [Bound] Text _releaseQuestTitleText = null!, _releaseQuestValueText = null!;
    [Bound] Text _selectTimeTitleText = null!, _selectTimeValueText = null!;
    [Bound] Text _dpTitleText = null!, _dpValueText = null!;
    [Bound] SceneObject _timerGaugeRootObj = null!;
    [Bound] Text _timerText = null!;
    [Bound] Image _gageValueImage = null!;
    [Bound] Button _rewardButton = null!, _submitButton = null!;
    [Bound] Text _rewardButtonText = null!, _submitButtonText = null!;

    /// <summary>
    /// Null until SetContents runs. OnUpdate may still use it unchecked, because simulationTime
    /// gets its first value in SetContents too.
    /// </summary>
    LeavingDungeonData.Contents? contents;

    // Seconds left of the current run; null if none is in progress.
    double? simulationTime;

    public GameEvent onRewardButton { get; } = new();
    public GameEvent onSubmitButton { get; } = new();
    public GameEvent onFinishSimulationTime { get; } = new();

    /// <summary>
    /// Wraps the text in a rich text tag if the flag is true, which here means that a condition is
    /// not met.
    /// </summary>
    public static string GetAdjustColorText(string text, bool flag) => flag ? $"<color=red>{text}</color>" : text;

    public void SetContents(LeavingDungeonData.Contents contents)
    {
        this.contents = contents;
        var element = contents.element;
        var isRunning = contents.isExecDungeon;
        // Conditions matter only before the start, so a run in progress has nothing marked red.
        var lack = isRunning ? FailedResult.None : contents.failedResult;
        _nameText.Value = element.dungeonName;
        _timerGaugeRootObj.Active = isRunning;
        // A run in progress keeps its button even if isRelease is false, because the button then
        // ends the run.
        _submitButton.Interactable = isRunning || contents.isRelease;
        // The first label needs execData with less than one second left; without execData the
        // pattern fails and isRunning chooses between the other two.
        _submitButtonText.Value = contents.execData is { remainingTime: < 1 } ? WhatHeBrought : GetStringTable(isRunning ? LeavingDungeonUI9 : LeavingDungeonUI10);
        // A run with 0 seconds left gets null and not 0. Otherwise OnUpdate would raise the finish
        // event again after each refresh of a finished run.
        simulationTime = contents.execData is { remainingTime: > 0 } run ? run.remainingTime : null;
        SetTime((int)(simulationTime ?? 0), element.leavingTime);

        // The server closes idle runs for players with too little power, and on some days. The cell only says that a run is closed today if
        // the reason is the day.
        var isClosed = !isRunning && !contents.isRelease && !lack.HasFlag(FailedResult.Power);
        ShowFact(_selectTimeTitleText, _selectTimeValueText, isClosed ? NoRunToday : TimeText(element.leavingTime), isClosed);
        // A null text hides the whole row, so a required power of 0 shows no condition. The DP row
        // below works the same way.
        ShowFact(_combatPowerTitleText, _combatPowerValueText, element.inspection > 0 ? element.inspection.DigitText() : null, lack.HasFlag(FailedResult.Power));
        ShowFact(_dpTitleText, _dpValueText, element.consumptionDP > 0 ? element.consumptionDP.DigitText() : null, lack.HasFlag(FailedResult.DP));
        // Without an admission item the whole expression is null, which hides the row; the
        // achievement and quest rows do the same.
        ShowFact(_needItemTitleText, _needItemValueText, contents.admissionItem?.fullName.KeyCountText(element.admissionItemNeedNum), lack.HasFlag(FailedResult.Item));
        ShowFact(_releaseAcheiveTitleText, _releaseAcheiveValueText, contents.consumedAcheive?.name, lack.HasFlag(FailedResult.Acheive));
        ShowFact(_releaseQuestTitleText, _releaseQuestValueText, contents.consumedQuest?.name, lack.HasFlag(FailedResult.Quest));
    }

    protected override void OnCreate()
    {
        _combatPowerTitleText.Value = GetStringTable(LeavingDungeonUI1);
        _needItemTitleText.Value = GetStringTable(LeavingDungeonUI2);
        _releaseAcheiveTitleText.Value = GetStringTable(LeavingDungeonUI3);
        _releaseQuestTitleText.Value = GetStringTable(LeavingDungeonUI4);
        _selectTimeTitleText.Value = GetStringTable(LeavingDungeonUI5);
        _dpTitleText.Value = GetStringTable(LeavingDungeonUI6);
        _rewardButtonText.Value = GetStringTable(LeavingDungeonUI8);
        // The button raises the cell's event, so the owner can clear and replace its handlers
        // without touching the button.
        _rewardButton.OnClick.Add(onRewardButton.Raise);
        _submitButton.OnClick.Add(onSubmitButton.Raise);
    }

    protected override void OnUpdate()
    {
        if (simulationTime is not { } left)
            return;
        // The cast drops the fraction, so 59.9 seconds show as 00:00:59.
        SetTime((int)left, contents!.element.leavingTime);
        // With 0.02 seconds left and a frame of 0.03, this update stores 0, and the next one draws
        // 0, stores null and raises the event, so it comes once. Null is stored before the event,
        // because a handler may call SetContents and set a new time.
        simulationTime = left > 0 ? Math.Max(left - Clock.Delta, 0) : null;
        if (left <= 0)
            onFinishSimulationTime.Raise();
    }

    void SetTime(int currentTime, int originTime)
    {
        _timerText.Value = TimeText(currentTime);
        // The gauge shows the share that has passed: 900 of 3600 seconds left give 0.75. A length
        // of 0 gives a full gauge and avoids a division by zero.
        _gageValueImage.FillAmount = originTime > 0 ? 1 - (float)currentTime / originTime : 1;
    }

    static void ShowFact(Text title, Text value, string? text, bool isLacking = false)
    {
        // Switches the title's parent, so the value must lie under the same parent to vanish with
        // it.
        title.Object.Parent!.Active = text is not null;
        value.Value = GetAdjustColorText(text ?? "", isLacking);
    }

    // Format with days: "1.06:30:00" means one day, six hours and thirty minutes.
    static string TimeText(int seconds) => TimeSpan.FromSeconds(seconds).ToString("c");
}
