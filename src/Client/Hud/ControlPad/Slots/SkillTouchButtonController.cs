/// <summary>
/// A slot of the shortcut bar: its content, whether the content can be used now, and its charge and cool-down. An on-screen button shows
/// the slot.
/// </summary>
public sealed partial class SkillTouchButtonController(byte priority)
{
    /// <summary>Raised with the kind of the new content and the content itself.</summary>
    public GameEvent<ShortcutKind, object?> onInitialized { get; } = new();
    public GameEvent<bool> onUseableChanged { get; } = new();

    /// <summary>Raised when the number on the button changes; an empty string hides it.</summary>
    public GameEvent<string> onButtonIndexChanged { get; } = new();
    public GameEvent<string> onEquipSetIndexChanged { get; } = new();
    public GameEvent<string> onItemCountChanged { get; } = new();

    /// <summary>Number of the slot on its page, from 1.</summary>
    public byte priority { get; } = priority;

    public ShortcutKind kind { get; private set; }
    public SkillInstance? skillInstance { get; private set; }
    public SkillItemElement? skillItemElement { get; private set; }
    public ItemInstance? itemInstance { get; private set; }
    public EmotionElement? emotionElement { get; private set; }

    static PlayerController Player => PlayerController.inst;
    static ShortCutManager Bar => ShortCutManager.m_inst!;

    /// <summary>Connects an on-screen button, which then shows the slot and reports presses to it.</summary>
    public void RegistEvent(SkillTouchButton button)
    {
        button.ButtonDownExecEvent += ButtonPushExec;
        button.ButtonUpExecEvent += ButtonReleaseExec;
        button.ButtonCancelExecEvent += ButtonCancel;
        onInitialized.Add(button.Initialized);
        onUseableChanged.Add(button.SetUse);
        onChargeEnableChanged.Add(button.SetChargeEnable);
        onChargeTimeChanged.Add(button.SetChargeTime);
        onCoolEnableChanged.Add(button.SetCoolTimeEnable);
        onCoolTimeChanged.Add(button.SetCoolTime);
        onCoolTimeFinished.Add(button.StartCoolTimeDoneEffect);
        onSkillBoostEnableChanged.Add(button.SetSkillBoostEnable);
        onButtonIndexChanged.Add(button.SetButtonIndex);
        onEquipSetIndexChanged.Add(button.SetChangeSetIndex);
        onItemCountChanged.Add(button.SetItemCount);
        ShowAgain();
    }

    public void UnRegistEvent(SkillTouchButton button)
    {
        button.ButtonDownExecEvent -= ButtonPushExec;
        button.ButtonUpExecEvent -= ButtonReleaseExec;
        button.ButtonCancelExecEvent -= ButtonCancel;
        onInitialized.Remove(button.Initialized);
        onUseableChanged.Remove(button.SetUse);
        onChargeEnableChanged.Remove(button.SetChargeEnable);
        onChargeTimeChanged.Remove(button.SetChargeTime);
        onCoolEnableChanged.Remove(button.SetCoolTimeEnable);
        onCoolTimeChanged.Remove(button.SetCoolTime);
        onCoolTimeFinished.Remove(button.StartCoolTimeDoneEffect);
        onSkillBoostEnableChanged.Remove(button.SetSkillBoostEnable);
        onButtonIndexChanged.Remove(button.SetButtonIndex);
        onEquipSetIndexChanged.Remove(button.SetChangeSetIndex);
        onItemCountChanged.Remove(button.SetItemCount);
    }

    public void Update()
    {
        if (!Player.Exists())
            return;
        CheckRemoveChargeEffect();
        if (Player.isDead)
        {
            isPressing = false;
            pressCancel = true;
            return;
        }
        ShortCutUpdate();
        if (kind is ShortcutKind.Attack)
            WeaponUpdate();
        if (kind is ShortcutKind.SkillBoost)
            UpdateSkillBoostFrameExec();
        if (kind is ShortcutKind.Skill or ShortcutKind.Item or ShortcutKind.Step or ShortcutKind.Mount or ShortcutKind.SkillBoost)
            CoolTimeUpdate();
        if (kind is ShortcutKind.Item)
            OfferHelp();
        if (kind is ShortcutKind.Skill)
            ChargeTimeUpdate();
        if (forceNotUseSkillTime > 0)
            SetForceNotUseSkill(forceNotUseSkillTime - (float)Clock.Delta);
        if (!isPressing && chargeEffect.Exists())
            ChargeEffectReset();
    }
}
