// Which of its groups the bar shows, and which page of it.
public partial class ShortCutManager
{
    /// <summary>What the account may have. Nobody knows before the web has told its plans.</summary>
    int allowedPages = standardPageMaxNum, allowedSlots = standardSlotMaxNum;

    public GameEvent<int> onChangeSlotNum { get; } = new();

    public ShortcutMode Mode
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ShortCutButtonUpdate();
            ShowMode();
        }
    }

    /// <summary>How many pages of skills the player uses, and how many of emotions.</summary>
    public int NormalShortCutPageMax
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, standardPageMaxNum);
            StayOnPages(ShortcutMode.Normal, field);
        }
    }

    public int EmoShortCutPageMax
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, standardPageMaxNum);
            StayOnPages(ShortcutMode.Emotion, field);
        }
    }

    /// <summary>Shows as many pages and slots as the player has set, and the account may have.</summary>
    void ShowSettings()
    {
        var settings = SceneManager.inst.controlConfig;
        NormalShortCutPageMax = Math.Min(settings.skillShortcutPage, allowedPages);
        EmoShortCutPageMax = Math.Min(settings.emotionShortcutPage, allowedPages);
        slotNum = Math.Min(settings.shortcutSlotNum, allowedSlots);
    }

    /// <summary>Takes note of what the account may have.</summary>
    public void ShowAllowed(int pages, int slots)
    {
        (allowedPages, allowedSlots) = (pages, slots);
        ShowSettings();
    }

    /// <summary>How many pages there are to turn.</summary>
    public int ShortcutPageMax
    {
        get => Mode switch
        {
            ShortcutMode.Transform => transformShortcut?.pageMax ?? 1,
            ShortcutMode.Emotion => EmoShortCutPageMax,
            _ => isTempShortcut ? normalShortcut.pageMax : NormalShortCutPageMax,
        };
        set
        {
            if (Mode == ShortcutMode.Normal)
                NormalShortCutPageMax = value;
            else if (Mode == ShortcutMode.Emotion)
                EmoShortCutPageMax = value;
        }
    }

    /// <summary>How many slots a page has for this player.</summary>
    public int slotNum
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, standardSlotMaxNum);
            onChangeSlotNum.Raise(field);
        }
    }

    /// <summary>From 0.</summary>
    public int shortCutPageIndex
    {
        get;
        set
        {
            field = value;
            changeController.onPageChanged.Raise(value);
        }
    }

    public ShortcutGroup? currentShortcuts => GetShortcuts(Mode);

    public ShortcutGroup? GetShortcuts(ShortcutMode mode) => mode switch
    {
        ShortcutMode.Emotion => emotionShortcut,
        ShortcutMode.Transform => transformShortcut,
        _ => normalShortcut,
    };

    /// <summary>
    /// Turns to the next page; after the last comes the first. Empty pages are passed over, except while the bar is laid out or when there
    /// are no others.
    /// </summary>
    public void ShortCutChange()
    {
        var next = shortCutPageIndex + 1;
        while (next < ShortcutPageMax && !UIManager.inst.isShortcutRegist && IsEmpty(next))
            next++;
        // With a single page in use the button would seem broken.
        if (next >= ShortcutPageMax && shortCutPageIndex == 0)
            next = 1;
        ShortCutChange(next);
    }

    public void ShortCutChange(int index)
    {
        if (index == shortCutPageIndex)
            return;
        shortCutPageIndex = ShortcutPageMax > 0 ? index % ShortcutPageMax : index;
        ShowSlots();
    }

    public void SetNormalMode() => Mode = ShortcutMode.Normal;

    bool IsEmpty(int page) => currentShortcuts is { } group
        && !Enumerable.Range(0, slotNum).Any(slot => group.shortcutData[page, slot] is { shortCutClassType: not ShortCutDataType.NONE });

    /// <summary>Shows the first page of the skills.</summary>
    public void ShowFirstPage()
    {
        shortCutPageIndex = 0;
        SetNormalMode();
    }

    void StayOnPages(ShortcutMode mode, int count)
    {
        if (Mode == mode && shortCutPageIndex >= count)
            ShortCutChange(0);
    }

    // The icon that changes between skills and emotions says which are there.
    void ShowMode() => MenuIconExec.menuIconDatas?.onIconImageSwitch.Raise(MenuIconDatas.IconKind.EmotionShortCutOff,
        Mode == ShortcutMode.Emotion ? MenuIconDatas.IconKind.EmotionShortCutOn : MenuIconDatas.IconKind.EmotionShortCutOff);
}
