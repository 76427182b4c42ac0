namespace GELM;

/// <summary>A page on which the player writes to guilds, and chooses them.</summary>
public sealed class PushNotificationContentView : GuildMessageContentView
{
    public new const string Path = "GELM/PushNotifications/PushNotificationContentView";

    [Bound] ScrollView targetList = null!, selectedList = null!;
    [Bound] SceneObject noneText = null!;

    /// <param name="selected">The guilds that get it. The own one is the first, and stays.</param>
    /// <param name="targets">Those that could get it, too.</param>
    /// <param name="move">Run when one of them is pressed.</param>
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

/// <summary>One of these guilds.</summary>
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
