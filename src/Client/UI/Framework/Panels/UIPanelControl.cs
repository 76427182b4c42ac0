/// <summary>Leads a panel that belongs to the field.</summary>
public class UIPanelControl : TaskControl
{
    // It goes with the whole interface, but stays when only the connection is lost.
    protected override void OnCreate() => UIManager.AddDeleteUIObject(Object, false);
}
