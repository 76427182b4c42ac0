/// <summary>Keys and pad press the button beside it by going there. It suits rows that, pressed, tell more about themselves and do nothing else.</summary>
public sealed class PressedByFocus : Component, ISelect
{
    public void OnSelect(UiEvent e)
    {
        if (CanvasManager.instance.isButtonMode)
            Get<Button>()?.OnClick.Raise();
    }
}
