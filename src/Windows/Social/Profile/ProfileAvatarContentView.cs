using GELM.Preview;

namespace GELM;

/// <summary>The page with another player's appearance.</summary>
public sealed class ProfileAvatarContentView : FrameContentViewAbstract
{
    [Bound] public AvatarViewer avatarViewer = null!;
    [Bound] public ScrollView scrollRect = null!;
    [Bound] public Text playerNameText = null!;
    [Bound] public Text avatarListTitleLabel = null!;
}
