namespace GELM;

/// <summary>A row with a guild. Lists can add buttons to it.</summary>
public sealed class GuildProfileCell : Component
{
    [Bound] SceneObject commandButtonRoot = null!;
    [Bound] SceneObject commandButton = null!;

    [field: Bound] public Toggle toggle { get; } = null!;
    public GuildInfoGetRespons? guildInfoGetRespons { get; private set; }

    /// <summary>Creates a row. If a navigation is given, choosing the row opens the guild's window.</summary>
    public static GuildProfileCell Create(SceneObject parent, GuildInfoGetRespons guild, FrameWindowNavigation? navigation = null)
    {
        var cell = UIUtil.CreateUI<GuildProfileCell>("GELM/Guild/GuildProfileCell", parent);
        cell.UpdateContent(guild);
        cell.ClearCommandButton();
        if (navigation is not null)
            cell.toggle.OpenGuild(guild, navigation);
        return cell;
    }

    public void UpdateContent(GuildInfoGetRespons guild)
    {
        guildInfoGetRespons = guild;
        Get<GuildCard>()!.Show(guild);
    }

    public void ClearCommandButton()
    {
        commandButtonRoot.ClearCopies();
        commandButtonRoot.Active = false;
    }

    public void AddCommandButton(Action<GuildProfileCell> command, string title, bool interactable = true)
    {
        commandButtonRoot.Active = true;
        var button = commandButton.AddCopy();
        button.GetBelow<Text>()!.Value = title;
        button.Get<Button>()!.Interactable = interactable;
        button.Get<Button>()!.OnClick.Add(() => command(this));
    }
}

/// <summary>A smaller row with a guild, without buttons.</summary>
public sealed class GuildProfileSimpleCell : Component
{
    [field: Bound] public Toggle toggle { get; } = null!;

    public static GuildProfileSimpleCell Create(SceneObject parent, GuildInfoGetRespons guild, FrameWindowNavigation navigation)
    {
        var cell = UIUtil.CreateUI<GuildProfileSimpleCell>("GELM/Guild/GuildProfileSimpleCell", parent);
        cell.Get<GuildCard>()!.Show(guild);
        cell.toggle.OpenGuild(guild, navigation);
        return cell;
    }
}

static class GuildRows
{
    /// <summary>
    /// Opens a guild's window when its row is clicked. The row is deselected again, so that it can be clicked a second time.
    /// </summary>
    internal static void OpenGuild(this Toggle row, GuildInfoGetRespons guild, FrameWindowNavigation navigation) => row.OnValueChanged.Add(isOn =>
    {
        if (!isOn)
            return;
        row.SetSilently(false);
        GuildWindowController_Other.Create(guild.info.guild_no, navigation);
    });
}
