namespace GELM;

/// <summary>The kinds of furniture that a guild can have made, and what a piece takes.</summary>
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

    /// <summary>What else is given away, and what stands in the way.</summary>
    [field: Bound] public Text keyLabel { get; } = null!;
    [field: Bound] public Text listButtonLabel { get; } = null!;
    [field: Bound] public Text createButtonLabel { get; } = null!;
    [field: Bound] public Button gpUpButton { get; } = null!;
    [field: Bound] public Button gpDownButton { get; } = null!;
    [field: Bound] public Button listButton { get; } = null!;
    [field: Bound] public Button createButton { get; } = null!;

    /// <summary>Shows what may come out, as many pieces as there is room for.</summary>
    public void ShowProducts(IEnumerable<ItemElement> pieces)
    {
        productIcon.Object.Parent!.ClearCopies();
        foreach (var piece in pieces.Take(ProductCount))
            productIcon.AddCopy().SetItemInfo(piece);
    }
}
