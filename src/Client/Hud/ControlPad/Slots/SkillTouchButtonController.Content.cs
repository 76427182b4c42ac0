using static ShortcutKind;

// Content of a slot: a skill, an item, a gesture or an action.
public partial class SkillTouchButtonController
{
    /// <summary>Identifier of the skill that switches between the saved equipment sets.</summary>
    const string ChangeSet = "CHANGESET";

    string _label = "";
    SkillItemElement? attack;

    /// <summary>Empties this slot of the shortcut bar.</summary>
    public void ShortCutSet()
    {
        Take(Non, null);
        ShortCutUpdate();
    }

    public void ButtonReset() => ShortCutSet();

    /// <summary>
    /// Puts an item into the slot. When the item is used up, it stays in the slot in pale colours until the player has more of it.
    /// </summary>
    public void ShortCutSet(ItemInstance? in_info)
    {
        if (in_info is null)
        {
            ShortCutSet();
            return;
        }
        Take(Item, in_info, in_info.CoolStartTime, in_info.CoolEndTime);
        ShowAmount();
        isRecoveryInvalid = Bar.IsRecoveryInvalidField && in_info.element.itemsubKind == ItemElement.NewItemSubKind.RECOVERY
            || SceneManager.inst.currentField is not { heal_item_use: true };
        ShortCutUpdate();
    }

    public void ShortCutSet(SkillInstance? in_skill, string in_textureName, double sTime, double eTime, float forceNotUseSkillTime)
    {
        if (in_skill is null)
        {
            ShortCutSet();
            return;
        }
        Take(Skill, in_skill, sTime, eTime);
        SetForceNotUseSkill(forceNotUseSkillTime);
        forbidGMSkill = GlobalResources.instance.skillTreeNodeList.FindBySkillItemNo(in_skill.SkillItemNo)?.jobNo == ShortCutManager.GM_JOB_ID && !CommonApi.isLastAuthGm;
        ShortCutUpdate();
    }

    public void ShortCutSet(EmotionElement? in_emotionEle)
    {
        Take(in_emotionEle is null ? Non : Emotion, in_emotionEle);
        ShortCutUpdate();
    }

    /// <summary>Puts an action that every character has, such as jumping, into the slot.</summary>
    public void ShortCutSet(ShortcutKind kind, SkillItemElement ele)
    {
        var (start, end) = kind switch
        {
            Step => (Player.StepCoolStartTime, Player.StepCoolEndTime),
            Mount => (Player.mountCoolStartTime, Player.mountCoolEndTime),
            ShortcutKind.SkillBoost when Player.skillBoostState == SKILLBOOST_STATE.COOL_TIME => (Player.GetCoolStartTime(), Player.GetCoolEndTime()),
            _ => (0, 0),
        };
        Take(kind, ele, start, end);
        if (kind == Step)
            skillInstance = new(ele);
        SetSkillBoostEnable(Player.isSkillBoost);
        ShortCutUpdate();
    }

    /// <summary>Shows the remaining number of the item, even if it is 0.</summary>
    public void ShowAmount() => DispNumberSet($"{itemInstance!.amount}");

    /// <summary>
    /// Shows a number on the button: the slot's number while the player arranges the shortcut bar, otherwise the number for the content,
    /// such as the amount of an item.
    /// </summary>
    public void DispNumberSet(string itemNum)
    {
        _label = itemNum;
        if (UIManager.inst.isShortcutRegist)
            onButtonIndexChanged.Raise($"{priority}");
        else if (skillItemElement?.charge0_normal_skill_id == ChangeSet)
            onEquipSetIndexChanged.Raise($"{Player.useEquipSetNo}");
        else
            onItemCountChanged.Raise(itemNum);
    }

    void Take(ShortcutKind kind, object? content, double coolStart = 0, double coolEnd = 0)
    {
        this.kind = kind;
        // Keeps the start time of a skill that is being charged. The shortcut bar is filled again whenever the player finds an item, and
        // this must not restart the charging.
        if (!isPressing || content != skillInstance)
            m_TouchStartTime = Clock.Now;
        skillInstance = content as SkillInstance;
        itemInstance = content as ItemInstance;
        emotionElement = content as EmotionElement;
        skillItemElement = content as SkillItemElement ?? skillInstance?.skillitem;
        (UseCheck, SealedCheck) = TestsOf(kind, skillItemElement);
        forbidGMSkill = false;
        isRecoveryInvalid = false;
        ResetForceNotUseSkill();
        ShowContent();
        SetCoolTime(coolStart, coolEnd, forceSet: true);
        CoolTimeUpdate();
        SetSkillBoostEnable(false);
        DispNumberSet("");
    }

    // Raises all events again for a newly created button, which has missed the earlier ones.
    void ShowAgain()
    {
        ShowContent();
        SetCoolTime(m_CoolStartTime, m_CoolEndTime, forceSet: true);
        onChargeEnableChanged.Raise(false);
        onSkillBoostEnableChanged.Raise(isBoost);
        DispNumberSet(_label);
    }

    void ShowContent()
    {
        if (kind == Attack)
            attack = WeaponAttack;
        onInitialized.Raise(kind, kind switch
        {
            Skill => skillInstance,
            Item => itemInstance,
            Emotion => emotionElement,
            Attack => attack ?? skillItemElement,
            _ => skillItemElement,
        });
    }

    // Updates the icon of the normal attack, which depends on the current weapon.
    void WeaponUpdate()
    {
        if (attack != WeaponAttack)
            ShowAgain();
    }

    static SkillItemElement? WeaponAttack => Player?.DefaultAttackSkill?.skillitem;
}
