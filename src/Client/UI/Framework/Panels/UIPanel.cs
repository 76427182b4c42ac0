namespace GELM;

/// <summary>A window, dialog or other panel that can get the focus and the back key once it is registered on a layer.</summary>
public class UIPanel : Component
{
    /// <summary>Handles the back key. If this returns true, panels below do not receive the key.</summary>
    public virtual bool OnBackKey() => false;

    /// <summary>
    /// Gives the focus to the panel or takes it away. If this returns false, the panel refuses the focus, and the next panel below is
    /// asked.
    /// </summary>
    public virtual bool SetFocus(bool isOn)
    {
        this.GroupState.Interactable = isOn;
        return true;
    }

    /// <summary>Whether a pad's selection is restored when the panel regains the focus. If not, the first control is selected.</summary>
    public virtual bool enableSelectableHistory => true;

    /// <summary>Whether the confirm button works here without a rest, although the selection has just moved by itself.</summary>
    public virtual bool takesHammering => false;

    public virtual void SelectFirstObject() { }

    public virtual void SelectCancelObject() { }
}
