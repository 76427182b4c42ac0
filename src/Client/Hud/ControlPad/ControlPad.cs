/// <summary>Stick, camera area and skill buttons of the main screen. Until they are there, keys, mouse and pad move the character by themselves.</summary>
public sealed partial class ControlPad : Component
{
    [Bound] private TouchStick _touchStick = null!;
    [Bound] private SkillTouchButton[] _skillButtons = [];
    [Bound] private SceneObject _skillRoot = null!;

    public TouchScreen touchScreen { get; set; } = null!;
    public TouchStick touchStick => _touchStick;
    public SkillTouchButton[] skillButtons => _skillButtons;
    public SceneObject skillRoot => _skillRoot;

    public bool inputEnable
    {
        get;
        set
        {
            field = value;
            if (!value)
                TouchButtonManager.Reset();
            PlayerController.inst?.controls.Enabled = value;
        }
    } = true;

    protected override void OnCreate() => touchScreen = TouchScreen.Create();

    // It lies on a layer of its own.
    protected override void OnDestroy()
    {
        if (touchScreen.Exists())
            touchScreen.Object.Destroy();
    }
}
