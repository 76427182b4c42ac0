using System.Collections;
using static InventoryListResponsePacket;

// Shortcut bars that the player has not arranged, for example those that a map prescribes. They are not saved.
public partial class ShortCutManager
{
    /// <summary>Shows the shortcut bar that a map or a battle prescribes.</summary>
    public IEnumerator SetShortcutDataWithoutSave(Bag[] bag, IShortcutElement[] elements)
    {
        isTempShortcut = true;
        isOwn = false;
        normalShortcut = ShortcutGroup.CreateTempShortcut();
        SetShortcutData(normalShortcut, bag, elements, save: false);
        shortCutPageIndex = 0;
        if (Array.Exists(elements, row => row.kind == ShortcutKind.LearnedSkill))
            yield return ShortcutSkillLearningCheck(bag, m_EqListPacket);
        else
            ShortCutButtonUpdate();
    }

    /// <summary>Shows the shortcut bar for another shape until the player's transformation ends.</summary>
    public void StartTransformMode(Bag[] bag, IShortcutElement[] elements)
    {
        MenuIconExec.DeleteIcon(MenuIconDatas.IconKind.EmotionShortCutOff);
        transformShortcut = ShortcutGroup.CreateTempShortcut();
        SetShortcutData(transformShortcut, bag, elements, save: false);
        shortCutPageIndex = 0;
        Mode = ShortcutMode.Transform;
    }

    public void EndTransformMode()
    {
        ShowFirstPage();
        MenuIconExec.AddIcon(MenuIconDatas.IconKind.EmotionShortCutOff);
        transformShortcut = null;
    }
}
