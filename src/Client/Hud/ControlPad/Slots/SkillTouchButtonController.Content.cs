using static ShortcutKind;

// Contents of a slot.
public partial class SkillTouchButtonController
{
    /// <summary>Identifier of the skill that switches between the saved sets of gear.</summary>
    const string ChangeSet = "CHANGESET";

    string _label = "";
    SkillItemElement? attack;

    /// <summary>Empties this slot of the bar.</summary>
    public void ShortCutSet()
    {
        Take(Non, null);
        ShortCutUpdate();
    }

    public void ButtonReset() => ShortCutSet();

    /// <summary>Puts an item into the slot. If none of it is left, it stays there in pale colours until there is more.</summary>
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

    /// <summary>Puts an action into the slot that every character has, such as jumping.</summary>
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

    /// <summary>Shows how many of the item are left, even if there are none.</summary>
    public void ShowAmount() => DispNumberSet($"{itemInstance!.amount}");

    /// <summary>Shows a number on the button: that of the slot while the player arranges the bar, otherwise that of the content.</summary>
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
        // The bar is filled again whenever the player finds an item. A skill that is being charged must not start from the beginning.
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

    // Repeats all events for a newly created button, which has missed the earlier ones.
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

    // The icon of the usual attack depends on the present weapon.
    void WeaponUpdate()
    {
        if (attack != WeaponAttack)
            ShowAgain();
    }

    static SkillItemElement? WeaponAttack => Player?.DefaultAttackSkill?.skillitem;
}
