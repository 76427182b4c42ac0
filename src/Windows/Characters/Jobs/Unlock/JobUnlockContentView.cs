using GELM.Preview;

/// <summary>Page with the conditions of a locked job.</summary>
public sealed class JobUnlockContentView : FrameContentViewAbstract
{
    [field: Bound] public AvatarViewer avatarViewer { get; } = null!;
    [field: Bound] public Image jobImage { get; } = null!;
    [field: Bound] public Text jobNameText { get; } = null!;
    [field: Bound] public Text messageText { get; } = null!;
    [field: Bound] public Text conditionLabelText { get; } = null!;
    [field: Bound] public JobConditionRow conditionText { get; } = null!;
    [field: Bound] public SceneObject cautionTextsArea { get; } = null!;
    [field: Bound] public Text unlockCautionText { get; } = null!;
    [field: Bound] public Button stoneButton { get; } = null!;
    [field: Bound] public Text stoneButtonText { get; } = null!;
    [field: Bound] public Button unlockButton { get; } = null!;
    [field: Bound] public Text unlockButtonText { get; } = null!;

    public override Selectable? firstControl => unlockButton;
}

/// <summary>Row for a condition, with a mark that shows whether it is met.</summary>
public sealed class JobConditionRow : Component
{
    [Bound] Color _metColor, _missingColor;
    [Bound] Text _unlockConditionText = null!, _OKText = null!;
    [Bound] Button _button = null!;
    [Bound] Image _moreImage = null!;

    /// <param name="condition">Text of the condition.</param>
    /// <param name="isClear">Whether the condition is met; null for a mere note.</param>
    /// <param name="onPress">Shows details when the row is pressed; null if there are none.</param>
    public void Show(string condition, bool? isClear, Action? onPress)
    {
        _button.Interactable = onPress is not null;
        _moreImage.Object.Active = onPress is not null;
        if (onPress is not null)
            _button.OnClick.Add(onPress);
        _unlockConditionText.Value = condition;
        _OKText.Object.Active = isClear is not null;
        if (isClear is not { } isMet)
            return;
        _OKText.Value = StringTable.GetStringTable(isMet ? StringTable.TableData.ThirdJobChangeUnlockMenuUI6 : StringTable.TableData.ThirdJobChangeUnlockMenuUI7);
        _OKText.Color = isMet ? _metColor : _missingColor;
    }
}
