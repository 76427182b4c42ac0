namespace GELM.Quest;

/// <summary>A line about a quest, with a button for those that lead somewhere.</summary>
public sealed class QuestDetailCell : Component
{
    [Bound] Text _nameText = null!;
    [Bound] Button _detailButton = null!;
    [Bound] Text _detailButtonLabel = null!;
    [Bound] string _missingColor = "red";

    public void Show(string text, Action? onDetail)
    {
        // Red itself is hard to read on dark cloth.
        _nameText.Value = text.Replace("<color=red>", $"<color={_missingColor}>");
        _detailButton.Object.Active = onDetail is not null;
        if (onDetail is not null)
            _detailButton.OnClick.Add(onDetail);
    }

    protected override void OnCreate() => _detailButtonLabel.Value = StringTable.GetStringTable(StringTable.TableData.IntegrateQuestButtonText9);
}
