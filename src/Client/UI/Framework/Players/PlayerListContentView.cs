namespace GELM;

/// <summary>A page with cards of players, which may be sorted and counted.</summary>
public class PlayerListContentView : FrameContentViewAbstract
{
    [Bound] ScrollView _scrollRect = null!;
    [Bound] SceneObject _sortArea = null!;
    [Bound] Text _sortLabel = null!;
    [Bound] DropDown _sortSelect = null!;
    [Bound] SceneObject _memberCountArea = null!;
    [Bound] Text _memberCountLabel = null!;
    [Bound] Text _currentMemberCountText = null!;
    [Bound] Text _maxMemberCountText = null!;

    public virtual ScrollView scrollRect => _scrollRect;
    public virtual SceneObject sortArea => _sortArea;
    public virtual Text sortLabel => _sortLabel;
    public virtual DropDown sortSelect => _sortSelect;
    public virtual SceneObject memberCountArea => _memberCountArea;
    public virtual Text memberCountLabel => _memberCountLabel;
    public virtual Text currentMemberCountText => _currentMemberCountText;
    public virtual Text maxMemberCountText => _maxMemberCountText;
    public LayoutRect contentArea => _scrollRect.Content!;
}
