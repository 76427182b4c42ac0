// Constants for maps: speeds, damage numbers, cameras, and the time for which characters are invincible after they arrive or revive.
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
    /// Map and entrance at which the game continues after the tutorial. If no entrance is given, it is the first one of the map.
    /// </summary>
    public ConstElement? tutorialAfterField => Rows("TutorialAfterField", typeof(int), typeof(int)).FirstOrDefault();
    /// <summary>Numbers of the entrances at which players arrive when they return from duels and from dungeons.</summary>
    public byte entranceReturnPointPvp => GetValue<byte>("EntranceReturnPointPvp", index: 1, 2);
    public byte entranceReturnPointDungeon => GetValue<byte>("EntranceReturnPointDungeon", index: 1, 3);
    public int homeReturnWaitSec => GetValue("HomeReturnWaitSec", 5);
    /// <summary>IDs of the maps on which all players can attack each other at any time, without teams.</summary>
    public int[] nonRuleMaps => Column("NonRuleMap");
    /// <summary>IDs of the tutorial's maps, on which no lobby is shown.</summary>
    public string[] notDispLobbyFieldNos => Texts("NotDispLobbyFieldNo", "", typeof(int[]));
    /// <summary>IDs of the NPCs that serve only players who have an account with the game's makers.</summary>
    public string[] needDravonoAccountNpcs => Texts("NeedDravonoAccountNPC", "", typeof(int[]));
    /// <summary>ID of the item that opens the list of travel destinations.</summary>
    public int mainTowerTransportItemNo => GetValue("MainTowerTransportItemNo", 0);

    /// <summary>Seconds that dead players have to choose how to revive: usually, on maps without revival, and in PvP battles.</summary>
    public int deathWaitSec => GetValue("DeathWaitSec", 180);
    public int notReviveDeathWaitSec => GetValue("NotReviveDeathWaitSec", 10);
    public int pvDeathWaitSec => GetValue("PVDeathWaitSec", 10);
    /// <summary>ID of the revival item that is offered to dead players who have none.</summary>
    public int revivalItemNo => GetValue("RevivalItemNo", 0);

    /// <summary>Seconds that mounting takes, that dismounting takes, and that the player must wait before riding again.</summary>
    public float mountDelay => GetValue("MountDelay", 1f);
    public float unmountDelay => GetValue("MountDelay", index: 1, 1f);
    public float mountCoolTime => GetValue("MountDelay", index: 2, 60f);

    /// <summary>
    /// PvP battles: the number of other characters that are shown, and the distance in metres up to which they are shown, each for fighters
    /// and for spectators.
    /// </summary>
    public int maxPvpPersonNum => GetValue("MaxPvpPersonNum", 20);
    public int maxPvpWatchPersonNum => GetValue("MaxPvpWatchPersonNum", 20);
    public float maxPvpDistance => GetValue("MaxPvpDistance", 40f);
    public float maxPvpWatchDistance => GetValue("MaxPvpWatchDistance", 80f);
    public float shadowDrawDistance => GetValue("ShadowDrawDistance", 20f);
    /// <summary>Distance in metres within which the server reports other characters, on maps for a small group such as dungeons.</summary>
    public float maxInstanceDistance => GetValue("MaxInstanceDistance", 60f);
    /// <summary>Distance in metres up to which the skills of other characters are checked for hits; 0 or less for no limit.</summary>
    public float skillEffectiveMaxRange => GetValue("SkillEffectiveMaxRange", -1f);

    /// <summary>Angles of the fixed camera, which never turns.</summary>
    public Vector3 quarterViewAngle =>
        new(GetValue("QuarterViewAngle", 30f), GetValue("QuarterViewAngle", index: 1, 130f), GetValue("QuarterViewAngle", index: 2, 0f));
    /// <summary>Strength of the camera shake for each option in the settings.</summary>
    public float[] cameraShakeScales =>
        [GetValue("CameraShakeScale", 1f), GetValue("CameraShakeScale", index: 1, 2f), GetValue("CameraShakeScale", index: 2, 3f)];
    public float skillCameraZoomMin => GetValue("SkillCamera_ZoomMin", 2.5f);
    public float skillCameraZoomReturnTime => GetValue("SkillCamera_ZoomReturnTime", 0.2f);
    public float skillCameraFadeTime => GetValue("SkillCamera_FadeTime", 0.5f);
    /// <summary>
    /// Camera that follows a skill effect: its least and greatest distance in metres, and the range of angles at which it looks down.
    /// </summary>
    public float effectCameraZoomMin => GetValue("EffectCameraAttach_ZoomMin", 0f);
    public float effectCameraZoomMax => GetValue("EffectCameraAttach_ZoomMax", 0f);
    public float effectCameraDipMin => GetValue("EffectCameraAttach_DipMin", 0f);
    public float effectCameraDipMax => GetValue("EffectCameraAttach_DipMax", 0f);
}
