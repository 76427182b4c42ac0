using Config.Window;
using static StringTable.TableData;

/// <summary>The page for making a room, with a list of rules and the settings of the chosen one.</summary>
public sealed class PvRoomCreateContentView : FrameContentViewAbstract
{
    [Bound] Text _title = null!, _nonContentText = null!, _descriptionText = null!, _createButtonText = null!, _equipApproveButtonText = null!;
    [Bound] ScrollView _ruleListScroll = null!;
    [Bound] ConfigWindow_Page _rulePage = null!;
    [Bound] PlacePicture _picture = null!;
    [Bound] Button _createButton = null!, _equipApproveButton = null!;
    readonly List<PvRuleCell> _ruleList = [];

    public bool CreateButtonEnable
    {
        get => _createButton.Interactable;
        set => _createButton.Interactable = value;
    }

    public void SettingCreateButton(Action onClickCreate, Action onClickEquipApprove, bool enableEquipApprove)
    {
        _createButton.OnClick.Clear();
        _createButton.OnClick.Add(onClickCreate);
        _equipApproveButton.OnClick.Clear();
        _equipApproveButton.OnClick.Add(onClickEquipApprove);
        _equipApproveButton.Object.Active = enableEquipApprove;
    }

    public PvRuleCell AddRuleCell(Action<PvRuleCell> onClick, PvRuleElement element)
    {
        var cell = PvRuleCell.Create(_ruleListScroll.Content!.Object);
        cell.SetInfo(onClick, element);
        cell.button.GetOrAddComponent<PressedByFocus>().next = _createButton;
        _ruleList.Add(cell);
        return cell;
    }

    public void ClearRuleCells()
    {
        foreach (var cell in _ruleList)
            cell.Object.Destroy();
        _ruleList.Clear();
    }

    public void DisplayUpdate(PvRuleElement? select)
    {
        foreach (var cell in _ruleList)
            cell.Select(cell.Element == select);
    }

    /// <summary>Shows the description of a rule; null if no rules are offered.</summary>
    public void ShowRule(PvRuleElement? rule)
    {
        _nonContentText.Object.Active = rule is null;
        CreateButtonEnable = rule is not null;
        _descriptionText.Value = rule?.jpDesc ?? "";
        ShowPlace(rule?.mapNo ?? 0);
        _rulePage.DeletePage();
        DisplayUpdate(rule);
    }

    /// <summary>Shows a picture of the arena.</summary>
    public void ShowPlace(int fieldNo) => _picture.Show(fieldNo);

    public void ShowSettings(ConfigPage page)
    {
        _rulePage.SetInfo(page);
        _rulePage.ActivePage();
    }

    protected override void OnCreate()
    {
        _title.Value = StringTable.GetStringTable(PvRoomCreateUI4);
        _nonContentText.Value = StringTable.GetStringTable(Common_Empty_Message);
        _createButtonText.Value = StringTable.GetStringTable(PvRoomCreateUI2);
        _equipApproveButtonText.Value = StringTable.GetStringTable(CommonDungeonUI35);
        _equipApproveButton.Object.Active = false;
    }
}

/// <summary>A row with a rule.</summary>
public sealed class PvRuleCell : ButtonControlBase<PvRuleCell>
{
    [Bound] Text _mainText = null!;
    [Bound] Image _checkImage = null!;

    public PvRuleElement Element { get; private set; } = null!;

    public static PvRuleCell Create(SceneObject parent) => UIUtil.CreateUI<PvRuleCell>("GELM/PvP/PvRuleCell", parent);

    public void SetInfo(Action<PvRuleCell> onClick, PvRuleElement element)
    {
        Element = element;
        _mainText.Value = element.jpName;
        this.onClick.Clear();
        this.onClick.Add(onClick);
    }

    public void Select(bool isSelect)
    {
        _checkImage.Object.Active = isSelect;
        SelectBar.Select(this, isSelect);
    }
}
