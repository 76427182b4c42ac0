namespace GELM;

// Something that takes part in focus and back key once it is registered on a layer.
public class UIPanel : Component
{
    // True when the key is taken and goes no further.
    public virtual bool OnBackKey() => false;

    // False when the panel refuses the focus; the next one below is asked then.
    public virtual bool SetFocus(bool isOn)
    {
        this.GroupState.Interactable = isOn;
        return true;
    }

    // Whether the control that a pad had selected is selected again when the focus comes back.
    public virtual bool enableSelectableHistory => true;

    public virtual void SelectFirstObject() { }

    public virtual void SelectCancelObject() { }
}
