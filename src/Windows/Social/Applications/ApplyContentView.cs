namespace GELM;

/// <summary>The page with a question and its answers. Some questions come from several players, who are listed then.</summary>
public sealed class ApplyContentView : FrameContentViewAbstract
{
    [Bound] public Text DescriptionText = null!, MessageTitleText = null!, MessageText = null!, MemberTitleText = null!;
    [Bound] public Button ProfileButton = null!, YesButton = null!, NoButton = null!, KeepButton = null!;
    [Bound] public SceneObject Members = null!;
    [Bound] ScrollView ContentArea = null!;

    public override Selectable? firstControl => YesButton;

    /// <summary>Adds one of those who ask.</summary>
    public void CreateBar(PlayerListData member, Action action)
    {
        Members.Active = true;
        var row = CharacterDetailBarBase.Create(ContentArea.Content!.Object);
        row.SetInfo(member);
        row.OnClickBar.Add(_ => action());
    }
}
