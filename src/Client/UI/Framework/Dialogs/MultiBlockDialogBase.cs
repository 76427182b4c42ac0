/// <summary>
/// A dialog for long texts. The text is split into a column of blocks, since laying out a single long element would be slow.
/// </summary>
public abstract class MultiBlockDialogBase : DialogBase<bool>
{
    [Bound] Text _textBlockTemplate = null!;

    [field: Bound] public Text titleText { get; } = null!;

    /// <summary>Replaces the current text by a new one.</summary>
    public void CreateTextBlock(string text)
    {
        var container = _textBlockTemplate.Object.Parent!;
        container.ClearCopies();
        foreach (var run in MessageLines.Split(text))
            _textBlockTemplate.AddCopy(container).Value = run;
    }
}
