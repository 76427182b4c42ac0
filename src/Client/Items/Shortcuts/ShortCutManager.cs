using System.Collections;

/// <summary>The shortcut bar. Its buttons are still to come.</summary>
public sealed partial class ShortCutManager : Component
{
    public static ShortCutManager? m_inst { get; private set; }

    /// <summary>How many pages the bar shows, and how many slots on each.</summary>
    public int NormalShortCutPageMax { get; set; }
    public int EmoShortCutPageMax { get; set; }
    public int slotNum { get; set; }

    /// <summary>From 0.</summary>
    public int shortCutPageIndex { get; private set; }
    public int loginCharaNo { get; private set; }

    /// <summary>An event says what lies on the bar. None does yet.</summary>
    public bool isFixed => false;

    protected override void OnCreate()
    {
        m_inst = this;
        var settings = SceneManager.inst.controlConfig;
        (NormalShortCutPageMax, EmoShortCutPageMax, slotNum) = (settings.skillShortcutPage, settings.emotionShortcutPage, settings.shortcutSlotNum);
    }

    public void ShortCutChange() => ShortCutChange(shortCutPageIndex + 1);
    public void ShortCutChange(int index) => shortCutPageIndex = NormalShortCutPageMax > 0 ? index % NormalShortCutPageMax : index;

    /// <summary>Leaves the emotions for the skills and items.</summary>
    public void SetNormalMode()
    {
    }

    /// <summary>Empties the bar.</summary>
    public void ResetShortcutButton() => (shortCutPageIndex, loginCharaNo) = (0, 0);

    /// <summary>Takes skills off that the character no longer has.</summary>
    public IEnumerator ShortcutSkillLearningCheck()
    {
        yield break;
    }

    /// <summary>Puts a skill in the place of others of its node in the tree.</summary>
    public IEnumerator ReplaceSameTreeNodeSkill(SkillItemElement skill, bool isLearned)
    {
        yield break;
    }

    public IEnumerator ShortCutButtonUpdate()
    {
        yield break;
    }

    /// <summary>Sends the bar to the server.</summary>
    public IEnumerator SaveCurrentShortcut_NormalShortcut()
    {
        yield break;
    }

    public void InformSkillBoost(bool isSkillBoost)
    {
    }
}
