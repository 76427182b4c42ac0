namespace GELM;

/// <summary>
/// Page with the ordered list of equipment that shall evolve. Beside the list it shows the new form of the chosen piece, and the materials
/// for it.
/// </summary>
public sealed class EquipBulkEvolutionDetailContentView : FrameContentViewAbstract
{
    public const string path = "GELM/EquipBulkEvolution/EquipBulkEvolutionDetailContentView";

    [Bound] EquipBulkEvolutionMaterialBar _materialBar = null!;
    [Bound] Color _usualColor, _lackingColor;

    readonly PartPool<EquipBulkEvolutionMaterialBar> bars;

    public EquipBulkEvolutionDetailContentView() => bars = new(() => _materialBar.AddCopy());

    [field: Bound] public PriorityList equipList { get; } = null!;
    [field: Bound] public ScrollView descriptionScrollView { get; } = null!;
    [field: Bound] public Text descriptionText { get; } = null!;

    [field: Bound] public SceneObject recipeItemCellRoot { get; } = null!;
    [field: Bound] public Button recipeChangeButton { get; } = null!;
    [field: Bound] public Button productDetailButton { get; } = null!;
    [field: Bound] public ScrollView materialListView { get; } = null!;

    [field: Bound] public Text probabilityText { get; } = null!;

    /// <summary>Row in which the player can pay for guaranteed success.</summary>
    [field: Bound] public SceneObject evoSuccessItemSelectObj { get; } = null!;
    [field: Bound] public Text evoSuccessItemTitleText { get; } = null!;
    [field: Bound] public Button evoSuccessItemSelectButton { get; } = null!;
    [field: Bound] public Image evoSuccessItemSelectCheckmarkImage { get; } = null!;
    [field: Bound] public Text evoSuccessItemSelectMessageText { get; } = null!;

    [field: Bound] public CostView costView { get; } = null!;
    [field: Bound] public Button submitButton { get; } = null!;

    public void ClearMaterials()
    {
        bars.Clear();
        materialListView.VerticalNormalizedPosition = 1;
    }

    public EquipBulkEvolutionMaterialBar AddMaterial(ItemElement? item, string name, string count, bool isEnough)
    {
        var bar = bars.Next();
        bar.Set(item, name, count, isEnough ? _usualColor : _lackingColor);
        return bar;
    }
}
