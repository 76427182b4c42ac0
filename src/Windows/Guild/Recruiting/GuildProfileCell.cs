namespace GELM;

/// <summary>A guild in a list of those with which something can be done. Whoever lists them adds the buttons for that.</summary>
public sealed class GuildProfileCell : Component
{
    [Bound] SceneObject commandButtonRoot = null!;
    [Bound] SceneObject commandButton = null!;

    [field: Bound] public Toggle toggle { get; } = null!;
    public GuildInfoGetRespons? guildInfoGetRespons { get; private set; }

    public static GuildProfileCell Create(SceneObject parent) => UIUtil.CreateUI<GuildProfileCell>("GELM/Guild/GuildProfileCell", parent);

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

    public static GuildProfileSimpleCell Create(SceneObject parent) => UIUtil.CreateUI<GuildProfileSimpleCell>("GELM/Guild/GuildProfileSimpleCell", parent);

    public void SetData(GuildInfoGetRespons guild) => Get<GuildCard>()!.Show(guild);
}
