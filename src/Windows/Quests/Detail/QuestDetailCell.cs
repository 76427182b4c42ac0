namespace GELM.Quest;

/// <summary>A line about a quest, with a button for those that lead somewhere.</summary>
public sealed class QuestDetailCell : Component
{
    [Bound] Text _nameText = null!;
    [Bound] Button _detailButton = null!;
    [Bound] Text? _detailButtonLabel;
    [Bound] ItemIcon? _icon;

    /// <param name="text">What it says.</param>
    /// <param name="onDetail">Where it leads, if it does.</param>
    /// <param name="showIcon">Paints the picture of a cell that has one.</param>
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
