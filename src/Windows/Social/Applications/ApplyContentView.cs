namespace GELM;

/// <summary>The page on which the player answers a request. Requests from several players also list them.</summary>
public sealed class ApplyContentView : FrameContentViewAbstract
{
    [Bound] public Text DescriptionText = null!, MessageTitleText = null!, MessageText = null!, MemberTitleText = null!;
    [Bound] public Button ProfileButton = null!, YesButton = null!, NoButton = null!, KeepButton = null!;
    [Bound] public SceneObject Members = null!;
    [Bound] ScrollView ContentArea = null!;

    public override Selectable? firstControl => YesButton;

    /// <summary>Adds a row for one of the senders.</summary>
    public void CreateBar(PlayerListData member, Action action)
    {
        Members.Active = true;
        var row = CharacterDetailBarBase.Create(ContentArea.Content!.Object);
        row.SetInfo(member);
        row.OnClickBar.Add(_ => action());
    }
}
