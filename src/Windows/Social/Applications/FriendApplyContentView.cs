namespace GELM;

/// <summary>A page on which the player writes some words to or about another one, and sends them.</summary>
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

    /// <summary>What others will read.</summary>
    public string CleanText => CommonUtilBase.ReplaceUserInputText(_inputField.Text, permitNewLine: false);

    protected override void OnStart() => _inputField.OnEndEdit.Add(_ => _inputField.SetSilently(CleanText));
}
