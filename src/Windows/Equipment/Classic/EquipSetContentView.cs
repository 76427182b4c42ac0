using GELM.IntegrateEquip;

/// <summary>
/// Page of the classic screens for equipment and costumes. It shows the slots, the items that fit into the chosen slot, and the chosen
/// item.
/// </summary>
public sealed class EquipSetContentView : FrameContentViewAbstract
{
    public const string path = "GELM/EquipSet/EquipSetContentView";

    readonly Dictionary<EquipPart, EquipPartsBar> partsBarDic = [];
    [Bound] EquipPartsBar _partsBar = null!;

    [field: Bound] public Button moveBackButton { get; } = null!;
    [field: Bound] public Button moveNextButton { get; } = null!;
    [field: Bound] public Text equipSetNoText { get; } = null!;
    [field: Bound] public ScrollView partsScrollRect { get; } = null!;
    [field: Bound] public DropDown sortDropDown { get; } = null!;
    /// <summary>
    /// Switches between own costumes and those that can be borrowed. It replaces the control for sorting, which costumes do not have.
    /// </summary>
    [field: Bound] public DropDown ownerDropDown { get; } = null!;
    [field: Bound] public ItemList itemList { get; } = null!;
    [field: Bound] public Button optionButton { get; } = null!;
    [field: Bound] public Text optionButtonText { get; } = null!;
    [field: Bound] public ChosenItemView chosen { get; } = null!;

    /// <summary>Raised with the slot whose bar the player presses.</summary>
    public GameEvent<EquipPart> onPartsBar { get; } = new();

    /// <summary>Returns the bar of a slot, and creates it on first use. Bars appear in the order of their creation.</summary>
    public EquipPartsBar GetPartsBar(EquipPart part)
    {
        if (partsBarDic.TryGetValue(part, out var known))
            return known;
        var bar = _partsBar.AddCopy();
        partsBarDic[part] = bar;
        bar.Button.OnClick.Add(() => onPartsBar.Raise(part));
        return bar;
    }
}
