public abstract class TextDialogBase : DialogBase
{
    [Bound] private Text _titleText = null!;
    [Bound] private Text _messageText = null!;

    public Text titleText => _titleText;
    public Text messageText => _messageText;
}
