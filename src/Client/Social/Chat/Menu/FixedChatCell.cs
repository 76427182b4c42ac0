using System.Globalization;

/// <summary>Button that sends a preset phrase to the chat.</summary>
public sealed class FixedChatCell : ButtonControlBase<FixedChatCell>
{
    [Bound] Text _indexText = null!, _messageText = null!;

    public string message { get; private set; } = "";

    public bool buttonEnable
    {
        get;
        set
        {
            field = value;
            button.Shade(value, _indexText, _messageText);
        }
    } = true;

    public void SetData(int number, string phrase)
    {
        message = phrase;
        _indexText.Value = number.ToString(CultureInfo.InvariantCulture);
        _messageText.Value = phrase;
    }
}
