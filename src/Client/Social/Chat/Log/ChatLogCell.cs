/// <summary>A line of the chat on the main screen.</summary>
public sealed class ChatLogCell : ButtonControlBase<ChatLogCell>
{
    [Bound]
    public sealed class LineColor
    {
        [Bound] public ChatType type;
        [Bound] public Color color;
    }

    /// <summary>Letters of a name that leave enough room beside it.</summary>
    const int LongestBeside = 12;

    [Bound] Text _nameText = null!, _colonText = null!, _messText = null!;

    /// <summary>How channels look on the ground of this log, where their own colours would not be readable.</summary>
    [Bound] LineColor[] _lineColors = [];

    public ChatElement? chatElement { get; private set; }
    public float charSize => _nameText.FontSize;

    public void SetData(ChatElement line)
    {
        chatElement = line;
        _nameText.Value = line.name;
        // Rulers have long names. What they say goes on below theirs.
        var isBeside = line.name.Length <= LongestBeside;
        _messText.Value = isBeside ? line.showMessage : $"<b>{line.name}</b>: {line.showMessage}";
        var color = ColorOf(line.chat_type);
        _nameText.Color = color;
        _colonText.Color = color;
        _messText.Color = color;
        // What the game itself says has no speaker.
        var hasName = isBeside && line.name.Length > 0;
        _nameText.Object.Active = hasName;
        _colonText.Object.Active = hasName;
    }

    public void SetSize(float size)
    {
        foreach (var text in (Text[])[_nameText, _colonText, _messText])
            text.FontSize = size;
    }

    Color ColorOf(ChatTypeInfo channel) => Array.Find(_lineColors, line => line.type == channel.type)?.color ?? channel.color;
}
