/// <summary>Long texts as a column of blocks, so that no single element has to lay out all of it.</summary>
public abstract class MultiBlockDialogBase : DialogBase<bool>
{
    [Bound] Text _textBlockTemplate = null!;

    [field: Bound] public Text titleText { get; } = null!;

    /// <summary>Replaces the blocks of an earlier text.</summary>
    public void CreateTextBlock(string text)
    {
        var container = _textBlockTemplate.Object.Parent!;
        foreach (var block in container.Children)
        {
            if (block.Active)
                block.Destroy();
        }
        foreach (var run in MessageLines.Split(text))
        {
            var block = _textBlockTemplate.Object.Clone(container);
            block.Get<Text>()!.Value = run;
            block.Active = true;
        }
    }
}
