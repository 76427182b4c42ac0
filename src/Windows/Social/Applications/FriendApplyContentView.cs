namespace GELM;

/// <summary>The page on which players write a message to another player, or a report about one.</summary>
public class FriendApplyContentView : FrameContentViewAbstract
{
    [Bound] Text _confirmText = null!, _messageLabelText = null!;
    [Bound] InputField _inputField = null!;
    [Bound] Button _applyButton = null!;
    [Bound] Text _applyButtonText = null!;

    public Text ConfirmText => _confirmText;
    public Text MessageLabelText => _messageLabelText;
    public InputField InputField => _inputField;
    public Button ApplyButton => _applyButton;
    public Text ApplyButtonText => _applyButtonText;

    /// <summary>The text as other players will read it, with forbidden words and symbols replaced.</summary>
    public string CleanText => CommonUtilBase.ReplaceUserInputText(_inputField.Text, permitNewLine: false);

    protected override void OnStart() => _inputField.OnEndEdit.Add(_ => _inputField.SetSilently(CleanText));
}
