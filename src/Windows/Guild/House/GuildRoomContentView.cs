namespace GELM;

/// <summary>What the steward of a hall offers, what is being made there, and what the guild has rented.</summary>
public sealed class GuildRoomContentView : FrameContentViewAbstract
{
    [Bound] SceneObject _baseObj = null!;
    [Bound] Button _menuButton = null!;

    [field: Bound] public Text housingLevelText { get; } = null!;
    [field: Bound] public GuildGauge levelGauge { get; } = null!;

    /// <summary>The stock of stone; that of wood stands below it.</summary>
    [field: Bound] public Text myRoomTypeText { get; } = null!;
    [field: Bound] public GuildGauge stoneGauge { get; } = null!;
    [field: Bound] public Text woodText { get; } = null!;
    [field: Bound] public GuildGauge woodGauge { get; } = null!;
    [field: Bound] public Text creatingCountText { get; } = null!;
    [field: Bound] public ScrollView creatingScrollView { get; } = null!;

    /// <summary>Said when nothing is being made.</summary>
    [field: Bound] public Text emptyText { get; } = null!;
    [field: Bound] public Text farmTitleText { get; } = null!;
    [field: Bound] public ScrollView farmScrollView { get; } = null!;

    /// <summary>Buys another bench.</summary>
    [field: Bound] public Button frameExtensionButton { get; } = null!;

    /// <summary>Sleeps until its first facts have come.</summary>
    public bool IsShown { set => _baseObj.Active = value; }

    public void AddButton(string text, string icon, Action onClick)
    {
        var button = _menuButton.AddCopy();
        button.Object.FindDeep("Icon")!.Get<Image>()!.Sprite = Sprites.Get("icons", icon);
        button.Object.GetBelow<Text>()!.Value = text;
        button.OnClick.Add(onClick);
    }
}
