using static InputController;

/// <summary>Translates keyboard and pad input into the game's actions. Other code checks actions, never single keys.</summary>
public sealed partial class PadInput : Component
{
    public const int MaxButtonAssignCount = 2;

    static readonly Dictionary<ActionType, List<InputSource>> assignedMap = [];
    static readonly ActionType[] actionTypeValues = Enum.GetValues<ActionType>();

    /// <summary>Presets that name the inputs. They are replaced when the pad or the keyboard layout changes.</summary>
    public static PadPreset[] currentPadPreset { get; private set; } = [];

    int padAttachedCount;
    bool? isPadLastUsed;

    public static PadInput inst { get; private set; } = null!;

    public bool padAttached => padAttachedCount > 0;

    /// <summary>Whether any assigned key, button or axis was pressed in this frame.</summary>
    public bool anyAssignedPadInput { get; set; }

    /// <summary>Whether the player uses a pad: it was the last device used, or it is connected and no device has been used yet.</summary>
    public bool isPadUsed => isPadLastUsed ?? padAttached;

    /// <summary>Whether a pad is connected and the player has not used any device yet.</summary>
    public bool isPadWaiting => isPadLastUsed is null && padAttached;

    /// <summary>Called when a pad is connected (true) or disconnected (false).</summary>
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
        FollowLayout();
    }

    protected override void OnEnable()
    {
        // Reads the actions before the interface handles the events of the same frame, because those events depend on the actions.
        GameLoop.Add(Phase.Events, Sample);
        Device.Main.KeyboardChanged += FollowLayout;
    }

    protected override void OnDisable()
    {
        GameLoop.Remove(Phase.Events, Sample);
        Device.Main.KeyboardChanged -= FollowLayout;
    }

    void Sample()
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
        if (Input.WentDown(KeyCode.Mouse0) || Input.Touches.Count > 0)
            isPadLastUsed = false;
        foreach (var sources in assignedMap.Values)
        {
            foreach (var source in sources)
            {
                source.Update();
                if (!source.isDown)
                    continue;
                anyAssignedPadInput = true;
                isPadLastUsed = source is InputSource_Button or InputSource_Axis { key: not InputAxisName.MouseScroll };
            }
        }
    }
}
