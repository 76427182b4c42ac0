namespace GELM;

/// <summary>The page on which the leader of a party describes the members that it looks for.</summary>
public sealed class PartyCreateContentView : FrameContentViewAbstract
{
    [Bound] public InputField commentInputField = null!, minCombatPowerInputField = null!, maxCombatPowerInputField = null!, passwordInputField = null!;
    [Bound] public CountInput amountInput = null!;
    [Bound] public Text passwordText = null!, okButtonText = null!;
    [Bound] public Button okButton = null!;

    public override Selectable? firstControl => okButton;

    /// <summary>Shows the conditions and the message of a party that looks for members.</summary>
    public void SetInfo(PartyAcceptInfo info)
    {
        commentInputField.Text = info.comment ?? "";
        amountInput.maxCount = Math.Max(GlobalResources.instance.constData.partyMaxMember - 1, 1);
        amountInput.minCount = 1;
        amountInput.nowCount = info.amount;
        minCombatPowerInputField.Text = $"{info.min_fighting_power}";
        maxCombatPowerInputField.Text = $"{info.max_fighting_power}";
        passwordInputField.Text = info.password ?? "";
    }

    public void ChangeSelectableEnabled(bool isEnabled)
    {
        foreach (var input in (InputField[])[commentInputField, minCombatPowerInputField, maxCombatPowerInputField, passwordInputField, amountInput.inputField!])
            input.Interactable = isEnabled;
        amountInput.upButton.Interactable = isEnabled;
        amountInput.downButton.Interactable = isEnabled;
    }
}
