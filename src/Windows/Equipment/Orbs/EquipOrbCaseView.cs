namespace GELM.IntegrateEquip;

/// <summary>Page with the soul orbs of the bag, the slots of a case, and the chosen orb between them.</summary>
public sealed class EquipOrbCaseView : Component
{
    [field: Bound] public ItemList LeftList { get; } = null!;
    [field: Bound] public DropDown LeftSortDropDown { get; } = null!;
    [field: Bound] public ItemList RightList { get; } = null!;
    [field: Bound] public Text RightFrameCountText { get; } = null!;
    [field: Bound] public ChosenItemView chosen { get; } = null!;
    [field: Bound] public Button totalEffectButton { get; } = null!;
    [field: Bound] public Text rankText { get; } = null!;
    [field: Bound] public Text costText { get; } = null!;
    [field: Bound] public Text costItemHasAmountText { get; } = null!;
    [field: Bound] public Toggle confirmCostToggle { get; } = null!;
    [field: Bound] public Text confirmCostToggleLabel { get; } = null!;
}
