namespace GELM.Quest;

/// <summary>Line about a quest. Some lines have a button that opens details.</summary>
public sealed class QuestDetailCell : Component
{
    [Bound] Text _nameText = null!;
    [Bound] Button _detailButton = null!;
    [Bound] Text? _detailButtonLabel;
    [Bound] ItemIcon? _icon;

    /// <param name="text">Text of the line.</param>
    /// <param name="onDetail">Opens details; null if there are none.</param>
    /// <param name="showIcon">Sets the picture, in layouts that have one.</param>
    public void Show(string text, Action? onDetail, Action<ItemIcon>? showIcon = null)
    {
        _nameText.Value = text;
        _detailButton.Object.Active = onDetail is not null;
        if (_icon is not null)
            showIcon?.Invoke(_icon);
        _detailButton.OnClick.Clear();
        if (onDetail is not null)
            _detailButton.OnClick.Add(onDetail);
    }

    protected override void OnCreate() => _detailButtonLabel?.Value = StringTable.GetStringTable(StringTable.TableData.IntegrateQuestButtonText9);
}
