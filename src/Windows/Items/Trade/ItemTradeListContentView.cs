/// <summary>Page with two lists, between which items are moved, and the description of the chosen item.</summary>
public class ItemTradeListContentView : FrameContentViewAbstract
{
    [Bound] Toggle _counDispToggle = null!;
    [Bound] Text _counDispLabel = null!;
    [Bound] CountInput _count = null!;

    [field: Bound] public ItemTradeListSide left { get; } = null!;
    [field: Bound] public ItemTradeListSide right { get; } = null!;

    [field: Bound] public ChosenItemView chosen { get; } = null!;
    [field: Bound] public SceneObject Command { get; } = null!;
    [field: Bound] public ItemDispCheck filteringButtonTemplate { get; } = null!;

    /// <summary>Button that uses all items on the right, for example to sell them; hidden unless a window needs it.</summary>
    [field: Bound] public Button? rightSubmitButton { get; }
    [field: Bound] public Text? rightSubmitButtonText { get; }

    /// <summary>Button that shows the total values of a case; hidden unless a window needs it.</summary>
    [field: Bound] public Button? totalValueButton { get; }

    /// <summary>Switch that decides whether a click shows an item or moves it at once.</summary>
    public Toggle DescDispToggle => _counDispToggle;
    public Text CounDispText => _counDispLabel;
    public CountInput CountInput => _count;
}
