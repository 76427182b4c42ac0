/// <summary>Controls a panel that is shown while the player is on a map.</summary>
public class UIPanelControl : TaskControl
{
    // Registers the panel, so that it is removed when the interface is reset, but not when only the connection is lost.
    protected override void OnCreate() => UIManager.AddDeleteUIObject(Object, false);
}
