// Constants for the client itself: layouts of tables and messages, sizes of caches, distances and intervals.
public sealed partial class ConstData
{
    public bool isCollisionLongId => GetValue("ClientConst_CollisionLongMode", false);
    public int updateCollisionFrameRate => GetValue("ClientConst_CollisionFrameRate", 60);
    public bool isAutoSkillTargetCalc => GetValue("AutoSkillTargetCalc", false);
    public bool enableStaticTutorialAction => GetValue("EnableStaticTutorialAction", true);
    public bool enableSplitItemLevelData => GetValue("EnableSplitItemLevelData", false);
    public int characterExpTableVersion => GetValue("CharacterExpTableVersion", 3);
    public int inventoryListVersion => GetValue("InventoryListVersion", 18);
    public int garageListVersion => GetValue("GarageListVersion", 18);
    public int mobDispMaxCount => GetValue("MobDispMaxCount", 25);
    public int motionGroupCashCount => GetValue("ClientConst_MotionGroupCashCount", 300);
    public int effectCashCount => GetValue("ClientConst_EffectCashCount", 300);
    public double effectParticleIgnoreDistance => GetValue("ClientConst_EffectParticleIgnoreDistance", 10);
    public int mobModelCashCount => GetValue("ClientConst_MobModelCashCount", 50);
    public int mountModelCashCount => GetValue("ClientConst_MountModelCashCount", 10);
    public float mobManagerUpdateInterval => GetValue("ClientConst_MobManagerUpdateInterval", 0f);
    public float lifebarDisplayDistance => GetValue("ClientConst_LifebarDisplayDistance", 10f);
    public float npcShowDistance => GetValue("NpcShowDistance", 999f);
    public float adjustDisplayDistanceLongRangeMonster => GetValue("ClientConst_AdjustDisplayDistanceLongRangeMonster", 100f);
    public float adjustDisplayDistanceBossMonster => GetValue("ClientConst_AdjustDisplayDistanceBossMonster", 20f);
    public float resourcesReleaseInterval => GetValue("ClientConst_ResourcesReleaseInterval", 300000f);
    public int resourcesReleaseThresholdCount => GetValue("ClientConst_ResourcesReleaseThresholdCount", 100);
    public bool ignoreAssetBundleVersion => GetValue("ClientConst_IgnoreAssetBundleVersion", false);
    public int gallerySelectTime => GetValue("ClientConst_GallerySelectTime", 180);
    public string[] dashMotionNames => Texts("ClientConst_DefaultDashMotionNames", "oh_dash,bw_b_dash,gn_r_dash,rd_b_dash,sw_b_dash");
    public int chatSendCharMax => GetValue("ClientConst_ChatSendCharMax", 60);
    public bool isUsePeudoStack => GetValue("ClientConst_UsePeudoStack", false);

    /// <summary>
    /// Number of monster species on a map up to which their effects are loaded together with the map. With more species, effects are loaded
    /// on demand.
    /// </summary>
    public int loadMonsterResourceMaxNumber => GetValue("LoadMonsterResourceMaxNumber", 0);

    /// <summary>
    /// Time limits in milliseconds that reveal a lost connection: the longest silence of the server, the longest wait for the response to a
    /// ping, and the time between two pings. A value below 1 switches a limit off.
    /// </summary>
    public int heartBeatTimeout => GetValue("HeartBeatTimeout", 20_000);
    public int pingTimeOut => GetValue("PingTimeOut", 10_000);
    public int pingSendInterval => GetValue("PingSendInterval", 5_000);
    /// <summary>Maps that disconnect players whose game stays in the background for too long, each with its limit in seconds.</summary>
    public List<ConstElement> backgroundTimeouts => Rows("BackgroundTimeoutByField", typeof(int), typeof(int));

    /// <summary>
    /// Limits for voice lines: how many play at once, how many stay in memory, the seconds after which unused ones are removed from memory,
    /// and the seconds between two checks for unused ones.
    /// </summary>
    public int maxVoicePlayCount => GetValue("MaxVoicePlayCount", 32);
    public int maxVoiceResourceCount => GetValue("MaxVoiceResourceCount", 52);
    public float voiceDeleteTime => GetValue("DeleteTime", 30f);
    public float voiceDeleteInterval => GetValue("DeleteIntervalTime", 15f);
    public byte voiceDelayBitShift => GetValue<byte>("DelayBitShift", 10);
    /// <summary>Distance in metres within which other players' voices are heard, for each choice in the settings.</summary>
    public float[] earshot => GetValue("Earshot", [10f, 10f, 10f]);
    /// <summary>Whether voices are switched on by default (above 0) or not (0).</summary>
    public int isDefaultVoicePlay => GetValue("IsDefaultVoicePlay", 0);

    public float inspectionMessageDispTime => GetValue("InspectionMessageDispTime", 3f);
    /// <summary>Pauses in seconds before and after the gestures of a character in a preview window.</summary>
    public float emotionStartTime => GetValue("EmotionStartTime", 2f);
    public float emotionEndTime => GetValue("EmotionEndTime", 2f);
    /// <summary>
    /// IDs of the gesture that takes a screenshot, of the sound that it plays, and of the gesture that changes to the next set of costumes.
    /// </summary>
    public int screenshotEmotionNo => GetValue("ScreenshotEmotionNo", 0);
    public string screenshotShutterSound => GetValue("ScreenshotShutterSound", "");
    public int avatarSetIconNumber => GetValue("AvatarSetIconNumber", 0);
}
