using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The page for writing a letter, either to one player and with an item, or to several players.</summary>
public sealed class MailCreateContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/MailWindow/MailCreateContent";

    static readonly (TableData caption, MailGroup group)[] dropdownOptions =
    [
        (MailMakeUI34, MailGroup.None), (MailMakeUI35, MailGroup.SelfSend), (MailMakeUI36, MailGroup.SelfSendGuild), (MailMakeUI45, MailGroup.SelfSendAlliance),
    ];

    [Bound] Text _attachItemLabel = null!, _attachItemAmountLabel = null!, _toSelectButtonLabel = null!;
    [Bound] ItemIcon _itemIconImage = null!;
    [Bound] SceneObject _attachRoot = null!;

    [field: Bound] public DropDown toDropdown { get; } = null!;
    [field: Bound] public Button toSelectButton { get; } = null!;
    [field: Bound] public Button attachSelectButton { get; } = null!;
    [field: Bound] public Button sendButton { get; } = null!;
    [field: Bound] public Button messageDeleteButton { get; } = null!;
    [field: Bound] public Button saveButton { get; } = null!;
    [field: Bound] public InputField titleInput { get; } = null!;
    [field: Bound] public FlexibleInputField messageInput { get; } = null!;

    /// <summary>Raised when the player chooses a group of receivers.</summary>
    public GameEvent<MailGroup> onMailGroupSelected { get; } = new();

    /// <summary>The receiver, who is chosen first; for an answer, the text.</summary>
    public override Selectable? firstControl =>
        Array.Find<Selectable>([toDropdown, toSelectButton], control => control.Object.Active && control.Interactable) ?? messageInput.button;

    /// <summary>Title and text as others will read them, with forbidden words and symbols replaced.</summary>
    public string title => CommonUtilBase.ReplaceUserInputText(titleInput.Text, permitNewLine: false);
    public string message => CommonUtilBase.ReplaceUserInputText(messageInput.inputField.Text, permitNewLine: true);

    public bool attachEnable
    {
        set => attachSelectButton.Interactable = value;
    }

    /// <summary>Whether the receiver is fixed, as in an answer.</summary>
    public bool fixedSendTo
    {
        set
        {
            toDropdown.Interactable = !value;
            toSelectButton.Interactable = !value;
        }
    }

    /// <summary>Whether the letter goes to several players. It cannot contain an item then.</summary>
    public bool groupSend
    {
        get => toDropdown.Object.Active;
        set
        {
            toDropdown.Object.Active = value;
            toSelectButton.Object.Active = !value;
            _attachRoot.Active = !value;
        }
    }

    public void SetGroup(MailGroup group) => toDropdown.SetSilently(Array.FindIndex(dropdownOptions, option => option.group == group));

    public void SetItem(InventoryListResponsePacket.Bag? item, int amount)
    {
        if (item is { } chosen && amount > 0)
        {
            _attachItemLabel.Value = chosen.itemElement!.jpName;
            _attachItemAmountLabel.Value = $"x{amount}";
            _itemIconImage.SetItemInfo(chosen);
            return;
        }
        _attachItemLabel.Value = GetStringTable(MailMakeUI23);
        _attachItemAmountLabel.Value = "";
        _itemIconImage.SetNonItemIcon();
    }

    public void SetToCharaName(string? name)
    {
        var shown = string.IsNullOrEmpty(name) ? GetStringTable(MailMakeUI34) : Markup.Escape(name);
        if (!groupSend)
        {
            _toSelectButtonLabel.Value = shown;
            return;
        }
        // Clears the choice in the drop-down list, so that choosing friends again raises its event.
        toDropdown.SetSilently(-1);
        toDropdown.CaptionText!.Value = shown;
    }

    protected override void OnCreate()
    {
        toDropdown.AddOptions(dropdownOptions.Select(option => GetStringTable(option.caption)));
        toDropdown.OnValueChanged.Add(index => onMailGroupSelected.Raise(dropdownOptions[index].group));
    }
}
