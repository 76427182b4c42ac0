/// <summary>A page of the monster book: a row for each field, race or element.</summary>
public sealed class MobBookContentView : FrameContentViewAbstract
{
    [Bound] ScrollView _barScrollView = null!;

    /// <param name="text">What the row says.</param>
    /// <param name="icon">Its picture, if it has one.</param>
    /// <param name="leadsOn">Whether there is anything behind it.</param>
    public Button AddBar(string text, string icon, bool leadsOn)
    {
        var bar = TextBar.Create(_barScrollView.Content!.Object);
        bar.text.Value = text;
        bar.SetIcon(icon);
        bar.button.Interactable = leadsOn;
        return bar.button;
    }
}
