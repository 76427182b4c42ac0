public class PullDownToggleBar : Component
{
    [Bound] private Text text = null!;
    [Bound] private Toggle _toggle = null!;

    public Toggle toggle => _toggle;

    public void SetMessage(string message) => text.Value = message;
}
