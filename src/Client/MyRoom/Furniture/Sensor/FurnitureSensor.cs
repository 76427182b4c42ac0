using GuildRoomEdit;

namespace FurnitureControl;

/// <summary>
/// Marks the piece of furniture nearest to the player. The key for talking opens the menu of the marked piece. A click opens the menu of
/// any piece.
/// </summary>
public sealed class FurnitureSensor : Component
{
    const string ObjectName = "FurnitureSensor", MarkerName = "MARKER_ROOT", MarkerEffect = "MARKER_W";
    const float Reach = 5, TapRange = 32;

    readonly SphereSensor m_sensor = new(default, Reach);
    SceneObject m_marker_effect = null!;
    IRoomEditData param = null!;
    FurnitureObject? _active_furniture;

    /// <summary>
    /// Opens the menu of the selected piece of furniture, and calls back when the menu closes. The menu's window sets this delegate.
    /// </summary>
    public static Func<Action, IRoomEditData, SceneObject>? OpenMenu { get; set; }

    /// <summary>Sensor of the room that the player is furnishing; null if there is none.</summary>
    public static FurnitureSensor? Current { get => field.Exists() ? field : null; private set; }

    public FurnitureObject? active_furniture
    {
        get => _active_furniture.Exists() ? _active_furniture : null;
        set
        {
            if (value is not null && value == _active_furniture)
                return;
            if (_active_furniture.Exists())
                _active_furniture.name_active = false;
            _active_furniture = value;
            m_marker_effect.Active = value is not null;
            if (value is null)
                return;
            value.name_active = true;
            m_marker_effect.Transform.Position = value.target_effect_position;
        }
    }

    public static FurnitureSensor Create(IRoomEditData param)
    {
        var sensor = new SceneObject(ObjectName).Add<FurnitureSensor>();
        sensor.param = param;
        return sensor;
    }

    /// <summary>Opens the menu of the marked piece of furniture.</summary>
    public void ChooseMarked()
    {
        if (active_furniture is { } piece && !GameSystem.inst.conveniWindow.Exists())
            Choose(piece);
    }

    protected override void OnCreate()
    {
        Current = this;
        m_marker_effect = new(MarkerName, isActive: false);
        SceneManager.effectManager.GetSystemEffectObjectByID(MarkerEffect)?.SetParent(m_marker_effect, keepWorld: false);
    }

    protected override void OnUpdate()
    {
        if (!UIManager.MainUIVisible)
            return;
        m_sensor.position = PlayerController.inst.Transform.Position;
        active_furniture = m_sensor.GetObject(IsPiece)?.Get<FurnitureObject>();
        if (!GameSystem.inst.conveniWindow.Exists() && TapManager.GetTapObject(TapRange, IsPiece)?.Get<FurnitureObject>() is { } tapped)
            Choose(tapped);
        else if (PadInput.GetButtonDown(PadInput.ActionType.Talk) && !PlayerController.inst.isTalkResting && EventSystem.Current?.Selected is null)
            ChooseMarked();
    }

    protected override void OnDisable()
    {
        if (m_marker_effect.Exists())
            active_furniture = null;
    }

    protected override void OnDestroy() => m_marker_effect.Destroy();

    // Coverings, such as wallpaper, cannot be selected in the room, because they are everywhere. Windows have separate pages for them.
    static bool IsPiece(SceneObject thing) => thing.Get<FurnitureObject>() is { on_pedestal: false, furniture_element.is_pattern: false };

    void Choose(FurnitureObject piece)
    {
        if (OpenMenu is null)
        {
            NotOpenYet.Tell("the menu of furniture");
            return;
        }
        UIManager.MainUIVisible = false;
        SceneManager.invalidGamePlay = true;
        PlayerController.inst.goal = null;
        PlayerController.inst.SetStandbyAnimation();
        param.selectFurniture = piece;
        GameSystem.inst.conveniWindow = OpenMenu(NPCController.HandBack, param);
    }
}
