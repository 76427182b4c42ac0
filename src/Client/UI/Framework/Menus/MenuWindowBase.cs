using System.Collections;

/// <summary>A small menu with a grid of choices, such as the services of an NPC in town.</summary>
public class MenuWindowBase : UIPanel
{
    [Bound] Text _title = null!;
    [Bound] Button _closeButton = null!;
    [Bound] Button _helpButton = null!;
    [Bound] Button _optionButtonTemplate = null!;
    [Bound] SceneObject _contentRoot = null!;
    [Bound] int _maxButtonPerRow = 4;
    [Bound] int _maxRowCount = 3;
    readonly List<Button> _buttonList = [];
    readonly List<SceneObject> _blankList = [];
    HelpBookElement? _helpBookElement;

    public Button closeButton => _closeButton;
    public List<Button> buttonList => _buttonList;
    public List<SceneObject> blankList => _blankList;
    [field: Bound] public GridGroup layout { get; } = null!;

    public int maxButtonPerRow
    {
        get => _maxButtonPerRow;
        set
        {
            _maxButtonPerRow = value;
            UpdateConstraint();
        }
    }

    public int maxRowCount
    {
        get => _maxRowCount;
        set
        {
            _maxRowCount = value;
            UpdateConstraint();
        }
    }

    /// <summary>Creates the menu. The caller decides what happens when it closes.</summary>
    public static MenuWindowBase Create(string title, UiWindowNameEnum helpBookId, Action onClose)
    {
        var window = UIUtil.CreatePanelUI<MenuWindowBase>("GELM/Common/MenuWindowBase", CanvasManager.Layer.SceneUI);
        window._title.Value = title;
        window._closeButton.OnClick.Add(onClose);
        window.SetHelpBook(helpBookId);
        return window;
    }

    public virtual Button AddButton(string message, Action? onClick = null, bool enable = true)
    {
        var button = _optionButtonTemplate.AddCopy(_contentRoot);
        if (onClick is not null)
            button.OnClick.Add(onClick);
        button.Interactable = enable;
        var color = enable ? GameConstants.BasicBarColor_Default : GameConstants.BasicBarColor_UnUsed;
        var caption = button.Object.GetBelow<Text>()!;
        caption.Value = message;
        caption.Color = color;
        button.Get<Image>()?.Color = color;
        _buttonList.Add(button);
        UpdateConstraint();
        return button;
    }

    public virtual void AddBlank()
    {
        _blankList.Add(new SceneObject("Blank", _contentRoot, isUi: true));
        UpdateConstraint();
    }

    public virtual void SetHelpBook(UiWindowNameEnum helpBookId)
    {
        _helpBookElement = FrameWindowControllerAbstract.FindHelpBook(helpBookId);
        _helpButton.Object.Active = _helpBookElement is not null;
        _helpButton.OnClick.Clear();
        _helpButton.OnClick.Add(OpenHelpView);
    }

    public virtual void OpenHelpView() => CoroutineManager.Shared.StartTask(ReadHelp());

    public void CallClose() => _closeButton.OnClick.Raise();

    public override bool OnBackKey()
    {
        CallClose();
        return true;
    }

    public override void SelectFirstObject()
    {
        var first = _buttonList.Count > 0 ? _buttonList[0] : _contentRoot.GetBelow<Selectable>(withInactive: false);
        (first ?? _closeButton).Select();
    }

    public override void SelectCancelObject() => _closeButton.Select();

    protected override void OnCreate() => UpdateConstraint();

    // Hides the menu while the player reads the help. Hiding the menu stops its coroutines, so this coroutine must run on another object.
    IEnumerator ReadHelp()
    {
        yield return UIUtil.Sleep(Object);
        // Does not open the help if the menu was closed in the meantime, for example because the character died.
        if (!this.Exists())
            yield break;
        var isRead = false;
        HelpContentExec.Create(_ => isRead = true, _helpBookElement!);
        yield return new Until(() => isRead);
        if (this.Exists())
            yield return UIUtil.Wakeup(Object);
    }

    void UpdateConstraint() =>
        layout.ConstraintCount = Math.Min((_buttonList.Count + _blankList.Count) / (_maxButtonPerRow + 1) + 1, _maxRowCount);
}
