namespace GELM;

/// <summary>The page with the functions for another player, such as friend requests.</summary>
public sealed class ProfileFunctionContentView : FrameContentViewAbstract
{
    [Bound] SceneObject _functionCellRoot = null!;
    [Bound] ProfileFunctionCell _functionCellTemplate = null!;

    /// <summary>First function that takes nothing away from anybody; null if there is none.</summary>
    public Button? friendlyButton { get; set; }

    public override Selectable? firstControl => friendlyButton
        ?? (_functionCellRoot.GetBelow<Button>(withInactive: false) is null ? null : Object.GetAbove<FrameWindowAbstract>()?.backButton);

    public ProfileFunctionCell AddCell() => _functionCellTemplate.AddCopy(_functionCellRoot);

    public void ClearCells()
    {
        foreach (var cell in _functionCellRoot.Children)
        {
            if (cell != _functionCellTemplate.Object)
                cell.Destroy();
        }
    }
}

public sealed class ProfileFunctionCell : Component
{
    [Bound] Text _desc = null!;
    [Bound] Button _button = null!;
    [Bound] Text _buttonText = null!;

    public Text desc => _desc;
    public Button button => _button;
    public Text buttonText => _buttonText;
}
