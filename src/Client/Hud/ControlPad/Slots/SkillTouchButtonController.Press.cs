// Handles presses of a slot's button. They are accepted or refused at once, and the player's own character acts in the same frame.
public partial class SkillTouchButtonController
{
    const double SilenceOfSp = 60;

    static double nextWordOfSp;

    double m_TouchStartTime;

    /// <summary>Called when an empty slot is pressed, so that the player can put something into it.</summary>
    public static Action fillEmptySlot { get; set; } = null!;

    public bool isPressing { get; private set; }

    /// <summary>Whether the current press was refused and has no effect.</summary>
    public bool pressCancel { get; private set; }

    public double TouchStartTime => m_TouchStartTime;
    public double TouchedTime => Clock.Now - m_TouchStartTime;

    /// <summary>Whether the skill cannot be used because the character is in a lobby, where players wait for others.</summary>
    public bool is_not_exec_lobby => skillItemElement is { is_not_exec_lobby: true } && SceneManager.inst.currentField is { isLobby: true };

    public void ButtonPushExec()
    {
        m_TouchStartTime = Clock.Now;
        var isArranging = UIManager.inst.isShortcutRegist;
        pressCancel = is_not_exec_lobby || isArranging || Clock.Now <= m_CoolEndTime || Bar.SameButtonPressCheck(this) || Player.isDead;
        isPressing = !pressCancel;
        if (kind == ShortcutKind.Non && isPressing && !Player.isAddressing && !Player.isTalkResting)
            fillEmptySlot();
        if (isPressing && skillInstance is { isLearned: true, normalSkill: { } skill } && Player.playerStatus.sp < Player.CalcSkillCost(skill.consume_skill_point))
            TellOfMissingSp();
        if (is_not_exec_lobby && !isArranging)
            InformTextWindow.ShowText(StringTable.GetStringTable(StringTable.TableData.ExecLobbySkillsUI2), isDuplicationCheck: true);
    }

    // Tells the player that the character has too little mana (SP) for a skill, but only once a minute, because players press skills often
    // in a fight.
    void TellOfMissingSp()
    {
        var tables = GlobalResources.instance;
        var drinks = tables.constData.autoSpPotionItemNos;
        var owned = Bar.FindHiddenItem(new HashSet<int>([.. drinks, .. tables.constData.autoHpSpPotionItemNos]))?.element;
        if (Clock.Now < nextWordOfSp || (owned ?? tables.itemData.Find(drinks[0])) is not { } drink)
            return;
        nextWordOfSp = Clock.Now + SilenceOfSp;
        InformTextWindow.ShowText(string.Format(owned is null ? StringTable.NotEnoughSp : StringTable.SpDrinkInBag, skillItemElement?.fullName, drink.jpName));
    }

    public void ButtonReleaseExec()
    {
        isPressing = false;
        ChargeEffectReset();
    }

    /// <summary>Cancels the current press, so that it has no effect.</summary>
    public void ButtonCancel()
    {
        if (!isPressing)
            return;
        isPressing = false;
        pressCancel = true;
        ChargeEffectReset();
        m_TouchStartTime = 0;
    }
}
