using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>
/// Page with a piece of equipment, its values now and after the next level of refining, and the materials for that level.
/// </summary>
public sealed class EquipRefineContentView : FrameContentViewAbstract
{
    readonly PartPool<RecipeLine> lines;

    [Bound] ItemCell _targetItemCell = null!, _refinedItemCell = null!;
    [Bound] ScrollView _materialListView = null!;
    [Bound] RecipeLine _materialLine = null!;
    [Bound] Color _usualColor, _lackingColor;

    public EquipRefineContentView() => lines = new(() => _materialLine.AddCopy());

    [field: Bound] public Text headerText { get; } = null!;
    [field: Bound] public Text warningText { get; } = null!;
    [field: Bound] public Text probabilityText { get; } = null!;
    [field: Bound] public Text descriptionText { get; } = null!;
    [field: Bound] public CostView costView { get; } = null!;
    [field: Bound] public Button refineButton { get; } = null!;

    public override Selectable? firstControl => refineButton.Interactable ? refineButton : null;

    /// <summary>Shows the piece with its values now and after the next level.</summary>
    public void SetTargetInfo(Bag bag)
    {
        var refined = bag;
        refined.refineData.refineLevel++;
        CommonUtil.UpdateEquipParam(ref refined);
        _targetItemCell.SetInfo(new(bag, null, 0, false));
        _refinedItemCell.SetInfo(new(refined, null, 0, false));
    }

    public void AddMaterialInfo(ItemElement item, string name, int count, bool isEnough) =>
        lines.Next().Set(item, name, $"{count:#,0}", isEnough ? _usualColor : _lackingColor);

    /// <summary>Adds a line with a condition that must be met first.</summary>
    public void AddConditionInfo(string text) => lines.Next().Set(null, text, "", _lackingColor);

    public void ClearMaterials()
    {
        lines.Clear();
        _materialListView.VerticalNormalizedPosition = 1;
    }
}
