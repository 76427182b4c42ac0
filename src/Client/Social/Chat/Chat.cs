/// <summary>Takes in the lines of the chat.</summary>
public static partial class Chat
{
    public static string SystemName => "";

    public static void AddSystemMessage(string message) =>
        AddMessage(StringTable.uiLanguageType, SystemName, message, ChatType.SYSTEM, 0, isGm: false, 0);

    public static void AddMessage(
        LanguageType language, string name, string message, ChatType chatType, int characterNo, bool isGm, int targetCharacterNo)
    {
        if (GameSystem.inst.Exists())
            GameSystem.inst.chatDatas.AddTextMessage(language, name, message, chatType, characterNo, isGm, targetCharacterNo);
    }
}
