/// <summary>Icons of the main screen that tell the player about news.</summary>
public sealed class MenuIconDatas
{
    public enum IconKind : byte
    {
        Mail,
        Apply,
        Achieve,
        FreeGacha,
        Sale,
        LevelUp,
        GuildRoomEdit,
        EmotionShortCutOn,
        EmotionShortCutOff,
        HomeReturn,
        QuestAccept,
        MyRoomEdit,
        LoginBonus,
        QuestReport,
        ChatRoom,
        All,
    }

    const string DescriptionKey = "ShowEmotionShortcutDesc";

    readonly List<IconKind> iconExistData = [];

    public GameEvent<IconKind> onIconAdd { get; } = new();
    public GameEvent<IconKind> onIconDelete { get; } = new();
    public GameEvent onAllIconDelete { get; } = new();

    /// <summary>Raised when an icon that is there already has to be marked as new again.</summary>
    public GameEvent<IconKind> onIconNews { get; } = new();

    /// <summary>Raised with the kind of an icon, and with the kind whose name and picture it shows from now on.</summary>
    public GameEvent<IconKind, IconKind> onIconImageSwitch { get; } = new();

    /// <summary>Whether the explanation of gestures on the shortcut bar still has to be shown to the player.</summary>
    public bool isShowEmotionShortcutDesc
    {
        get => Preferences.GetInt(DescriptionKey, 0) == 0;
        set => Preferences.Set(DescriptionKey, value ? 0 : 1);
    }

    public List<IconKind> iconExistDataList => [.. iconExistData];

    public bool IsExistIcon(IconKind kind) => iconExistData.Contains(kind);

    public void AddIcon(IconKind kind)
    {
        if (IsExistIcon(kind))
            return;
        iconExistData.Add(kind);
        onIconAdd.Raise(kind);
    }

    /// <summary>Adds an icon because of news. If it is there already, it is marked as new again and keeps its position.</summary>
    public void AddNews(IconKind kind)
    {
        if (IsExistIcon(kind))
            onIconNews.Raise(kind);
        else
            AddIcon(kind);
    }

    public void DeleteIcon(IconKind kind)
    {
        if (iconExistData.Remove(kind))
            onIconDelete.Raise(kind);
    }

    public void DeleteAllIcon()
    {
        iconExistData.Clear();
        onAllIconDelete.Raise();
    }
}
