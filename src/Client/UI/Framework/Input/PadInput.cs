using static InputController;

/// <summary>Turns keyboard and pad into the game's actions. Readers ask for actions, never for keys.</summary>
public sealed partial class PadInput : Component
{
    public const int MaxButtonAssignCount = 2;

    static readonly Dictionary<ActionType, List<InputSource>> assignedMap = [];
    static readonly ActionType[] actionTypeValues = Enum.GetValues<ActionType>();
    static PadPreset[] currentPadPreset = [];

    int padAttachedCount;
    bool? isPadLastUsed;

    public static PadInput inst { get; private set; } = null!;

    public bool padAttached => padAttachedCount > 0;

    /// <summary>Some assigned key, button or axis went down in this frame.</summary>
    public bool anyAssignedPadInput { get; set; }

    /// <summary>Whether the player has a pad in hand: it did something last, or is there and nothing else was touched yet.</summary>
    public bool isPadUsed => isPadLastUsed ?? padAttached;

    /// <summary>Whether nothing but a pad waits for its player, who has touched nothing yet.</summary>
    public bool isPadWaiting => isPadLastUsed is null && padAttached;

    /// <summary>Told of a pad that came (true) or went (false).</summary>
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
        if (Input.WentDown(KeyCode.Mouse0))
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
