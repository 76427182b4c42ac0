namespace GELM;

/// <summary>The page of a guild's hall: buttons for its services, the workshop's orders, and the rented land.</summary>
public sealed class GuildRoomContentView : FrameContentViewAbstract
{
    [Bound] SceneObject _baseObj = null!;
    [Bound] Button _menuButton = null!;

    [field: Bound] public Text housingLevelText { get; } = null!;
    [field: Bound] public GuildGauge levelGauge { get; } = null!;

    /// <summary>Text with the stock of stone. The stock of wood is below it.</summary>
    [field: Bound] public Text myRoomTypeText { get; } = null!;
    [field: Bound] public GuildGauge stoneGauge { get; } = null!;
    [field: Bound] public Text woodText { get; } = null!;
    [field: Bound] public GuildGauge woodGauge { get; } = null!;
    [field: Bound] public Text creatingCountText { get; } = null!;
    [field: Bound] public ScrollView creatingScrollView { get; } = null!;

    /// <summary>Text shown while the workshop makes nothing.</summary>
    [field: Bound] public Text emptyText { get; } = null!;
    [field: Bound] public Text farmTitleText { get; } = null!;
    [field: Bound] public ScrollView farmScrollView { get; } = null!;

    /// <summary>Button to buy another workbench.</summary>
    [field: Bound] public Button frameExtensionButton { get; } = null!;

    /// <summary>Whether the page is visible. It stays hidden until its data have been loaded.</summary>
    public bool IsShown { set => _baseObj.Active = value; }

    public void AddButton(string text, string icon, Action onClick)
    {
        var button = _menuButton.AddCopy();
        button.Object.FindDeep("Icon")!.Get<Image>()!.Sprite = Sprites.Get("icons", icon);
        button.Object.GetBelow<Text>()!.Value = text;
        button.OnClick.Add(onClick);
    }
}
