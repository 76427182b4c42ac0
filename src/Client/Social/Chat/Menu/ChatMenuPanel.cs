/// <summary>Chat controls on the main screen: channel selection, preset phrases and the button for writing.</summary>
public class ChatMenuPanel : Component
{
    const int UsualColumns = 4;

    [Bound] MainMenuCategoryAbstract _categoryMenu = null!;
    [Bound] MainMenuCategoryButton _sayButton = null!;
    [Bound] Image _chatTypeImage = null!;
    [Bound] Text _chatTypeText = null!;
    [Bound] FixedChatCell[] _fixedChatCells = [];
    [Bound] ChatRemarkTypeButton[] _remarkTypeButtons = [];

    public GameEvent onRemark { get; } = new();
    public GameEvent<ChatType> onRemarkTypeSelect { get; } = new();
    public GameEvent<string> onFixedRemark { get; } = new();

    public Func<ChatType, bool>? remarkEnableCheckFunc
    {
        get;
        set
        {
            field = value;
            foreach (var button in _remarkTypeButtons)
                button.remarkEnableCheckFunc = value;
        }
    }

    public void ReloadButtonState()
    {
        foreach (var button in _remarkTypeButtons)
        {
            button.Object.Active = ChatFilter.HasListeners(button.type);
            if (button.type != ChatType.WORLD)
                continue;
            button.Object.GetAbove<GridGroup>()?.ConstraintCount = UsualColumns + (ChatFilter.HasWorldChat ? 1 : 0);
        }
    }

    public void SetText()
    {
        foreach (var button in _remarkTypeButtons)
            button.SetText();
    }

    public void OnClickSay(MainMenuCategoryButton button) => onRemark.Raise();

    public void OnRemarkTypeSelected(ChatRemarkTypeButton button)
    {
        onRemarkTypeSelect.Raise(button.type);
        if (button.buttonEnable)
            _categoryMenu.CloseCurrentCategory(immediate: false);
        else
            InformTextWindow.ShowText(StringTable.NobodyHearsThere);
    }

    public void OnRemarkTypeChanged(ChatType type)
    {
        foreach (var button in _remarkTypeButtons)
        {
            button.buttonSelected = button.type == type;
            if (button.buttonSelected)
            {
                _chatTypeImage.Sprite = button.buttonImage.Sprite;
                _chatTypeText.Value = button.nameText?.Value ?? "";
            }
        }
    }

    public void OnFixedChatSelected(FixedChatCell cell)
    {
        if (!cell.buttonEnable)
            return;
        onFixedRemark.Raise(cell.message);
        _categoryMenu.CloseCurrentCategory(immediate: false);
    }

    public void OnFixedRemarkEnableChanged(bool enabled)
    {
        foreach (var cell in _fixedChatCells)
            cell.buttonEnable = enabled;
    }

    public void OnFixedChatEdited(string[] phrases)
    {
        for (var i = 0; i < _fixedChatCells.Length; i++)
            _fixedChatCells[i].SetData(i + 1, phrases.ElementAtOrDefault(i) ?? "");
    }

    public void OnChangeSayButtonBlackout(bool isBlackout) => _sayButton.button.Shade(!isBlackout, _sayButton.nameText);

    protected override void OnCreate()
    {
        _sayButton.onClick.Add(OnClickSay);
        foreach (var button in _remarkTypeButtons)
            button.onClick.Add(OnRemarkTypeSelected);
        foreach (var cell in _fixedChatCells)
            cell.onClick.Add(OnFixedChatSelected);
        ReloadButtonState();
    }
}

/// <summary>Chat controls in the desktop layout of the main screen.</summary>
public sealed class ChatMenuPanel_Windows : ChatMenuPanel;
