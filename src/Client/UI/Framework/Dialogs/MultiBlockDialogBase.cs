/// <summary>Long texts as a column of blocks, so that no single element has to lay out all of it.</summary>
public abstract class MultiBlockDialogBase : DialogBase<bool>
{
    [Bound] Text _textBlockTemplate = null!;

    [field: Bound] public Text titleText { get; } = null!;

    /// <summary>Replaces the blocks of an earlier text.</summary>
    public void CreateTextBlock(string text)
    {
        var container = _textBlockTemplate.Object.Parent!;
        container.ClearCopies();
        foreach (var run in MessageLines.Split(text))
            _textBlockTemplate.AddCopy(container).Value = run;
    }
}
