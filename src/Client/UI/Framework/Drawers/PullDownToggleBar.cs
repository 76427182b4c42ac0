/// <summary>
/// Holds the label and check box of one pull-down entry.
/// </summary>
public class PullDownToggleBar : PullDownRow
{
    [Bound] Text text = null!;

    [field: Bound] public Toggle toggle { get; } = null!;

    public void SetMessage(string message) => text.Value = message;
}
