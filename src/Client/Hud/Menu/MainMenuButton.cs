/// <summary>A button that opens an entry of the main menu.</summary>
public sealed partial class MainMenuButton : ButtonControlBase<MainMenuButton>
{
    [field: Bound] public MainMenuExec.UIManagerKind menuType { get; }
    [field: Bound] public Image buttonImage { get; } = null!;
    [field: Bound] public Text? nameText { get; }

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
            button.Shade(value, nameText);
        }
    } = true;

    public void SetText() => nameText?.Value = GetButtonName(menuType);

    public void CheckEnable()
    {
        if (menuEnableCheckFunc is { } canOpen)
            buttonEnable = tutorialMenuEnable && canOpen(menuType);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetText();
    }

    protected override void OnEnable() => CheckEnable();
}
