using static InputController;
using static PadInput;
using static StringTable;
using static StringTable.TableData;

/// <summary>Buttons that steer the spectators' camera. Keys and gamepad trigger the same buttons.</summary>
public sealed class DroneControlPad : UIPanel
{
    const float Pale = 0.35f;

    [Bound] LayoutRect[] _scaleApplies = [];
    [Bound] DroneTouchButton _upButton = null!, _downButton = null!, _ssButton = null!, _exitButton = null!, _prevButton = null!, _nextButton = null!;

    /// <summary>Labels with the names of the keys, for players with a keyboard.</summary>
    [Bound] SceneObject[] _keys = [];

    /// <summary>Labels with the names of the buttons, for players with a gamepad.</summary>
    [Bound] SceneObject[] _padKeys = [];

    [Bound] Text _playerNameLabel = null!, _ssButtonText = null!, _exitButtonText = null!;

    public GameEvent onBackKey { get; } = new();

    public string playerNameText
    {
        set => _playerNameLabel.Value = value;
    }

    /// <summary>Whether the camera can rise and sink, which only the free flight can.</summary>
    public bool canClimb
    {
        set
        {
            var alpha = value ? 1 : Pale;
            _upButton.GroupState.Alpha = alpha;
            _downButton.GroupState.Alpha = alpha;
        }
    }

    public static DroneControlPad Create() => UIUtil.CreatePanelUI<DroneControlPad>("GELM/Drone/DroneControlPad", CanvasManager.Layer.SceneUI);

    public override bool OnBackKey()
    {
        onBackKey.Raise();
        return true;
    }

    protected override void OnCreate()
    {
        foreach (var part in _scaleApplies)
            part.LocalScale = new(MainUIConfig.padScaleTable[(int)SceneManager.inst.mainUIConfig.padScaleType]);
        _ssButtonText.Value = GetStringTable(WatchingCamUI3);
        _exitButtonText.Value = GetStringTable(WatchingCamUI4);
        Bind(_upButton, ActionType.Fire3, KeyCode.Space);
        Bind(_downButton, ActionType.Fire2, KeyCode.LeftControl);
        Bind(_ssButton, ActionType.Fire1, KeyCode.Z);
        // On gamepads, this is also the button that closes windows.
        Bind(_exitButton, ActionType.Fire4, KeyCode.Q);
        Bind(_prevButton, ActionType.Fire5, KeyCode.KeypadMinus);
        Bind(_nextButton, ActionType.Fire6, KeyCode.KeypadPlus);
    }

    protected override void OnUpdate()
    {
        foreach (var key in _keys)
            key.Active = !UIManager.usesTouchLayout && !inst.isPadUsed;
        foreach (var key in _padKeys)
            key.Active = !UIManager.usesTouchLayout && inst.isPadUsed;
    }

    // Connects a button to a key. With a gamepad the action counts instead of the key, because players can assign it to another button.
    static void Bind(TouchButton button, ActionType action, KeyCode key)
    {
        var source = new InputSource_Key(key);
        button.ButtonDownEvent += () => inst.isPadUsed ? GetButtonDown(action) : source.isDown;
        button.ButtonUpEvent += () => inst.isPadUsed ? GetButtonUp(action) : source.isUp;
    }
}

public sealed class DroneTouchButton : TouchButton;
