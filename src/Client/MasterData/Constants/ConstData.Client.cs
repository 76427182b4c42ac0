// How the client itself works: layouts of tables and messages, sizes of caches, distances and intervals.
public sealed partial class ConstData
{
    sealed partial class PropertyCache
    {
        public string[]? dashMotionNames;
    }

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
    public string[] dashMotionNames => _cache.dashMotionNames ??=
        GetValue("ClientConst_DefaultDashMotionNames", "oh_dash,bw_b_dash,gn_r_dash,rd_b_dash,sw_b_dash").Split(',', StringSplitOptions.RemoveEmptyEntries);
    public int chatSendCharMax => GetValue("ClientConst_ChatSendCharMax", 60);
    public bool isUsePeudoStack => GetValue("ClientConst_UsePeudoStack", false);
}
