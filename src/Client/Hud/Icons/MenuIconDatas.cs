/// <summary>The small notices of the main screen that something waits.</summary>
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

    /// <summary>Raised with an icon and the kind whose picture it shows from now on.</summary>
    public GameEvent<IconKind, IconKind> onIconImageSwitch { get; } = new();

    /// <summary>The player has not yet read what the emotions on the bar are.</summary>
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
