/// <summary>A page of the monster book, with a row for each map, race or element.</summary>
public sealed class MobBookContentView : FrameContentViewAbstract
{
    [Bound] ScrollView _barScrollView = null!;

    /// <param name="text">Text of the row.</param>
    /// <param name="icon">Icon of the row; empty for none.</param>
    public Button AddBar(string text, string icon)
    {
        var bar = TextBar.Create(_barScrollView.Content!.Object);
        bar.text.Value = text;
        bar.SetIcon(icon);
        return bar.button;
    }
}
