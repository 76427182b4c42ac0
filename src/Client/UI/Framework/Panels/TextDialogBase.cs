public abstract class TextDialogBase : DialogBase
{
    const int LinesInBlock = 100;

    [Bound] Text _titleText = null!;
    [Bound] Text _messageText = null!;

    public Text titleText => _titleText;
    public Text messageText => _messageText;

    /// <summary>Very long texts stand in blocks, one element each, in the place of the single message.</summary>
    protected void SetMessageBlocks(string[] messages)
    {
        for (var i = 0; i <= messages.Length / LinesInBlock; i++)
        {
            var block = _messageText.Object.Clone(_messageText.Object.Parent);
            block.Get<Text>()!.Value = string.Join('\n', messages.Skip(i * LinesInBlock).Take(LinesInBlock));
        }
        _messageText.Object.Active = false;
    }
}
