/// <summary>Picture of a player who likes an entry.</summary>
public sealed class AvatarNiceHistoryIconView : Component
{
    [field: Bound] public ProfileIcon profileIcon { get; } = null!;
    [field: Bound] public Button button { get; } = null!;
}

public sealed class AvatarNiceHistoryIconViewController : Component
{
    AvatarNiceHistoryIconView? _contentView;

    public AvatarNiceHistoryIconView contentView => _contentView ??= Get<AvatarNiceHistoryIconView>()!;

    public int playerNo { get; private set; }

    public GameEvent<int> onClickEvent { get; } = new();

    public static AvatarNiceHistoryIconViewController Create() =>
        UIUtil.CreateUI<AvatarNiceHistoryIconView>("GELM/AvatarContest/AvatarNiceHistoryIconView").Object.GetOrAdd<AvatarNiceHistoryIconViewController>();

    public void UpdateContentView(int playerNo)
    {
        // Ends a picture load that may still run for the player shown before; it could otherwise
        // finish later and put the wrong picture on the icon.
        StopAllTasks();
        this.playerNo = playerNo;
        StartTask(contentView.profileIcon.LoadPlayerIconImage(playerNo, false));
    }

    /// <summary>
    /// The handler is added once and reads playerNo at the time of the press, so it stays right
    /// when UpdateContentView switches the icon to another player.
    /// </summary>
    protected override void OnCreate() => contentView.button.OnClick.Add(() => onClickEvent.Raise(playerNo));
}
