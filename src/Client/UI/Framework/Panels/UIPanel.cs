namespace GELM;

/// <summary>A window, dialog or other panel that can get the focus and the back key once it is registered on a layer.</summary>
public class UIPanel : Component
{
    /// <summary>Handles the back key. True means that panels below do not get it.</summary>
    public virtual bool OnBackKey() => false;

    /// <summary>Gives or takes the focus. False means that the panel refuses it, and the next panel below is asked.</summary>
    public virtual bool SetFocus(bool isOn)
    {
        this.GroupState.Interactable = isOn;
        return true;
    }

    /// <summary>Whether the control that was last selected by pad is selected again when the panel regains the focus.</summary>
    public virtual bool enableSelectableHistory => true;

    public virtual void SelectFirstObject() { }

    public virtual void SelectCancelObject() { }
}
