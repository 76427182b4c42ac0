using System.Collections;
using static InventoryListResponsePacket;

// Updates the buttons of the shortcut bar to the contents of the displayed page.
public partial class ShortCutManager
{
    /// <summary>Updates the buttons of the shortcut bar. Lists that are null are requested from the server first.</summary>
    public TaskHandle ShortCutButtonUpdate(EquipListResponsePacket? equipList = null, Bag[]? bagList = null) =>
        StartTask(ShortCutButtonUpdateTask(equipList, bagList));

    /// <summary>Updates the buttons of the shortcut bar from the most recently received lists.</summary>
    public TaskHandle ShowSlots() => ShortCutButtonUpdate(m_EqListPacket, m_ItemList);

    /// <summary>Contents of the bag, from the most recently received list.</summary>
    public Bag[] bag => m_ItemList ?? [];

    /// <summary>Weapon in the character's right hand, from the most recently received lists; null if there is none.</summary>
    public Bag? heldWeapon => m_EqListPacket?.inEquipItemList[(int)EquipListResponsePacket.EquipParts.Right] is > 0 and var uid
        && Array.FindIndex(bag, item => item.itemUniqueNo == uid) is >= 0 and var at ? bag[at] : null;

    IEnumerator ShortCutButtonUpdateTask(EquipListResponsePacket? equipList, Bag[]? bagList)
    {
        if (Mode == ShortcutMode.Normal)
        {
            if (equipList is null)
                yield return FetchEquipList();
            if (bagList is null)
                yield return FetchBag();
        }
        m_ItemList = bagList ?? m_ItemList;
        if (currentShortcuts is not { } group)
            yield break;
        LoadShortcutResource(group);
        for (var i = 0; i < shortcutControllers.Length; i++)
        {
            if (shortCutPageIndex < group.pageMaxNum && group.shortcutData[shortCutPageIndex, i] is { } data)
                Show(data, shortcutControllers[i]);
        }
        RefreshHiddenShortcut(m_ItemList ?? []);
        for (var i = 0; i < hiddenShortcutControllers.Length; i++)
            Show(hiddenShortcut.shortcutData[0, i], hiddenShortcutControllers[i]);
        onUpdateShortCut.Raise(shortCutPageIndex);
    }

    /// <summary>Loads the effects and animations of the skills on all pages, for the current weapon.</summary>
    public static void LoadShortcutResource(ShortcutGroup group) =>
        CommonApi.LoadSkillResourceStart([.. group.skills.Select(data => data.skill.skillitem).OfType<SkillItemElement>().Distinct()], PlayerController.inst);

    public void LoadSkillShortcutResource() => LoadShortcutResource(normalShortcut);

    static void Show(ShortcutData? data, SkillTouchButtonController button)
    {
        switch (data)
        {
            case SkillShortcutData { skill: { skillitem.IsActiveSkill: true } skill } slot:
                button.ShortCutSet(skill, slot.skillInfo?.textureName ?? "", skill.CoolStartTime, skill.CoolEndTime, slot.forceNotUseSkillTime);
                break;
            case ItemShortcutData { itemInstance: { } thing }:
                button.ShortCutSet(thing);
                break;
            case EmotionShortcutData emotion:
                button.ShortCutSet(emotion.emotionEle);
                break;
            case SpecialShortcutData action:
                button.ShortCutSet(action.kind, action.ele);
                break;
            default:
                button.ButtonReset();
                break;
        }
    }

    IEnumerator FetchEquipList()
    {
        m_EqListUpdate = false;
        yield return CommonApi.GetEquipInfoListStart(worn => m_EqListPacket = worn);
        m_EqListUpdate = true;
        m_EqListUpdateInterval = EQLIST_UPDATE_INTERVAL;
    }

    TaskHandle FetchBag() => CommonApi.GetInventoryItemListStart(reply => m_ItemList = reply.inBag);
}
