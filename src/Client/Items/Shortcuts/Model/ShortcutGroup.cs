using Morvik.Context.PlayerPrefsService;

public readonly record struct PageSlotIndex(int page, int slot);

/// <summary>Contents of all slots of a shortcut bar, on all its pages.</summary>
public sealed partial class ShortcutGroup(ShortcutConfig.GroupType gruopType, int page, int slot)
{
    static readonly ShortcutData nothing = new();

    /// <summary>Contents of the slots, by page and slot. Empty slots contain an entry of the type Non.</summary>
    public ShortcutData?[,] shortcutData { get; } = new ShortcutData[page, slot];

    /// <summary>Number of pages, for shortcut bars that the player has not arranged.</summary>
    public int pageMax { get; set; } = 1;

    public int pageMaxNum => shortcutData.GetLength(0);
    public int slotMaxNum => shortcutData.GetLength(1);

    public static ShortcutGroup CreateNormalShortcut() => Standard(ShortcutConfig.GroupType.Normal);
    public static ShortcutGroup CreateEmotionShortcut() => Standard(ShortcutConfig.GroupType.Emotion);
    public static ShortcutGroup CreateTempShortcut() => Standard(ShortcutConfig.GroupType.Other);
    public static ShortcutGroup CreateHiddenShortcut() => new(ShortcutConfig.GroupType.Other, 1, ShortCutManager.hiddenSlotMaxNum);

    /// <summary>
    /// Sets the contents of a slot. Does nothing if the slot does not exist. Only shortcut bars that the player has arranged are saved on
    /// the device.
    /// </summary>
    public void ShortcutSet(int pageIndex, int slotIndex, ShortcutData data, bool save)
    {
        if (pageIndex < 0 || pageIndex >= pageMaxNum || slotIndex < 0 || slotIndex >= slotMaxNum)
            return;
        shortcutData[pageIndex, slotIndex] = data;
        if (save && gruopType != ShortcutConfig.GroupType.Other)
            ShortcutConfig.SaveShortcutInfo(gruopType, pageIndex, slotIndex, data.kind, data.saveValue);
    }

    public void ShortcutReset(int pageIndex, int slotIndex) => ShortcutSet(pageIndex, slotIndex, nothing, save: true);

    /// <summary>Empties all slots. The data saved on the device does not change until the shortcut bar is saved.</summary>
    public void Clear()
    {
        foreach (var (page, slot) in places)
            ShortcutSet(page, slot, nothing, save: false);
    }

    public void Save()
    {
        foreach (var (page, slot) in places)
            ShortcutSet(page, slot, shortcutData[page, slot] ?? nothing, save: true);
    }

    static ShortcutGroup Standard(ShortcutConfig.GroupType type) => new(type, ShortCutManager.standardPageMaxNum, ShortCutManager.standardSlotMaxNum);
}
