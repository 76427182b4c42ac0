/// <summary>Plays a sound when a control is pressed.</summary>
public sealed class UISoundButton : Component, IPointerClick, ISubmit
{
    /// <summary>Whether buttons for "yes" and "no" have special sounds.</summary>
    public static bool enableYesNoSound;

    [Bound] UISoundManager.SoundType _soundType = UISoundManager.SoundType.MenuSelect;

    public UISoundManager.SoundType soundType
    {
        get => _soundType;
        set => _soundType = value;
    }

    public void OnPointerClick(PointerEvent e) => Play();

    public void OnSubmit(UiEvent e) => Play();

    void Play()
    {
        if (Get<Selectable>() is { IsInteractable: false })
            return;
        if (!enableYesNoSound && _soundType is UISoundManager.SoundType.Yes or UISoundManager.SoundType.No)
            _soundType = UISoundManager.SoundType.MenuSelect;
        UISoundManager.PlaySound(_soundType);
    }
}
