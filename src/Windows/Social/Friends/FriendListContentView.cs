namespace GELM;

/// <summary>A page with players, their number and their order.</summary>
public class FriendListContentView : ContentViewBaseWithScrollArea
{
    [Bound] DropDown m_pullDownMenu = null!;
    [Bound] Text? m_friendCountText;

    public DropDown PullDownMenu => m_pullDownMenu;

    public string FriendCountText
    {
        set => m_friendCountText?.Value = value;
    }
}

/// <summary>The page on which players near by are found.</summary>
public sealed class FriendSearchContentView : FriendListContentView
{
    [Bound] public InputField keyWordInputField = null!;
}

/// <summary>The page from which friends who are away are written to.</summary>
public sealed class FriendNotifyContentView : FriendListContentView
{
    [Bound] public InputField m_inputField = null!;
    [Bound] public Button m_sendMessageButton = null!;
}
