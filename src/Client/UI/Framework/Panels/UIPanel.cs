namespace GELM;

/// <summary>Something that takes part in focus and back key once it is registered on a layer.</summary>
public class UIPanel : Component
{
    /// <summary>True when the key is taken and goes no further.</summary>
    public virtual bool OnBackKey() => false;

    /// <summary>False when the panel refuses the focus; the next one below is asked then.</summary>
    public virtual bool SetFocus(bool isOn)
    {
        this.GroupState.Interactable = isOn;
        return true;
    }

    /// <summary>Whether the control that a pad had selected is selected again when the focus comes back.</summary>
    public virtual bool enableSelectableHistory => true;

    public virtual void SelectFirstObject() { }

    public virtual void SelectCancelObject() { }
}
