public class PullDownToggleBar : Component
{
    [Bound] Text text = null!;
    [Bound] Toggle _toggle = null!;

    public Toggle toggle => _toggle;

    public void SetMessage(string message) => text.Value = message;
}
