using static StringTable.TableData;

namespace GELM.Dungeon;

/// <summary>The page of a dungeon or a waiting room: its description, its conditions, and the players who are already in.</summary>
public sealed class RoomDetailContentView : FrameContentViewAbstract
{
    [Bound] Text _conditionHeader = null!, _createDetailHeader = null!, _joinDetailHeader = null!, _recruitStyleLabel = null!, _notifyLabel = null!, _createPassCodeLabel = null!;
    [Bound] LabelTextPair _conditionCellTemplate = null!;
    [Bound] Button _buttonTemplate = null!, _sideButtonTemplate = null!;

    [field: Bound] public DungeonHeaderView header { get; } = null!;
    [field: Bound] public PlacePicture picture { get; } = null!;
    [field: Bound] public Text description { get; } = null!;
    [field: Bound] public Text recruitStyleNote { get; } = null!;
    [field: Bound] public SceneObject createDetailArea { get; } = null!;
    [field: Bound] public SceneObject joinDetailArea { get; } = null!;
    [field: Bound] public ScrollView joinMemberContent { get; } = null!;
    [field: Bound] public SceneObject notifyArea { get; } = null!;
    [field: Bound] public SceneObject createPassCodeArea { get; } = null!;
    [field: Bound] public DropDown recruitStyleDropdown { get; } = null!;
    [field: Bound] public InputField createPassCodeField { get; } = null!;
    [field: Bound] public Toggle notifyToggle { get; } = null!;

    /// <summary>The control selected first with a gamepad: the first button, which opens or joins the room.</summary>
    public override Selectable? firstControl => _buttonTemplate.Object.Parent!.GetAllBelow<Button>(withInactive: false).FirstOrDefault();

    public static RoomDetailContentView Create() => UIUtil.CreateUI<RoomDetailContentView>("GELM/Dungeon/RoomDetailContentView");

    public void ClearCondition() => _conditionCellTemplate.Object.Parent!.ClearCopies();

    public void AddCondition(StringTable.TableData title, string value) => AddCondition(StringTable.GetStringTable(title), value);

    public void AddCondition(string title, string value) => _conditionCellTemplate.AddCopy().SetText(title, value);

    public void ClearButton() => _buttonTemplate.Object.Parent!.ClearCopies();

    /// <param name="title">Text on the button.</param>
    /// <param name="action">Called when the button is pressed.</param>
    /// <param name="isMain">Whether the button stands out as the usual choice.</param>
    public Button AddButton(StringTable.TableData title, Action action, bool isMain = true)
    {
        var button = (isMain ? _buttonTemplate : _sideButtonTemplate).AddCopy();
        button.Object.GetBelow<Text>()!.Value = StringTable.GetStringTable(title);
        button.OnClick.Add(action);
        return button;
    }

    protected override void OnCreate()
    {
        _conditionHeader.Value = StringTable.GetStringTable(IntegrateRoomHeader1);
        _createDetailHeader.Value = StringTable.GetStringTable(IntegrateRoomHeader3);
        _joinDetailHeader.Value = StringTable.GetStringTable(IntegrateRoomHeader3);
        _recruitStyleLabel.Value = StringTable.GetStringTable(IntegrateRoomCreateLabel1);
        _notifyLabel.Value = StringTable.GetStringTable(IntegrateRoomButtonLabel5);
        _createPassCodeLabel.Value = StringTable.GetStringTable(IntegrateRoomConditionLabel18);
        if (createPassCodeField.Placeholder is Text hint)
            hint.Value = StringTable.GetStringTable(IntegrateQuestLabel19);
        createPassCodeField.CharacterLimit = GlobalResources.instance.constData.roomPassCodeDigit;
        createDetailArea.Active = false;
        joinDetailArea.Active = false;
        createPassCodeArea.Active = false;
    }
}
