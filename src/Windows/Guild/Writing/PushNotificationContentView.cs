namespace GELM;

/// <summary>The page on which players write a message and choose the guilds that receive it.</summary>
public sealed class PushNotificationContentView : GuildMessageContentView
{
    public new const string Path = "GELM/PushNotifications/PushNotificationContentView";

    [Bound] ScrollView targetList = null!, selectedList = null!;
    [Bound] SceneObject noneText = null!;

    /// <param name="selected">Guilds that receive the message. The player's own one is the first and cannot be removed.</param>
    /// <param name="targets">Allied guilds that can be added.</param>
    /// <param name="move">Called with a guild's ID when its row is pressed.</param>
    public void ShowGuilds(List<GuildInfo> selected, List<GuildInfo> targets, Action<int> move)
    {
        selectedList.Content!.Object.ClearCopies();
        targetList.Content!.Object.ClearCopies();
        for (var i = 0; i < selected.Count; i++)
            Add(selectedList, selected[i], canBeAdded: false, canBeRemoved: i > 0, move);
        foreach (var guild in targets)
            Add(targetList, guild, canBeAdded: true, canBeRemoved: false, move);
        noneText.Active = targets.Count == 0 && selected.Count < 2;
    }

    static void Add(ScrollView list, GuildInfo guild, bool canBeAdded, bool canBeRemoved, Action<int> move)
    {
        var cell = UIUtil.CreateUI<SimpleGuildCell>(SimpleGuildCell.Path, list.Content!.Object);
        cell.Show(guild, canBeAdded, canBeRemoved);
        cell.button.OnClick.Add(() => move(guild.guild_no));
    }
}

/// <summary>A row with a guild.</summary>
public sealed class SimpleGuildCell : Component
{
    public const string Path = "GELM/PushNotifications/SimpleGuildCell";

    [Bound] Text nameText = null!;
    [Bound] ProfileIcon profileIconLoader = null!;
    [Bound] SceneObject addSign = null!, removeSign = null!;

    [field: Bound] public Button button { get; } = null!;

    public void Show(GuildInfo guild, bool canBeAdded, bool canBeRemoved)
    {
        nameText.Value = Markup.Escape(guild.name ?? "");
        addSign.Active = canBeAdded;
        removeSign.Active = canBeRemoved;
        button.Interactable = canBeAdded || canBeRemoved;
        StartTask(profileIconLoader.LoadGuildIconImage(guild.cdn_dir));
    }
}
