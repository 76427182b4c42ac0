/// <summary>Buttons that select the chat channels shown on the main screen.</summary>
public sealed class ChatFilter : Component
{
    [Bound] ChatFilterButton[] _chatButtons = [];

    /// <summary>Whether the server has a world chat for all its players. If so, the filter has a button for it.</summary>
    public static bool HasWorldChat => GlobalResources.instance.constData.enableWorldChat;

    /// <summary>Whether anybody can receive the player's lines in a channel.</summary>
    public static bool HasListeners(ChatType type) => type switch
    {
        ChatType.WORLD => HasWorldChat,
        ChatType.PARTY => MainMenuExec.HasWindow(MainMenuExec.UIManagerKind.PARTY),
        ChatType.CHAT_ROOM => MenuIconExec.HasAction(MenuIconDatas.IconKind.ChatRoom),
        ChatType.GUILD => MainMenuExec.HasWindow(MainMenuExec.UIManagerKind.GUILD),
        ChatType.ALLIANCE => PlayerController.inst is { alliNo: > 0 },
        _ => true,
    };

    public void ReloadButtonState()
    {
        foreach (var button in _chatButtons)
            button.Object.Active = HasListeners(button.type);
    }

    public void SetText()
    {
        foreach (var button in _chatButtons)
            button.SetText();
    }

    public void OnClickFilter(ChatFilterButton button) => GameSystem.inst.chatDatas.DispChange(button.type, !button.visible);

    public void OnFilterChanged(ChatType type, bool visible)
    {
        foreach (var button in _chatButtons)
        {
            if (button.type == type)
                button.visible = visible;
        }
    }

    public void OnFliterSetted(int mask)
    {
        foreach (var button in _chatButtons)
            button.visible = button.info is { } info && (mask & info.maslBit) != 0;
    }

    protected override void OnCreate()
    {
        foreach (var button in _chatButtons)
            button.onClick.Add(OnClickFilter);
        ReloadButtonState();
    }
}
