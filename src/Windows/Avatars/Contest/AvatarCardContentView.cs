/*
 * Holds the parts of the entry page without logic of its own; AvatarCardContentController fills
 * them and handles the button.
 */
using GELM.Preview;

/// <summary>Page with a player's entry in a costume contest.</summary>
public sealed class AvatarCardContentView : FrameContentViewAbstract
{
    [field: Bound] public AvatarViewer avatarViewer { get; } = null!;
    /// <summary>
    /// Its content takes the rows that name the parts of the appearance.
    /// </summary>
    [field: Bound] public ScrollView scrollRect { get; } = null!;
    [field: Bound] public Text playerNameText { get; } = null!;
    [field: Bound] public Text avatarListTitleLabel { get; } = null!;
    [field: Bound] public Button niceButton { get; } = null!;
    [field: Bound] public Image niceButtonFrame { get; } = null!;
    [field: Bound] public Text niceCountLabel { get; } = null!;
    [field: Bound] public Image niceIcon { get; } = null!;
    /// <summary>
    /// Parent of the icons for players who liked the entry.
    /// </summary>
    [field: Bound] public SceneObject voteHistoryIconRoot { get; } = null!;
}
