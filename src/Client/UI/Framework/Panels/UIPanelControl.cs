/// <summary>Controls a panel that is shown in the field.</summary>
public class UIPanelControl : TaskControl
{
    // The panel is removed when the interface is reset, but stays if only the connection is lost.
    protected override void OnCreate() => UIManager.AddDeleteUIObject(Object, false);
}
