/// <summary>A button that opens an entry of the main menu.</summary>
public sealed partial class MainMenuButton : ButtonControlBase<MainMenuButton>
{
    [Bound] MainMenuExec.UIManagerKind _menuType;
    [Bound] Image _buttonImage = null!;
    [Bound] Text? _nameText;

    public MainMenuExec.UIManagerKind menuType => _menuType;
    public Image buttonImage => _buttonImage;
    public Text? nameText => _nameText;

    /// <summary>Says whether an entry can be opened now.</summary>
    public Func<MainMenuExec.UIManagerKind, bool>? menuEnableCheckFunc { get; set; }

    /// <summary>Off while a lesson wants the player to press something else.</summary>
    public bool tutorialMenuEnable { get; set; } = true;

    /// <summary>Whether it passes a click on; if not, it is grey.</summary>
    public bool buttonEnable
    {
        get;
        set
        {
            field = value;
            button.Shade(value, _nameText);
        }
    } = true;

    public void SetText() => _nameText?.Value = GetButtonName(_menuType);

    public void CheckEnable()
    {
        if (menuEnableCheckFunc is { } canOpen)
            buttonEnable = tutorialMenuEnable && canOpen(_menuType);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetText();
    }

    protected override void OnEnable() => CheckEnable();
}
