using static StringTable.TableData;

/// <summary>Button that shows or hides the lines of a chat channel.</summary>
public sealed class ChatFilterButton : ButtonControlBase<ChatFilterButton>
{
    [Bound] ChatType _type;
    [Bound] Text _label = null!;

    public ChatType type => _type;
    public ChatTypeInfo? info => ChatTypeInfo.GetChatTypeInfo(_type);

    public bool visible
    {
        get;
        set
        {
            field = value;
            button.Shade(value, _label);
        }
    } = true;

    public static string GetText(ChatType type) => type switch
    {
        ChatType.SYSTEM => StringTable.GetStringTable(ChatWindowUI8),
        ChatType.SAY => StringTable.GetStringTable(ChatWindowUI3),
        ChatType.SHOUT => StringTable.GetStringTable(ChatWindowUI7),
        ChatType.PARTY => StringTable.GetStringTable(ChatWindowUI6),
        ChatType.WHIS => StringTable.GetStringTable(ChatWindowUI4),
        ChatType.GUILD => StringTable.GetStringTable(ChatWindowUI5),
        ChatType.ALLIANCE => StringTable.GetStringTable(ChatWindowUI14),
        ChatType.CHAT_ROOM => StringTable.GetStringTable(ChatWindowUI26),
        ChatType.WORLD => StringTable.GetStringTable(ChatWindowUI30),
        ChatType.TWITTER => StringTable.GetStringTable(ChatWindowUI15),
        _ => "",
    };

    public void SetText() => _label.Value = GetText(_type);

    protected override void OnCreate()
    {
        base.OnCreate();
        SetText();
    }
}
