namespace GELM;

public sealed class HelpListContentView : FrameContentViewAbstract
{
    public const string path = "GELM/HelpBook/HelpListContentView";

    [Bound] HelpBookCell cellTemplate = null!;

    [field: Bound] public Text infomationText { get; } = null!;

    public HelpBookCell AddCell(Action<HelpBookCell> onClick, string text, bool dispNewLabel)
    {
        var cell = cellTemplate.AddCopy();
        cell.button.OnClick.Add(() => onClick(cell));
        cell.text.Value = text;
        cell.newLabelImage.Object.Active = dispNewLabel;
        return cell;
    }
}

public sealed class HelpBookCell : Component
{
    [field: Bound] public Button button { get; } = null!;
    [field: Bound] public Image newLabelImage { get; } = null!;
    [field: Bound] public Text text { get; } = null!;
}
