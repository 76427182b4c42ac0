using static StringTable.TableData;

/// <summary>Button that selects the channel in which the player writes.</summary>
public sealed class ChatRemarkTypeButton : ButtonControlBase<ChatRemarkTypeButton>
{
    [Bound] ChatType _type;
    [Bound] Image? _selectImage;

    public ChatType type => _type;
    [field: Bound] public Image buttonImage { get; } = null!;
    [field: Bound] public Text? nameText { get; }
    public Func<ChatType, bool>? remarkEnableCheckFunc { get; set; }

    public bool buttonEnable
    {
        get;
        set
        {
            field = value;
            button.Shade(value, nameText);
        }
    } = true;

    public bool buttonSelected
    {
        get;
        set
        {
            field = value;
            _selectImage?.Object.Active = value;
        }
    }

    public static string GetButtonName(ChatType type) => type switch
    {
        ChatType.SAY => StringTable.GetStringTable(ChatWindowUI3),
        ChatType.SHOUT => StringTable.GetStringTable(RenewalMainUI38),
        ChatType.PARTY => StringTable.GetStringTable(RenewalMainUI15),
        ChatType.WHIS => StringTable.GetStringTable(RenewalMainUI39),
        ChatType.GUILD => StringTable.GetStringTable(RenewalMainUI16),
        ChatType.ALLIANCE => StringTable.GetStringTable(RenewalMainUI40),
        ChatType.CHAT_ROOM => StringTable.GetStringTable(RenewalMainUI41),
        ChatType.WORLD => StringTable.GetStringTable(RenewalMainUI50),
        _ => "",
    };

    public void SetText() => nameText?.Value = GetButtonName(_type);

    protected override void OnCreate()
    {
        base.OnCreate();
        SetText();
    }

    protected override void OnEnable()
    {
        if (remarkEnableCheckFunc is { } canSpeak)
            buttonEnable = canSpeak(_type);
    }
}
