// Filter that selects the chat channels shown on the main screen.
public partial class ChatDatas
{
    const int AllDispMask = 0xFFFF;

    public int displayBitMask { get; private set; } = AllDispMask & ~ChatTypeInfo.GetChatTypeInfo(ChatType.SYSTEM)!.maslBit;

    public ChatElement[] displayDatas => [.. allLogList.Where(line => line.isDisp)];

    /// <summary>Raised with the channel and its new state when one channel is shown or hidden.</summary>
    public GameEvent<ChatType, bool> onChatDispTypeChanged { get; } = new();

    /// <summary>Raised when the visibility of all channels is set at once.</summary>
    public GameEvent<int> onChatDispTypeSet { get; } = new();

    public void DispChange(ChatType type, bool visible)
    {
        if (ChatTypeInfo.GetChatTypeInfo(type) is not { } info)
            return;
        if (SetMask(visible ? displayBitMask | info.maslBit : displayBitMask & ~info.maslBit))
            onChatDispTypeChanged.Raise(type, visible);
    }

    /// <summary>Shows only the given channel, or all of them.</summary>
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
