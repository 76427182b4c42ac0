/// <summary>The page of a room, with its rules, its players, and buttons to join or leave.</summary>
public sealed class PvRoomDetailContentView : FrameContentViewAbstract
{
    [Bound] SceneObject _ruleRoot = null!, _ruleRow = null!;
    [Bound] ScrollView _memberScroll = null!;
    [Bound] Button _mainButton = null!, _actionButton = null!;
    bool hasButton;

    [field: Bound] public PlacePicture picture { get; } = null!;
    [field: Bound] public Text timerText { get; } = null!;

    /// <summary>Description of the rule, the same as on the page for making a room.</summary>
    [field: Bound] public Text descriptionText { get; } = null!;

    [field: Bound] public Text memberAreaTitle { get; } = null!;
    [field: Bound] public Text noneText { get; } = null!;

    public override Selectable? firstControl => _mainButton.Object.Parent!.GetAllBelow<Button>(withInactive: false).FirstOrDefault();

    /// <summary>Parent object for the rows of players.</summary>
    public SceneObject memberList => _memberScroll.Content!.Object;

    /// <summary>Adds a button. The first one stands out as the usual choice.</summary>
    public void CreateButton(Action onClick, string title)
    {
        var button = (hasButton ? _actionButton : _mainButton).AddCopy();
        hasButton = true;
        button.Object.GetBelow<Text>()!.Value = title;
        button.OnClick.Add(onClick);
    }

    public void AddRule(string key, string value)
    {
        var texts = _ruleRow.AddCopy(_ruleRoot).GetAllBelow<Text>();
        texts[0].Value = key;
        texts[1].Value = value;
    }
}

/// <summary>A group of rows that is folded until the player opens it.</summary>
public class AccordionView : Component
{
    [Bound] Toggle _toggle = null!;
    [Bound] Image _arrow = null!;
    [Bound] Text _mainText = null!;
    [Bound] SceneObject _content = null!;

    [field: Bound] public Text countText { get; } = null!;

    public SceneObject content => _content;

    public static AccordionView Create(SceneObject parent, string title)
    {
        var view = UIUtil.CreateUI<AccordionView>("GELM/PvP/AccordionView", parent);
        view._mainText.Value = title;
        return view;
    }

    protected override void OnCreate()
    {
        _toggle.IsOn = false;
        _toggle.OnValueChanged.Add(OnValueChanged);
        OnValueChanged(false);
    }

    protected virtual void OnValueChanged(bool open)
    {
        _arrow.Object.Transform.LocalScale = new(1, open ? -1 : 1, 1);
        _content.Active = open;
    }
}
