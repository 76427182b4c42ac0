/// <summary>The life of one effect: when it shows, how long it stays, whom it follows.</summary>
public sealed partial class EffectController : Component
{
    // In unscaled seconds
    public float startTime, stayTime = 1;
    public double stayStartTime;

    public SceneObject? bind_target;
    public Quaternion bind_rotation = Quaternion.Identity;
    public Vector3 bind_offset;

    /// <summary>Whether it turns with what it follows.</summary>
    public bool m_is_bind_rotation = true;

    /// <summary>Whether it goes when its time is over.</summary>
    public bool autoDestroy = true;

    /// <summary>With whom it ends; with the last condition if it belongs to one.</summary>
    public FieldPlayerController? targetController;
    public bool isConditionEffect;

    public void Show() => Object.Active = true;
}
