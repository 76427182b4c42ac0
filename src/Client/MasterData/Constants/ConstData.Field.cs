// What a field shows, and how long somebody stays invincible who arrives or revives.
public sealed partial class ConstData
{
    public float playerRunSpeedBase => GetValue(GameConstants.PLAYER_RUN_SPEED_BASE, 4.9f);
    public float damageScale_Normal_Hight => GetValue("DamageScaleHight", 3f);
    public float damageScale_Critical_Hight => GetValue("DamageScaleHight", index: 1, damageScale_Normal_Hight);
    public float damageScale_Normal_Medium => GetValue("DamageScaleMedium", 2.16f);
    public float damageScale_Critical_Medium => GetValue("DamageScaleMedium", index: 1, damageScale_Normal_Medium);
    public float damageScale_Normal_Low => GetValue("DamageScaleLow", 1.62f);
    public float damageScale_Critical_Low => GetValue("DamageScaleLow", index: 1, damageScale_Normal_Low);
    public float damageMoveLength => GetValue("DamageMoveLength", 400f);
    public float dropExpStayTime => GetValue("DropExpStayTime", 1f);
    public float dropExpCollectTime => GetValue("DropExpCollectTime", 1f);
    public float pagedMessageAutoStepTime => GetValue("PagedMessageAutoStepTime", 5f);
    public float portalTouchInterval => GetValue("ClientConst_PortalTouchInterval", 5f);
    public int fieldAppropriateLevelThreshold => GetValue("FieldAppropriateLevelThreshold", 5);
    public bool eachFieldReviveMode => GetValue("EachFieldReviveMode", false);
    public float invincibleFieldIn => GetValue("InvincibleTimeFieldIn", 5f);
    public float invincibleRevive => GetValue("InvincibleTimeRevive", 5f);
    public float invinciblePvpFieldIn => GetValue("PvFieldInInvincibleTime", invincibleFieldIn);
    public float invinciblePvpRevive => GetValue("PvInvincibleTime", invincibleRevive);
    public float invincibleSiegeFieldIn => GetValue("SiegeStartInvincibleTime", invincibleFieldIn);
    public float invincibleSiegeRevive => GetValue("SiegeReviveInvincibleTime", invincibleRevive);
    public float invincibleDungeonFieldIn => GetValue("DungeonInvincibleTimeFieldIn", invincibleFieldIn);
    public float invincibleDungeonRevive => GetValue("DungeonInvincibleTimeRevive", invincibleRevive);
    public bool enableSummonMobHitType2 => GetValue("EnableSummonMobHitType2", false);
    public bool enableCameraDistanceConfig => GetValue("EnableCameraDistanceConfig", false);
    public ConstElement? defaultCameraDistanceShort => Find("DefaultCameraDistanceShort");
    public float defaultCameraDistanceShortMin => FromRow(defaultCameraDistanceShort, 0, 3f);
    public float defaultCameraDistanceShortMax => FromRow(defaultCameraDistanceShort, 1, 13f);
    public ConstElement? defaultCameraDistanceLong => Find("DefaultCameraDistanceLong");
    public float defaultCameraDistanceLongMin => enableCameraDistanceConfig ? FromRow(defaultCameraDistanceLong, 0, 3f) : defaultCameraDistanceShortMin;
    public float defaultCameraDistanceLongMax => enableCameraDistanceConfig ? FromRow(defaultCameraDistanceLong, 1, 20f) : defaultCameraDistanceShortMax;
    public bool enablePipMode => GetValue("EnablePipMode", true);
    public bool enableStatusActivePassiveDiff => GetValue("EnableStatusActivePassiveDiff", false);
    public bool enableDamageCalcV2 => GetValue("EnableDamageCalcV2", false);
}
