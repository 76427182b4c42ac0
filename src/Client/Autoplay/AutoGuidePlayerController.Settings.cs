using static Morvik.AutoGuide.ParameterType;

namespace Morvik.AutoGuide;

// What the player has set for auto-play.
public partial class AutoGuidePlayerController
{
    public override void RefreshGlobalParameters()
    {
        base.RefreshGlobalParameters();
        var (settings, constants) = (SceneManager.inst.autoPlayConfig, GlobalResources.instance.constData);
        GlobalParameter.Set(IsAllCouseType, PayingCourseInfo.IsCouseType_All_(AccountInfo.inst.user_course_types));
        GlobalParameter.Set(EnableAllyCoop, settings.enableAllyCoop);
        GlobalParameter.Set(EnableAllyCoopType, Morvik.CommonUtil.GetAutoPlayAllyCoopType());
        GlobalParameter.Set(IsUsePotion, settings.isUsePotionInBag);
        GlobalParameter.Set(AutoHpPotionThreshold, settings.useHpPotionThreshold);
        GlobalParameter.Set(AutoSpPotionThreshold, settings.useSpPotionThreshold);
        GlobalParameter.Set(EnableShortcutAutoChange, settings.enableShortcutAutoChange && (constants.isAbolitionAutoExtend || GameSystem.inst.isExtendAuto));
        GlobalParameter.Set(AllySearchRange, settings.allyCheckDistance);
        GlobalParameter.Set(AllyApproachRange, settings.allyApproachDistance);
        GlobalParameter.Set(DefenseTargetSearchRange, settings.defenseTargetCheckDistance);
        GlobalParameter.Set(DefenseMainMosterSearchRange, constants.defenseMainMobSearchDistance);
        GlobalParameter.Set(DefenseSubMosterSearchRange, constants.defenseSubMobSearchDistance);
    }
}
