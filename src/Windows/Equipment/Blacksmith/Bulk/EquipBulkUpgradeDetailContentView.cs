namespace GELM;

/// <summary>
/// Page with the ordered list of items that gain levels, or of their materials. Beside the list it shows the chosen item and its share of
/// the materials.
/// </summary>
public sealed class EquipBulkUpgradeDetailContentView : FrameContentViewAbstract
{
    public const string path = "GELM/EquipBulkUpgrade/EquipBulkUpgradeDetailContentView";

    [field: Bound] public Toggle equipToggle { get; } = null!;
    [field: Bound] public Toggle materialToggle { get; } = null!;
    [field: Bound] public PriorityList itemList { get; } = null!;
    [field: Bound] public ScrollView descriptionScrollView { get; } = null!;
    [field: Bound] public Text descriptionText { get; } = null!;

    /// <summary>Materials for the chosen item. Hidden while a material is chosen.</summary>
    [field: Bound] public SceneObject upgradeContentsRoot { get; } = null!;
    [field: Bound] public SceneObject targetItemCellRoot { get; } = null!;
    [field: Bound] public Text levelTitleText { get; } = null!;
    [field: Bound] public Image levelGaugeImage { get; } = null!;
    [field: Bound] public Text levelExpText { get; } = null!;
    [field: Bound] public Text materialListTitleText { get; } = null!;
    [field: Bound] public SmartScrollController materialScrollController { get; } = null!;
    [field: Bound] public Text materialNoneText { get; } = null!;

    [field: Bound] public CostView costView { get; } = null!;
    [field: Bound] public Button submitButton { get; } = null!;
    [field: Bound] public Text submitButtonText { get; } = null!;

    public void SetTabTexts(string targets, string materials)
    {
        SetText(equipToggle, targets);
        SetText(materialToggle, materials);
    }

    // Sets all labels of a tab, because it has a second one for its chosen state.
    static void SetText(Toggle tab, string text) => tab.Object.GetAllBelow<Text>().ForEach(label => label.Value = text);
}
