/*
 * Shows the levels of a planned change as a scrolling list with a detail area, and lets the player
 * confirm or close. After Create, the caller passes the levels to SetupSkillLevelUpData and the
 * confirming action to SetupOkButton. The scroll controller then asks for rows, ShowCell fills
 * them, and Choose passes the selected level to the detail area. The chosen index is kept in the
 * controller, because cells only show it.
 */
using static StringTable;
using static StringTable.TableData;

/// <summary>Dialog with all skill levels of a planned change, and the conditions of the chosen one.</summary>
public sealed class SkillLevelUpPopupView : UIPanel
{
    public static readonly string resourcePath = "GELM/SkillTree/SkillLevelUpPopupView";

    [field: Bound] public Image backgroundImage { get; } = null!;
    [field: Bound] public Button backgroundButton { get; } = null!;
    [field: Bound] public Text titleText { get; } = null!;
    [field: Bound] public SmartScrollController scrollController { get; } = null!;
    [field: Bound] public ToggleGroup toggleGroup { get; } = null!;
    [field: Bound] public SkillLevelUpDetailView detail { get; } = null!;
    [field: Bound] public Button okButton { get; } = null!;
    [field: Bound] public Text okButtonText { get; } = null!;
    [field: Bound] public Button closeButton { get; } = null!;
    [field: Bound] public Text closeButtonText { get; } = null!;

    public Func<bool>? onBackKey { get; set; }

    /// <summary>
    /// The base class is asked only if no handler is set; a handler's false is returned as it is.
    /// </summary>
    public override bool OnBackKey() => onBackKey?.Invoke() ?? base.OnBackKey();

    public override void SelectFirstObject() => EventSystem.Current?.Select(okButton.Object);
}

/// <summary>Asks the player to confirm a change of the plan.</summary>
public sealed class SkillLevelUpPopupController : Component
{
    /// <summary>
    /// Limit for the visible rows: 3 levels give 3 rows, 12 levels give 8.
    /// </summary>
    const int MostCells = 8;

    SkillLevelUpPopupView view = null!;
    SkillLevelUpDetailViewController detailViewController = null!;
    int cellIndex;
    /// <summary>
    /// Level now in the detail area; null makes the next Choose fill it.
    /// </summary>
    SkillLevelUpData? shown;

    public static SkillLevelUpPopupController Create() =>
        UIUtil.CreatePanelUI<SkillLevelUpPopupView>(SkillLevelUpPopupView.resourcePath, CanvasManager.Layer.SceneUI).GetOrAddComponent<SkillLevelUpPopupController>();

    protected override void OnCreate()
    {
        view = Get<SkillLevelUpPopupView>()!;
        StartTask(UIUtil.Display(Object));
        view.backgroundImage.Color = UIUtil.DefaultTintColor;
        detailViewController = view.detail.GetOrAddComponent<SkillLevelUpDetailViewController>();
        // Returns true even if Close does nothing during an animation, so the base class never
        // handles the key as well.
        view.onBackKey = () =>
        {
            Close();
            return true;
        };
        view.closeButton.OnClick.Add(Close);
        view.backgroundButton.OnClick.Add(Close);
        view.titleText.Value = GetStringTable(SkillDetailUI45);
        view.okButtonText.Value = GetStringTable(SkillDetailUI2);
        view.closeButtonText.Value = GetStringTable(TableData.CloseUI1);
    }

    public void SetupSkillLevelUpData(SkillTreeRegistData.AllLearnInfo levels)
    {
        var (list, target, failedStart) = levels;
        // A target outside the list, such as -1, selects the first row.
        cellIndex = target >= 0 && target < list.Count ? target : 0;
        shown = null;
        var rows = view.scrollController;
        // Removes the handler of an earlier call, which would still fill cells from its old list.
        rows.onLoadCellEvent.Clear();
        rows.onLoadCellEvent.Add((cell, index) =>
        {
            // With failedStart 2, rows 0 and 1 count as learnable; a negative value means that all
            // do.
            if (index >= 0 && index < list.Count)
                ShowCell(cell.GetOrAddComponent<SkillLevelUpPopupCellController>(), index, list[index], isLearnable: failedStart < 0 || index < failedStart);
        });
        rows.contentCount = list.Count;
        rows.cellViewCount = Math.Min(list.Count, MostCells);
        // For the last row the position is one past its index: target 9 of 10 levels passes 10.
        rows.SetPosition(cellIndex == list.Count - 1 ? list.Count : cellIndex);
    }

    /// <summary>Sets the action of the confirming button, which can be pressed even if it is dimmed.</summary>
    public void SetupOkButton(Action? onClick, bool isBlackout)
    {
        // Replaces the earlier action. The button does not close the dialog itself, so the action
        // has to call Close.
        view.okButton.OnClick.Clear();
        if (onClick is not null)
            view.okButton.OnClick.Add(onClick);
        view.okButton.GroupState.Alpha = isBlackout ? 0.5f : 1;
    }

    /// <summary>Closes the dialog, unless its opening or closing animation is still running.</summary>
    public void Close()
    {
        if (Object.GroupState.BlocksInput)
            StartTask(UIUtil.Hide(() => Object.Destroy(), Object));
    }

    void ShowCell(SkillLevelUpPopupCellController cell, int index, SkillLevelUpData level, bool isLearnable)
    {
        cell.SetData(level.selectSkill, isLearnable);
        // Handler and group are detached before IsOn is set, so that filling a cell neither runs
        // an old handler nor affects other toggles through the group. The new handler comes last
        // and misses this change, which is why the chosen row calls Choose directly below.
        cell.toggle.OnValueChanged.Clear();
        cell.toggle.Group = null;
        cell.toggle.IsOn = index == cellIndex;
        cell.toggle.Group = view.toggleGroup;
        cell.toggle.OnValueChanged.Add(isOn =>
        {
            if (isOn)
                Choose(index, level);
        });
        if (index == cellIndex)
            Choose(index, level);
    }

    void Choose(int index, SkillLevelUpData level)
    {
        cellIndex = index;
        // Skips the detail area when the chosen row is merely loaded again, for instance after
        // scrolling.
        if (shown != level)
        {
            shown = level;
            detailViewController.SetData(null, level);
        }
    }
}
