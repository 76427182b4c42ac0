namespace GELM;

/// <summary>A guild in a list. Lists add buttons for what can be done with it.</summary>
public sealed class GuildProfileCell : Component
{
    [Bound] SceneObject commandButtonRoot = null!;
    [Bound] SceneObject commandButton = null!;

    [field: Bound] public Toggle toggle { get; } = null!;
    public GuildInfoGetRespons? guildInfoGetRespons { get; private set; }

    /// <summary>Adds a guild. Where there is a navigation, its own window opens when it is chosen.</summary>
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

/// <summary>The same in one short row.</summary>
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
    /// <summary>Opens the window of a guild. The row does not stay chosen, so that it can be chosen again.</summary>
    internal static void OpenGuild(this Toggle row, GuildInfoGetRespons guild, FrameWindowNavigation navigation) => row.OnValueChanged.Add(isOn =>
    {
        if (!isOn)
            return;
        row.SetSilently(false);
        GuildWindowController_Other.Create(guild.info.guild_no, navigation);
    });
}
