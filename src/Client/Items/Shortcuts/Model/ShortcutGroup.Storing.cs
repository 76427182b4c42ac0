/*
 * Refills the slots from the entries stored on the device, turning each entry's kind and text into
 * slot contents through Restore. A slot without an entry is emptied in memory only, while an entry
 * that can't be restored is also overwritten on the device, unless the group type is Other,
 * because ShortcutReset saves.
 */
using System.Globalization;
using Morvik.Context.PlayerPrefsService;

// Saves a shortcut bar on the device, separately for each character.
public partial class ShortcutGroup
{
    public bool Convert() => ShortcutConfig.Convert(gruopType);

    /// <summary>Fills all slots from the saved data. Returns false if none of it could be used.</summary>
    public bool LoadShortcut()
    {
        var isAnyFound = false;
        foreach (var (page, slot) in places)
        {
            if (ShortcutConfig.LoadShortcutInfo(gruopType, page, slot) is not { } stored)
                ShortcutSet(page, slot, nothing, save: false);
            else if (Restore(stored) is { } data)
            {
                ShortcutSet(page, slot, data, save: false);
                // A stored Non entry counts as well, because it restores to nothing, which is an
                // object and not null.
                isAnyFound = true;
            }
            else
                ShortcutReset(page, slot);
        }
        return isAnyFound;
    }

    ShortcutData? Restore(ShortcutConfig.ShortcutInfo stored)
    {
        // If the text is not a number, number is 0. Only the Item case checks for this.
        var isNumber = long.TryParse(stored.param, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number);
        return stored.kind switch
        {
            ShortcutKind.Non => nothing,
            ShortcutKind.Skill => ShortCutManager.CreateSkill((int)number, GetRegistedSkillInstance),
            ShortcutKind.Item => isNumber ? new ItemShortcutData(number) : null,
            ShortcutKind.Emotion => GlobalResources.instance.emotionData.Find((int)number) is { } emotion ? new EmotionShortcutData(emotion) : null,
            _ => SpecialShortcutData.Create(stored.kind),
        };
    }
}
