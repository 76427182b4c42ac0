using static InputController;

// Turns keyboard and pad into the game's actions. Readers ask for actions, never for keys.
public sealed partial class PadInput : Component
{
    public const int MaxButtonAssignCount = 2;

    private static readonly Dictionary<ActionType, List<InputSource>> assignedMap = [];
    private static readonly ActionType[] actionTypeValues = Enum.GetValues<ActionType>();
    private static PadPreset[] currentPadPreset = [];

    private int padAttachedCount;

    public static PadInput inst { get; private set; } = null!;

    public bool padAttached => padAttachedCount > 0;

    // Some assigned key, button or axis went down in this frame.
    public bool anyAssignedPadInput { get; set; }

    // Whether the last of them belonged to a pad, not to the keyboard.
    public bool isPadUsed { get; private set; }

    // Told of a pad that came (true) or went (false).
    public Action<bool>? pauseFilterAction { get; set; }

    protected override void OnCreate()
    {
        inst = this;
        currentPadPreset = PadPreset.GetPresets(Input.JoystickNames);
        padAttachedCount = Input.JoystickNames.Count;
        if (Preferences.GetInt(StrKeyConfigSavedVersion()) == SaveVersion)
            LoadKeyConfig();
        else
            SetDefaultWithSave();
    }

    // Sampled before the interface's events of the same frame, which read the actions.
    protected override void OnEnable() => GameLoop.Add(Phase.Events, Sample);

    protected override void OnDisable() => GameLoop.Remove(Phase.Events, Sample);

    private void Sample()
    {
        var count = Input.JoystickNames.Count;
        if (count != padAttachedCount)
        {
            var attached = count > padAttachedCount;
            padAttachedCount = count;
            currentPadPreset = PadPreset.GetPresets(Input.JoystickNames);
            pauseFilterAction?.Invoke(attached);
        }
        anyAssignedPadInput = false;
        foreach (var sources in assignedMap.Values)
        {
            foreach (var source in sources)
            {
                source.Update();
                if (!source.isDown)
                    continue;
                anyAssignedPadInput = true;
                isPadUsed = source is InputSource_Button or InputSource_Axis { key: not InputAxisName.MouseScroll };
            }
        }
    }
}
