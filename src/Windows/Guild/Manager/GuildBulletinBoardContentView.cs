namespace GELM;

/// <summary>The page with the entries of the guild's bulletin board.</summary>
public sealed class GuildBulletinBoardContentView : FrameContentViewAbstract
{
    [Bound] GuildBulletinBoardBar barTemplate = null!;

    [field: Bound] public Button commentButton { get; } = null!;
    [field: Bound] public Button reloadButton { get; } = null!;
    [field: Bound] public ScrollView bulletinBoardArea { get; } = null!;
    [field: Bound] public Text noneText { get; } = null!;

    // The first row would offer to delete the newest entry.
    public override Selectable? firstControl => commentButton;

    public void ResetBarList() => bulletinBoardArea.Content!.Object.ClearCopies();

    public void CreateBar(GuildMessageElement element, bool isDeleter, Action<GuildBulletinBoardBar> onClickDelete) =>
        barTemplate.AddCopy().UpdateContent(element, isDeleter, onClickDelete);
}

/// <summary>An entry on the bulletin board.</summary>
public sealed class GuildBulletinBoardBar : Component
{
    [Bound] ProfileIcon profileIcon = null!;
    [Bound] Text titleText = null!, messageText = null!;
    [Bound] Button deleteButton = null!;

    public GuildMessageElement guildMessageElement { get; private set; }

    public void UpdateContent(GuildMessageElement element, bool isDeleter, Action<GuildBulletinBoardBar> onClickDelete)
    {
        guildMessageElement = element;
        titleText.Value = Markup.Escape(GuildUtil.GetGuildMessageNameString(element));
        messageText.Value = Markup.Escape(element.message ?? "");
        deleteButton.Object.Active = isDeleter;
        deleteButton.OnClick.Add(() => onClickDelete(this));
        StartTask(profileIcon.LoadPlayerIconImage(element.charactor_no, isForce: false));
    }
}
