namespace GELM;

/// <summary>The page with the whole chat log and its filters.</summary>
public sealed class ChatLogContentView : FrameContentViewAbstract
{
    [Bound] ChatDetailLogCell _cellTemplate = null!;
    [Bound] public SelectCategoryPullDown pullDownMenu = null!;
    [Bound] public ScrollView scrollView = null!;
    [Bound] public Text noneText = null!;

    /// <summary>The newest line, because the log is read from its end.</summary>
    public override Selectable? firstControl =>
        scrollView.Content!.Object.GetAllBelow<ChatDetailLogCell>(withInactive: false).LastOrDefault()?.profileButton;

    public ChatDetailLogCell AddCell() => _cellTemplate.AddCopy();
}

/// <summary>A line of the chat with its speaker.</summary>
public sealed class ChatDetailLogCell : Component
{
    [Bound] ProfileIcon _profileIcon = null!;
    [Bound] SceneObject _picture = null!, _sign = null!;
    [Bound] Text _nameText = null!, _messageText = null!, _translateMessageText = null!;
    TaskHandle? _icon;

    [field: Bound] public Button profileButton { get; } = null!;
    [field: Bound] public Button translationButton { get; } = null!;

    public ChatElement chatElement { get; private set; } = null!;

    public void UpdateContent(ChatElement line)
    {
        chatElement = line;
        _nameText.Value = line.name;
        _messageText.Value = line.messageWithTimeStamp;
        _translateMessageText.Value = line.translationMessageWithTimeStamp;
        _translateMessageText.Object.Active = line.isShowTranslation;
        var color = TagColor.In(Color.White, line.chat_type.color);
        _nameText.Color = color;
        _messageText.Color = color;
        // Lines without a player have no profile to open. Their button stays, because keys and gamepad scroll from one to the next.
        _picture.Active = line.character_id != 0;
        _sign.Active = !_picture.Active;
        if (line.character_id > 0)
            RestartTask(ref _icon, _profileIcon.LoadPlayerIconImage(line.character_id, isForce: false));
    }
}
