namespace Config;

public class UIConfig : ConfigBase
{
    public enum NameDispType { None, Nobody, Party, All }

    public bool dispEmotionIcon, dispHomeReturnIcon, dispQuestListIcon, dispPartyRecruitPanel, dispGuideLine, dispOwnHpBar, dispOwnIcon;
    public NameDispType dispOpcName;
    public bool damageElementColor, damageAbbreviationShow, damageShrinkingAnim, expHeadPalenShow, isStatusShowDiffMode;

    protected override void Fields(SettingRows rows)
    {
        rows.Flag(ref dispEmotionIcon, "OptionControlEmotionShortcutIconEnable", true);
        rows.Flag(ref dispHomeReturnIcon, "OptionControlHomeReturnIconEnable", true);
        rows.Flag(ref dispQuestListIcon, "OptionControlQuestAcceptIconEnable", true);
        rows.Flag(ref dispPartyRecruitPanel, "OptionControlPartyBarEnable", true);
        rows.Flag(ref dispGuideLine, "OptionControlGuideLineDipsEnable", true);
        rows.Flag(ref dispOwnHpBar, "OptionControlMyLifeBarAndNameEnable", true);
        rows.Flag(ref dispOwnIcon, "OptionControlLifeBarIconEnbale", true);
        rows.Choice(ref dispOpcName, "OptionGraphicName", NameDispType.All);
        rows.Flag(ref damageElementColor, "OptionGraphicDamageElementColor", true);
        rows.Flag(ref damageAbbreviationShow, "OptionGraphicDamageAbbreviationShow", true);
        rows.Flag(ref damageShrinkingAnim, "OptionGraphicDamageShrinkingAnim", true);
        rows.Flag(ref expHeadPalenShow, "OptionGraphicExpHeadPalenShow", false);
        rows.Flag(ref isStatusShowDiffMode, "IsStatusShowDiffMode", true);
    }
}
