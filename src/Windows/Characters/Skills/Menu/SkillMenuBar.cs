using SystemExtension.GameNumber;
using static SkillItemElement;
using static StringTable;
using static StringTable.TableData;

/// <summary>Row for a skill, in a list or above the skill's description. Above a description it also shows the price of each use.</summary>
public sealed class SkillMenuBar : ButtonControlBase<SkillMenuBar>
{
    /// <summary>Colour for skills that can be learned now. Others are red or grey.</summary>
    const string WithinReach = "#12625D";

    public static readonly string resourcePath = "GELM/SkillMenu/SkillMenuBar";

    [Bound] Color _learnedColor = UIUtil.DefaultAvailableColor, _unlearnedColor = UIUtil.DefaultUnavailableColor, _unlearnedIconColor = UIUtil.DefaultUnavailableColor;

    [field: Bound] public LayoutRect iconRoot { get; } = null!;
    [field: Bound] public LayoutRect skillBoostIconRoot { get; } = null!;
    [field: Bound] public Text titleLabel { get; } = null!;

    public ItemIcon icon => field ??= iconRoot.Object.GetBelow<ItemIcon>() ?? ItemIcon.Create(iconRoot.Object);
    public SkillItemElement? element { get; set; }
    public SkillBoostIcon? boostIcon { get; set; }

    public static SkillMenuBar Create(SceneObject parent) => UIUtil.CreateUI<SkillMenuBar>(resourcePath, parent);

    /// <summary>Creates a row that cannot be chosen and fills its parent.</summary>
    public static SkillMenuBar CreateDetail(SceneObject parent)
    {
        var bar = Create(parent);
        bar.Object.Rect.Fill();
        bar.button.Enabled = false;
        bar.Get<Image>()!.Enabled = false;
        return bar;
    }

    /// <summary>Shows a skill in a list: grey until it is learned, and marked if it is only planned.</summary>
    public void SetElement_List(SkillItemElement? itemElement, bool isLearn, bool isSimulate)
    {
        element = itemElement;
        ShowIcon();
        titleLabel.Value = itemElement is null ? "" : Compose(() => itemElement.fullName + (isSimulate ? GetStringTable(SkillDetailUI70) : ""));
        titleLabel.Color = isLearn ? _learnedColor : _unlearnedColor;
        icon.SetColor(isLearn ? UIUtil.DefaultAvailableColor : _unlearnedIconColor);
        ShowBoost(isLearn && itemElement is { trigger: SkillTrigger.SKILL_BOOST } && PlayerController.inst.skillBoostState == SKILLBOOST_STATE.VALID);
    }

    public void SetElement_Detail(SkillItemElement? itemElement)
    {
        element = itemElement;
        ShowIcon();
        titleLabel.Value = itemElement is null ? "" : Compose(() => itemElement.fullName + CostOfUse(itemElement));
    }

    /// <summary>
    /// Adds the price of the next level (or of the first, if the skill is not learned), and the character level that it requires.
    /// </summary>
    public void AddNextSkillInfo(bool isLearn, long possessionJExp, int playerLv)
    {
        if (element is not { IsDefaultSKill: false } skill)
            return;
        var next = isLearn ? GlobalResources.instance.skillItemData.FindNextLevelSkill(skill).MinBy(level => level.costPoint) : skill;
        if (next is null)
        {
            titleLabel.Value += GetStringTable(SkillDetailUI22);
            return;
        }
        // The text contains the level of the skill, its price, and the character level that it requires, in this order.
        var level = next.limitLv < 1 ? "" : $" · {GetStringTable(ThirdJobChangeUnlockMenuUI3, NeedText.Mark($"{next.limitLv}", playerLv >= next.limitLv))}";
        var price = $"{(isLearn ? $"Lv{next.skill_level}" : GetStringTable(SkillLevelUpUI2))}: "
            + NeedText.Mark($"{next.costPoint:#,0}", possessionJExp >= next.costPoint).Named(GameConstants.jexpPrefix) + level;
        titleLabel.Value += playerLv >= next.limitLv && possessionJExp >= next.costPoint ? $"<color={WithinReach}>{price}</color>" : price;
    }

    void ShowIcon()
    {
        if (element is null)
            icon.SetNonItemIcon();
        else
            icon.SetSkillIcon(element);
    }

    void ShowBoost(bool isOn)
    {
        if (isOn && !boostIcon.Exists())
            boostIcon = SkillBoostIcon.Create(skillBoostIconRoot.Object, SkillBoostIcon.ElementType.SkillBoost, fitParent: true);
        else if (!isOn && boostIcon.Exists())
        {
            boostIcon.Object.Destroy();
            boostIcon = null;
        }
    }

    /// <summary>Price of each use. If it is different for the player's character, that value follows in brackets.</summary>
    static string CostOfUse(SkillItemElement item)
    {
        if (item.trigger is not (SkillTrigger.ACTIVE or SkillTrigger.AVATAR_SET)
            || GlobalResources.instance.skillData.Find(item.charge0_normal_skill_id) is not { } skill)
            return "";
        var text = "";
        if (skill.consume_skill_point > 0)
        {
            var usual = skill.consume_skill_point;
            var own = PlayerController.inst.CalcSkillCost(skill.consume_skill_point);
            text = $"\n{GetStringTable(SkillMenuUI3, own == usual ? $"{usual}" : $"{usual}(<color={(own < usual ? "cyan" : "red")}>{own}</color>)")}";
        }
        return skill.consume_jobexp >= 1 ? $"{text}\n{GetStringTable(SkillMenuUI6, skill.consume_jobexp)}" : text;
    }
}
