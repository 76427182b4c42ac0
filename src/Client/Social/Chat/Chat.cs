using KilnEngineExtension.Color;

/// <summary>Adds lines to the chat.</summary>
public static class Chat
{
    public static string SystemName => "";

    public static void AddSystemMessage(string message) =>
        AddMessage(StringTable.uiLanguageType, SystemName, message, ChatType.SYSTEM, 0, isGm: false, 0);

    public static void AddMessage(
        LanguageType language, string name, string message, ChatType chatType, int characterNo, bool isGm, int targetCharacterNo)
    {
        if (!GameSystem.inst.Exists())
            return;
        // Line breaks are removed from players' messages. Only the game's own messages may have several lines.
        if (characterNo != 0)
            message = CommonUtilBase.ReplaceInvalidChars(message);
        if (chatType == ChatType.ANNOUNCE)
            InformTextWindow.ShowText($"{name}「{message}」", isDuplicationCheck: false, 1, 0.92f, 0.016f, 1);
        else if (isGm && (name.StartsWith("GM", StringComparison.Ordinal) || name.StartsWith("ＧＭ", StringComparison.Ordinal)))
            chatType = ChatType.GAME_MASTER;
        GameSystem.inst.chatDatas.AddTextMessage(language, name, message, chatType, characterNo, isGm, targetCharacterNo);
    }

    /// <summary>Opens the profile of the player who wrote a chat line, if the player's settings allow it.</summary>
    public static void OpenDetail(ChatElement line)
    {
        if (PlayerController.inst is { isDead: false } own && SceneManager.inst.mainUIConfig.isLogClickEnable
            && line.character_id != 0 && line.character_id != own.playerNo && !line.is_gm)
            PlayerProfile.open(line.character_id, line.message);
    }

    /// <summary>
    /// Shows a chat line as a message on the screen, for players who do not see the chat log. Shouts of monsters are always shown this way.
    /// If too many messages are waiting, the line is only in the log, because the game's own messages would come minutes late.
    /// </summary>
    public static void PopUpChatLog(ChatElement line)
    {
        if (line is { isDisp: true, chat_type.isSystem: false, character_id: not 0 } && UIManager.chatActive && !InformTextWindow.isCrowded)
            InformTextWindow.ShowText($"<color={line.chat_type.color.ToHtmlCode()}>{line.name}:{line.message}</color>");
    }
}
