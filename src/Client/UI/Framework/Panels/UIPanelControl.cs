/// <summary>Controls a panel that is shown while the player is on a map.</summary>
public class UIPanelControl : TaskControl
{
    // Registers the panel for removal when the interface is reset. It stays if only the connection is lost.
    protected override void OnCreate() => UIManager.AddDeleteUIObject(Object, false);
}
