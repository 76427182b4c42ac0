/// <summary>The page with two lists, between which things move, and with what there is to know about the chosen one.</summary>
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

    /// <summary>What is done with the right list in the end; hidden until a window wants it.</summary>
    [field: Bound] public Button? rightSubmitButton { get; }
    [field: Bound] public Text? rightSubmitButtonText { get; }

    /// <summary>Shows what all that lies in a case adds up to; hidden until a window wants it.</summary>
    [field: Bound] public Button? totalValueButton { get; }

    /// <summary>Whether clicks show things instead of moving them at once.</summary>
    public Toggle DescDispToggle => _counDispToggle;
    public Text CounDispText => _counDispLabel;
    public CountInput CountInput => _count;
}
