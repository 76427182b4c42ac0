namespace GELM.Siege;

/// <summary>The page with all forts and the guilds that hold them.</summary>
public sealed class TowerContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/Siege/TowerContentView";

    [field: Bound] public ScrollView scrollView { get; } = null!;

    /// <summary>Text for new members about the time that they have to wait.</summary>
    [field: Bound] public SceneObject enterPeriodArea { get; } = null!;
    [field: Bound] public Text enterPeriodText { get; } = null!;
}

/// <summary>A row with a fort and the guilds that hold it.</summary>
public sealed class TowerCell : Component
{
    [Bound] Text _nameText = null!;
    [Bound] Image _icon = null!;
    [Bound] PlacePicture _picture = null!;
    [Bound] SceneObject _cellRoot = null!;
    [Bound] SceneObject _noneText = null!;

    [field: Bound] public Button button { get; } = null!;

    public static TowerCell Create(SceneObject parent) => UIUtil.CreateUI<TowerCell>("GELM/Siege/TowerCell", parent);

    /// <param name="element">Fort to show.</param>
    /// <param name="isOwner">Whether the player's alliance holds the fort.</param>
    /// <param name="guilds">Guilds that hold the fort; empty for a free one.</param>
    /// <param name="navigation">Stack of windows on which a guild's window opens.</param>
    public void SetData(SiegeFortsElement element, bool isOwner, List<GuildInfoGetRespons> guilds, FrameWindowNavigation navigation)
    {
        _nameText.Value = isOwner ? Colored("#00ff00")
            : element.fortsType == SiegeFortsElement.FortsType.Advance ? Colored(GlobalResources.instance.constData.advanceFortsNameColorTag) : element.fort_name;
        _picture.Show(element.fort_field_no[0]);
        _icon.Sprite = Sprites.Get("Icon", element.owner_icon_path);
        _noneText.Active = guilds.Count == 0;
        foreach (var guild in guilds)
            GuildProfileSimpleCell.Create(_cellRoot, guild, navigation);

        string Colored(string color) => $"<color={color}>{element.fort_name}</color>";
    }
}
