/// <summary>A line of the chat on the main screen.</summary>
public sealed class ChatLogCell : ButtonControlBase<ChatLogCell>
{
    [Bound]
    public sealed class LineColor
    {
        [Bound] public ChatType type;
        [Bound] public Color color;
    }

    /// <summary>Longest speaker's name, in characters, that is shown beside the text.</summary>
    const int LongestBeside = 12;

    [Bound] Text _nameText = null!, _colonText = null!, _messText = null!;

    /// <summary>Colours for channels whose usual colour is hard to read on this log's background.</summary>
    [Bound] LineColor[] _lineColors = [];

    public ChatElement? chatElement { get; private set; }
    public float charSize => _nameText.FontSize;

    public void SetData(ChatElement line)
    {
        chatElement = line;
        _nameText.Value = line.name;
        // Long names, such as those of bosses, are put into the text itself, so that the text can use the full width.
        var isBeside = line.name.Length <= LongestBeside;
        _messText.Value = isBeside ? line.showMessage : $"<b>{line.name}</b>: {line.showMessage}";
        var color = ColorOf(line.chat_type);
        _nameText.Color = color;
        _colonText.Color = color;
        _messText.Color = color;
        // Messages of the game itself have no speaker, so no name is shown.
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
