// Modes of the shortcut bar (skills, gestures, transformation), and the pages of each mode.
public partial class ShortCutManager
{
    /// <summary>
    /// Number of pages and number of slots that the account may use. The default values apply until the account's subscriptions are known.
    /// </summary>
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

    /// <summary>Number of pages that the player uses for skills.</summary>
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

    /// <summary>Applies the number of pages and slots from the player's settings, up to the limits of the account.</summary>
    void ShowSettings()
    {
        var settings = SceneManager.inst.controlConfig;
        NormalShortCutPageMax = Math.Min(settings.skillShortcutPage, allowedPages);
        EmoShortCutPageMax = Math.Min(settings.emotionShortcutPage, allowedPages);
        slotNum = Math.Min(settings.shortcutSlotNum, allowedSlots);
    }

    /// <summary>Sets the number of pages and slots that the account may use.</summary>
    public void ShowAllowed(int pages, int slots)
    {
        (allowedPages, allowedSlots) = (pages, slots);
        ShowSettings();
    }

    /// <summary>Number of pages in the shortcut bar's current mode.</summary>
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

    /// <summary>Number of slots on each page.</summary>
    public int slotNum
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, standardSlotMaxNum);
            onChangeSlotNum.Raise(field);
        }
    }

    /// <summary>Index of the displayed page, counted from 0.</summary>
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
    /// Shows the next page; after the last page, the first one. Empty pages are skipped, unless the player is editing the shortcut bar or
    /// all other pages are empty.
    /// </summary>
    public void ShortCutChange()
    {
        var next = shortCutPageIndex + 1;
        while (next < ShortcutPageMax && !UIManager.inst.isShortcutRegist && IsEmpty(next))
            next++;
        // If only the first page is in use, the next page is shown although it is empty, because the button would otherwise seem broken.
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

    /// <summary>Shows the first page of skills.</summary>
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

    // The icon for switching between skills and gestures shows the current mode.
    void ShowMode() => MenuIconExec.menuIconDatas?.onIconImageSwitch.Raise(MenuIconDatas.IconKind.EmotionShortCutOff,
        Mode == ShortcutMode.Emotion ? MenuIconDatas.IconKind.EmotionShortCutOn : MenuIconDatas.IconKind.EmotionShortCutOff);
}
