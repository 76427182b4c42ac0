/// <summary>A line of the chat.</summary>
public sealed class ChatElement(
    LanguageType languageType, ChatTypeInfo chat_type, string name, string message, int character_id, int target_char_id, DateTime timeStamp, long historyUid)
{
    public LanguageType languageType { get; } = languageType;
    public ChatTypeInfo chat_type { get; } = chat_type;
    public string name { get; } = name;
    public string message { get; } = message;
    public string translationMessage { get; set; } = "";
    public int character_id { get; } = character_id;
    public int target_char_id { get; } = target_char_id;

    /// <summary>Whether the line's translation is shown below its original text.</summary>
    public bool isShowTranslation { get => field && translationMessage.Length > 0; set; }

    /// <summary>Time at which the line was written, in UTC.</summary>
    public DateTime timeStamp { get; } = timeStamp;

    /// <summary>ID of the line in the server's chat history; -1 for new lines.</summary>
    public long historyUid { get; } = historyUid;

    /// <summary>Whether the main screen shows the line, according to its channel filter.</summary>
    public bool isDisp { get; set; }

    /// <summary>
    /// The line's translation if there is one, otherwise its original text. Begins with the time if the player's settings ask for it.
    /// </summary>
    public string showMessage => AddTimeStamp(translationMessage.Length > 0 ? translationMessage : message);

    public string messageWithTimeStamp => AddTimeStamp(message);
    public string translationMessageWithTimeStamp => AddTimeStamp(translationMessage);

    public bool is_gm => chat_type.type == ChatType.GAME_MASTER;

    static bool showsTime => GlobalResources.instance.constData.enableChatTimeStamp && SceneManager.inst.mainUIConfig.isTimeStamp;

    string AddTimeStamp(string text) => text.Length > 0 && showsTime
        ? $"{text} ({timeStamp + Clock.LocalTime.Offset:HH:mm})" : text;
}
