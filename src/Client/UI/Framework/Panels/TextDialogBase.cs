public abstract class TextDialogBase : DialogBase
{
    const int LinesInBlock = 100;

    [field: Bound] public Text titleText { get; } = null!;
    [field: Bound] public Text messageText { get; } = null!;

    /// <summary>Replaces the message by several blocks of text. This is for texts that are too long for a single element.</summary>
    protected void SetMessageBlocks(string[] messages)
    {
        for (var i = 0; i <= messages.Length / LinesInBlock; i++)
        {
            var block = messageText.Object.Clone(messageText.Object.Parent);
            block.Get<Text>()!.Value = string.Join('\n', messages.Skip(i * LinesInBlock).Take(LinesInBlock));
        }
        messageText.Object.Active = false;
    }
}
