/// <summary>The root of the interface: it decides whether the field's main screen is shown.</summary>
public sealed partial class UIManager : Component
{
    public static UIManager inst { get; private set; } = null!;

    /// <summary>Raised whenever the main screen is to be shown (true) or hidden (false).</summary>
    public GameEvent<bool> onMainUIVisiblityChanged { get; } = new();

    /// <summary>Windows that cover the main screen hide it while they are open.</summary>
    public static bool MainUIVisible
    {
        get;
        set
        {
            field = value;
            if (inst.Exists())
                inst.onMainUIVisiblityChanged.Raise(value);
        }
    } = true;

    protected override void OnCreate() => inst = this;
}
