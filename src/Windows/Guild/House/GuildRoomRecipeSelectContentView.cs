namespace GELM;

/// <summary>The page for ordering furniture, with the kinds of furniture and the price of a piece.</summary>
public sealed class GuildRoomRecipeSelectContentView : FrameContentViewAbstract
{
    public const string templatePath = "GELM/GuildRoom/GuildRoomRecipeSelectContentView";

    const int ProductCount = 8;

    [Bound] ItemIcon productIcon = null!;

    [field: Bound] public ScrollView categoryScrollView { get; } = null!;
    [field: Bound] public ToggleGroup categoryToggleGroup { get; } = null!;
    [field: Bound] public Text gpTitleLabel { get; } = null!;
    [field: Bound] public Text needGpLabel { get; } = null!;
    [field: Bound] public Text haveGpLabel { get; } = null!;
    [field: Bound] public Text stoneTitleLabel { get; } = null!;
    [field: Bound] public Text haveStoneLabel { get; } = null!;
    [field: Bound] public Text woodTitleLabel { get; } = null!;
    [field: Bound] public Text haveWoodLabel { get; } = null!;

    /// <summary>Text about a further item that the order uses up, and about anything that prevents the order.</summary>
    [field: Bound] public Text keyLabel { get; } = null!;
    [field: Bound] public Text listButtonLabel { get; } = null!;
    [field: Bound] public Text createButtonLabel { get; } = null!;
    [field: Bound] public Button gpUpButton { get; } = null!;
    [field: Bound] public Button gpDownButton { get; } = null!;
    [field: Bound] public Button listButton { get; } = null!;
    [field: Bound] public Button createButton { get; } = null!;

    /// <summary>Shows the pieces that this order may produce, as many as fit on the page.</summary>
    public void ShowProducts(IEnumerable<ItemElement> pieces)
    {
        productIcon.Object.Parent!.ClearCopies();
        foreach (var piece in pieces.Take(ProductCount))
            productIcon.AddCopy().SetItemInfo(piece);
    }
}
