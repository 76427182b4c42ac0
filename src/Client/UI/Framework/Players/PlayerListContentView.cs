/*
 * Holds the bound elements of a player list page; PlayerListContentViewController fills them and
 * shows or hides the sort and count areas.
 */
namespace GELM;

/// <summary>A page with a list of player cards, optionally with sorting and a member count.</summary>
public class PlayerListContentView : FrameContentViewAbstract
{
    [field: Bound] public virtual ScrollView scrollRect { get; } = null!;
    [field: Bound] public virtual SceneObject sortArea { get; } = null!;
    [field: Bound] public virtual Text sortLabel { get; } = null!;
    [field: Bound] public virtual DropDown sortSelect { get; } = null!;
    [field: Bound] public virtual SceneObject memberCountArea { get; } = null!;
    [field: Bound] public virtual Text memberCountLabel { get; } = null!;
    [field: Bound] public virtual Text currentMemberCountText { get; } = null!;
    [field: Bound] public virtual Text maxMemberCountText { get; } = null!;
    /// <summary>
    /// Parent of the cards that AddCell adds. The scroll view must have a content element, as no
    /// check is made here.
    /// </summary>
    public LayoutRect contentArea => scrollRect.Content!;
}
