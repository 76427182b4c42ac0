// Filter for the lines that the main screen shows.
public partial class ChatDatas
{
    const int AllDispMask = 0xFFFF;

    public int displayBitMask { get; private set; } = AllDispMask & ~ChatTypeInfo.GetChatTypeInfo(ChatType.SYSTEM)!.maslBit;

    public ChatElement[] displayDatas => [.. allLogList.Where(line => line.isDisp)];

    /// <summary>Raised when one channel was switched on or off.</summary>
    public GameEvent<ChatType, bool> onChatDispTypeChanged { get; } = new();

    /// <summary>Raised when all channels were set at once.</summary>
    public GameEvent<int> onChatDispTypeSet { get; } = new();

    public void DispChange(ChatType type, bool visible)
    {
        if (ChatTypeInfo.GetChatTypeInfo(type) is not { } info)
            return;
        if (SetMask(visible ? displayBitMask | info.maslBit : displayBitMask & ~info.maslBit))
            onChatDispTypeChanged.Raise(type, visible);
    }

    /// <summary>Shows only one channel, or all of them.</summary>
    public void SetDispMask(ChatType type)
    {
        var mask = type == ChatType.ALL ? AllDispMask : ChatTypeInfo.GetChatTypeInfo(type)?.maslBit;
        if (mask is { } bits && SetMask(bits))
            onChatDispTypeSet.Raise(bits);
    }

    public void DispTypeClear()
    {
        SetDispMask(ChatType.ALL);
        DispChange(ChatType.SYSTEM, visible: false);
    }

    public bool TypeEnabled(int bit) => (displayBitMask & bit) != 0;

    bool SetMask(int mask)
    {
        if (displayBitMask == mask)
            return false;
        displayBitMask = mask;
        foreach (var line in allLogList)
            line.isDisp = TypeEnabled(line.chat_type.maslBit);
        onDispLogChanged.Raise(displayDatas);
        return true;
    }
}
