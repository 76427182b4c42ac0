namespace GELM;

/// <summary>A page with a list of players, the number of players, and the choice of an order.</summary>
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

/// <summary>The page for finding players nearby.</summary>
public sealed class FriendSearchContentView : FriendListContentView
{
    [Bound] public InputField keyWordInputField = null!;
}

/// <summary>The page for writing to friends who are offline.</summary>
public sealed class FriendNotifyContentView : FriendListContentView
{
    [Bound] public InputField m_inputField = null!;
    [Bound] public Button m_sendMessageButton = null!;
}
