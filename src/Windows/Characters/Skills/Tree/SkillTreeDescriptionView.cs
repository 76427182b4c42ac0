/// <summary>Description of the chosen skill in a tree, with buttons to raise and lower its level.</summary>
public sealed class SkillTreeDescriptionView : Component
{
    [field: Bound] public LayoutRect skillBarRoot { get; } = null!;
    [field: Bound] public Text descriptionText { get; } = null!;
    [field: Bound] public SceneObject levelRootObj { get; } = null!;
    [field: Bound] public Button levelDownButton { get; } = null!;
    [field: Bound] public Text levelDownButtonText { get; } = null!;
    [field: Bound] public Button levelUpButton { get; } = null!;
    [field: Bound] public Text levelUpButtonText { get; } = null!;
}

/// <summary>
/// Passes skill data and button settings from its caller to the view. It keeps neither the skill
/// nor the plan, so the caller has to set the texts and buttons again whenever either changes.
/// </summary>
public sealed class SkillTreeDescriptionViewController : Component
{
    SkillTreeDescriptionView view = null!;
    SkillMenuBar skillMenuBar = null!;

    public enum ButtonType
    {
        Normal,

        /// <summary>A dimmed button that can still be pressed.</summary>
        Blackout,
        Hide,
    }

    /// <summary>
    /// Returns the value last assigned here and does not read the object's active state. Code that
    /// switches the object directly would leave the two out of step.
    /// </summary>
    public bool isOpen
    {
        get;
        set
        {
            field = value;
            Object.Active = value;
        }
    }

    protected override void OnCreate()
    {
        view = Get<SkillTreeDescriptionView>()!;
        skillMenuBar = SkillMenuBar.CreateDetail(view.skillBarRoot.Object);
        isOpen = false;
    }

    /// <param name="element">The skill.</param>
    /// <param name="isLearn">Whether the skill is learned.</param>
    /// <param name="running">Remaining time of a passive skill that can be switched on; null for others.</param>
    public void SetSkillItemElement(SkillItemElement element, bool isLearn, LearnSkillDatas.RefreshSkillData? running)
    {
        // The bar and the text are set from the same element, so they describe the same level.
        // When running is null, the description gets false and a time of 0.
        skillMenuBar.SetElement_Detail(element);
        view.descriptionText.Value = StringTable.Compose(new SkillDescription(element, isLearn,
            planningUsed: running?.IsUsing() ?? false, planningTime: running?.GetRefreshSkillRestTimeSec() ?? 0).GetDescriptionText);
    }

    /// <summary>
    /// Switches the level root object as a whole, whereas ButtonType.Hide applies to a single
    /// button.
    /// </summary>
    public void SetButtonVisible(bool visible) => view.levelRootObj.Active = visible;

    public void SetupLevelDownButton(Action? onClick, StringTable.TableData message, ButtonType type) =>
        Setup(view.levelDownButton, view.levelDownButtonText, onClick, message, type);

    public void SetupLevelUpButton(Action? onClick, StringTable.TableData message, ButtonType type) =>
        Setup(view.levelUpButton, view.levelUpButtonText, onClick, message, type);

    /// <summary>
    /// Sets handler, label and look together. The look does not depend on the handler: with a null
    /// onClick, a Normal button stays visible but has no handler from here.
    /// </summary>
    static void Setup(Button button, Text label, Action? onClick, StringTable.TableData message, ButtonType type)
    {
        // Setup runs again on the same button, so old handlers must go first. Otherwise one press
        // would also run the actions set for earlier calls.
        button.OnClick.Clear();
        if (onClick is not null)
            button.OnClick.Add(onClick);
        label.Value = StringTable.GetStringTable(message);
        UIUtil.Visible(button, type != ButtonType.Hide);
        if (type == ButtonType.Blackout)
            button.GroupState.Alpha = 0.5f;
    }
}
