// Constants for auto-play and the potions that it uses.
public sealed partial class ConstData
{
    public float autoPlayUpdateInterval => GetValue("ClientConst_AutoPlayUpdateInterval", 100f);
    public int autoPlayHpRecoverThreshold => GetValue("ClientConst_AutoPlayHpRecoverThreshold", 50);
    public int autoPlaySpRecoverThreshold => GetValue("ClientConst_AutoPlaySpRecoverThreshold", 50);
    /// <summary>Auto-play only fights monsters that are at most this many levels above the player.</summary>
    public int autoPlayLevelsAbove => GetValue("AutoPlayLevelsAbove", 2);

    public int autoPlayAllyCheckRange => GetValue("ClientConst_AutoPlayAllyCheckRange", 10);
    public int allyApproachDistanceKey => GetValue("ClientConst_AutoPlayAllyApproachRange", 5);
    public int defenseTargetCheckDistance => GetValue("DefenseTargetCheckDistance", 20);
    public int defenseMainMobSearchDistance => GetValue("DefenseMainMobSearchDistance", 25);
    public int defenseSubMobSearchDistance => GetValue("DefenseSubMobSearchDistance", 15);
    public float defenseSupportCountRatio => GetValue("DefenseSupportCountRatio", 0.5f);
    public bool enableDefenseAuto => GetValue("EnableDefenseAuto", false);
    public bool isAbolitionAutoExtend => GetValue("AbolitionAutoExtend", false);
    public int[] autoHpPotionItemNos => Numbers("AutoHpPotionItemNos", "1010027,1010058");
    public int[] autoSpPotionItemNos => Numbers("AutoSpPotionItemNos", "1010028,1010059");
    public int[] autoHpSpPotionItemNos => Numbers("AutoHpSpPotionItemNos", "1010029,1010060");
    public int[] autoHpDefaultPotionItemNos => Numbers("AutoHpDefaultPotionItemNos", "", StringSplitOptions.RemoveEmptyEntries);
    public int[] autoSpDefaultPotionItemNos => Numbers("AutoSpDefaultPotionItemNos", "", StringSplitOptions.RemoveEmptyEntries);
    public int[] autoHpSpDefaultPotionItemNos => Numbers("AutoHpSpDefaultPotionItemNos", "", StringSplitOptions.RemoveEmptyEntries);
    public int autoHpDefaultPotionUseThreshold => GetValue("AutoHpDefaultPotionUseThreshold", 50);
    public int autoSpDefaultPotionUseThreshold => GetValue("AutoSpDefaultPotionUseThreshold", 50);
    public int[] autoExtendItemNos => Numbers("AutoExtendItemNos", "900000490", StringSplitOptions.RemoveEmptyEntries);
    public int[] autoRevivalItemNos => Numbers("AutoRevivalItemNos", "101010018,101010017", StringSplitOptions.RemoveEmptyEntries);

    public float autoPlayVoidanceWaitTime => GetValue("AutoPlayVoidanceWaitTime", 0.03f);
    public float autoPlayMoveBreakTime => GetValue("AutoPlayMoveBreakTime", PlayerWay.Patience);
    public float autoPlayNodeMoveStopDistance => GetValue("AutoPlayNodeMoveStopDistance", PlayerWay.CornerDistance);
    public float autoPlayStopPortalDistance => GetValue("AutoPlayStopPortalDistance", 3f);
    public float autoPlayPortalTurnBackDistance => GetValue("AutoPlayPortalTurnBackDistance", 3f);
    /// <summary>Number of attempts after which a portal counts as closed for the character.</summary>
    public int autoPlayPortalTurnBackCount => GetValue("AutoPlayPortalTurnBackCount", 3);
    public float autoPlayAllyLotterySelectThreshold => GetValue("AutoPlayAllyLotterySelectThreshold", 0.3f);
    public float autoPlayUpdateAttackMoveInterval => GetValue("AutoPlayUpdateAttackMoveInteval", 0.25f);
    /// <summary>
    /// Whether auto-play may use a skill on a nearer monster instead of its current target. If null, each step (node) of auto-play has its
    /// own setting for this.
    /// </summary>
    public bool? autoPlaySkillSwapTargetMonster => GetValueTry<bool>("AutoPlaySkillSwapTargetMonster");
    public float autoPlaySwapTargetRange => GetValue("AutoPlaySwapTargetRange", 1f);
    public float autoPlaySwapTargetDistanceDiff => GetValue("AutoPlaySwapTargetDistanceDiff", 10f);
    public float autoPlayIgnoreTargetHeight => GetValue("ClientConst_AutoPlayIgnoreTargetHeight", 2f);
    /// <summary>
    /// Width in degrees of the cone around the character's direction in which a target must stand before auto-play uses a skill; 0 for any
    /// direction.
    /// </summary>
    public float autoPlayConsumeSkillAngle => GetValue("AutoPlayConsumeSkillAngle", 90f);
    public float autoPlayConsumeSkillAngleOffset => GetValue("AutoPlayConsumeSkillAngleOffset", 1.5f);
    public float autoPlayRangedTypeMinDistance => GetValue("AutoPlayRangedTypeMinDistance", 0f);
    public float autoPlayRangedTypeMaxDistance => GetValue("AutoPlayRangedTypeMaxDistance", 5f);
    public float autoPlayMeleeTypeMinDistance => GetValue("AutoPlayMeleeTypeMinDistance", 0f);
    public float autoPlayMeleeTypeMaxDistance => GetValue("AutoPlayMeleeTypeMaxDistance", 1f);
    public float autoGuidePauseTime => GetValue("AutoGuidePauseTime", 0.5f);
    public float autoGuideConsumeSkillInterval => GetValue("AutoGuideConsumeSkillInterval", 5f);
    public int autoGuideHomeReturnWaitSec => GetValue("AutoGuideHomeReturnWaitSec", 5);
    public int autoGuideGuidelineRetryMax => GetValue("AutoGuideGuidelineRetryMax", 3);
    /// <summary>Whether auto-play travels between maps by ferry (1) or walks (0).</summary>
    public int autoGuideDefaultViaTransport => GetValue("AutoGuideDefaultViaTransport", 1);
}
