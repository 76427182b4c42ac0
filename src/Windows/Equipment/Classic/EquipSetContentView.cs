using GELM.IntegrateEquip;

/// <summary>The page of the classic screens: places, what fits into the chosen one, and what is chosen of that.</summary>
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
    /// <summary>Changes between what one has and what one can borrow. It stands where costumes have nothing to sort by.</summary>
    [field: Bound] public DropDown ownerDropDown { get; } = null!;
    [field: Bound] public ItemList itemList { get; } = null!;
    [field: Bound] public Button optionButton { get; } = null!;
    [field: Bound] public Text optionButtonText { get; } = null!;
    [field: Bound] public ChosenItemView chosen { get; } = null!;

    /// <summary>Raised with the place that the player presses.</summary>
    public GameEvent<EquipPart> onPartsBar { get; } = new();

    /// <summary>The bar of a place. They stand in the order in which they were first asked for.</summary>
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
