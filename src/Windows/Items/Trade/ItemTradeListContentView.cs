/// <summary>The page with two lists, between which things move, and with what there is to know about the chosen one.</summary>
public class ItemTradeListContentView : FrameContentViewAbstract
{
    [Bound] ItemTradeListSide _left = null!, _right = null!;
    [Bound] ChosenItemView _chosen = null!;
    [Bound] SceneObject _command = null!;
    [Bound] ItemDispCheck _filteringButtonTemplate = null!;
    [Bound] Toggle _counDispToggle = null!;
    [Bound] Text _counDispLabel = null!;
    [Bound] CountInput _count = null!;

    public ItemTradeListSide left => _left;
    public ItemTradeListSide right => _right;

    public ChosenItemView chosen => _chosen;
    public SceneObject Command => _command;
    public ItemDispCheck filteringButtonTemplate => _filteringButtonTemplate;

    /// <summary>Whether clicks show things instead of moving them at once.</summary>
    public Toggle DescDispToggle => _counDispToggle;
    public Text CounDispText => _counDispLabel;
    public CountInput CountInput => _count;
}
