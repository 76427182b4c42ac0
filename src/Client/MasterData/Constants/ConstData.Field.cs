// Constants for fields: speeds, damage numbers, cameras, and the time for which characters are invincible after they arrive or revive.
public sealed partial class ConstData
{
    public float playerRunSpeedBase => GetValue("PlayerRunSpeedBase", 4.9f);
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
    public float defaultCameraDistanceShortMin => GetFilled("DefaultCameraDistanceShort", 0, 3f);
    public float defaultCameraDistanceShortMax => GetFilled("DefaultCameraDistanceShort", 1, 13f);
    public ConstElement? defaultCameraDistanceLong => Find("DefaultCameraDistanceLong");
    float cameraDistanceLongMin => GetFilled("DefaultCameraDistanceLong", 0, 3f);
    float cameraDistanceLongMax => GetFilled("DefaultCameraDistanceLong", 1, 20f);
    public float defaultCameraDistanceLongMin => enableCameraDistanceConfig ? cameraDistanceLongMin : defaultCameraDistanceShortMin;
    public float defaultCameraDistanceLongMax => enableCameraDistanceConfig ? cameraDistanceLongMax : defaultCameraDistanceShortMax;
    public bool enablePipMode => GetValue("EnablePipMode", true);
    public bool enableStatusActivePassiveDiff => GetValue("EnableStatusActivePassiveDiff", false);
    public bool enableDamageCalcV2 => GetValue("EnableDamageCalcV2", false);

    public float playerWalkSpeedBase => GetValue("PlayerWalkSpeedBase", 2f);
    /// <summary>
    /// Field and entrance where the game continues after the tutorial. If not set, it is the first entrance of the field.
    /// </summary>
    public ConstElement? tutorialAfterField => Rows("TutorialAfterField", typeof(int), typeof(int)).FirstOrDefault();
    /// <summary>Entrances to which players return after duels and dungeons.</summary>
    public byte entranceReturnPointPvp => GetValue<byte>("EntranceReturnPointPvp", index: 1, 2);
    public byte entranceReturnPointDungeon => GetValue<byte>("EntranceReturnPointDungeon", index: 1, 3);
    public int homeReturnWaitSec => GetValue("HomeReturnWaitSec", 5);
    /// <summary>Fields in which the usual rules of travel do not hold.</summary>
    public int[] nonRuleMaps => Column("NonRuleMap");
    /// <summary>Fields of the tutorial, where no lobby is shown.</summary>
    public string[] notDispLobbyFieldNos => Texts("NotDispLobbyFieldNo", "", typeof(int[]));
    /// <summary>People who serve only players who have an account with the game's makers.</summary>
    public string[] needDravonoAccountNpcs => Texts("NeedDravonoAccountNPC", "", typeof(int[]));
    /// <summary>Item that opens the list of travel destinations.</summary>
    public int mainTowerTransportItemNo => GetValue("MainTowerTransportItemNo", 0);

    /// <summary>
    /// Seconds in which fallen players choose how to revive: usually, in fields without revival, and in fights between players.
    /// </summary>
    public int deathWaitSec => GetValue("DeathWaitSec", 180);
    public int notReviveDeathWaitSec => GetValue("NotReviveDeathWaitSec", 10);
    public int pvDeathWaitSec => GetValue("PVDeathWaitSec", 10);
    /// <summary>Revival item that is offered to fallen players who have none.</summary>
    public int revivalItemNo => GetValue("RevivalItemNo", 0);

    /// <summary>Seconds for getting on a mount, for getting off, and before the player can ride again.</summary>
    public float mountDelay => GetValue("MountDelay", 1f);
    public float unmountDelay => GetValue("MountDelay", index: 1, 1f);
    public float mountCoolTime => GetValue("MountDelay", index: 2, 60f);

    /// <summary>
    /// Fights between players: the number of other characters shown, and their distance in metres, each for fighters and for spectators.
    /// </summary>
    public int maxPvpPersonNum => GetValue("MaxPvpPersonNum", 20);
    public int maxPvpWatchPersonNum => GetValue("MaxPvpWatchPersonNum", 20);
    public float maxPvpDistance => GetValue("MaxPvpDistance", 40f);
    public float maxPvpWatchDistance => GetValue("MaxPvpWatchDistance", 80f);
    public float shadowDrawDistance => GetValue("ShadowDrawDistance", 20f);
    /// <summary>Distance in metres within which the server reports other characters, in fields for a small group.</summary>
    public float maxInstanceDistance => GetValue("MaxInstanceDistance", 60f);
    /// <summary>Distance in metres up to which skills of other characters are checked for hits; below 0 there is no limit.</summary>
    public float skillEffectiveMaxRange => GetValue("SkillEffectiveMaxRange", -1f);

    /// <summary>Angles of the fixed camera, which never turns.</summary>
    public Vector3 quarterViewAngle =>
        new(GetValue("QuarterViewAngle", 30f), GetValue("QuarterViewAngle", index: 1, 130f), GetValue("QuarterViewAngle", index: 2, 0f));
    /// <summary>Strength of the camera's shaking for each choice in the settings.</summary>
    public float[] cameraShakeScales =>
        [GetValue("CameraShakeScale", 1f), GetValue("CameraShakeScale", index: 1, 2f), GetValue("CameraShakeScale", index: 2, 3f)];
    public float skillCameraZoomMin => GetValue("SkillCamera_ZoomMin", 2.5f);
    public float skillCameraZoomReturnTime => GetValue("SkillCamera_ZoomReturnTime", 0.2f);
    public float skillCameraFadeTime => GetValue("SkillCamera_FadeTime", 0.5f);
    /// <summary>Camera for skill effects that it follows: its distance in metres, and the angle at which it looks down.</summary>
    public float effectCameraZoomMin => GetValue("EffectCameraAttach_ZoomMin", 0f);
    public float effectCameraZoomMax => GetValue("EffectCameraAttach_ZoomMax", 0f);
    public float effectCameraDipMin => GetValue("EffectCameraAttach_DipMin", 0f);
    public float effectCameraDipMax => GetValue("EffectCameraAttach_DipMax", 0f);
}
