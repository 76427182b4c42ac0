/// <summary>
/// All master tables. Loading replaces their records but not the tables themselves, so other code may keep references to tables. The game
/// has one set of tables, and a local server in the same process has its own.
/// </summary>
public sealed class GlobalResources
{
    /// <summary>
    /// The game's own set, whose tables LoadSystemData fills. The constructor's field scan meets
    /// this static field too. It is still null while this set is being built and holds a
    /// GlobalResources afterwards, so the scan does not take it for a table.
    /// </summary>
    public static readonly GlobalResources instance = new();

    /// <summary>
    /// Gives the tables a way back to the set they belong to, so that a table of a local server
    /// points to the server's set and not to instance. Field initializers run before this body, so
    /// the tables declared below already exist here. As reflection finds them, a new table needs no
    /// line of its own in this constructor, but it must be a public field: a property or a private
    /// field would be passed over.
    /// </summary>
    public GlobalResources()
    {
        // Without binding flags, GetFields returns only public fields, static ones as well as
        // those of the object.
        foreach (var field in typeof(GlobalResources).GetFields())
        {
            // For a static field, GetValue ignores its argument. The type test passes over null
            // and anything that is not a TableSetMember, so fields of other types can stand among
            // the tables.
            if (field.GetValue(this) is TableSetMember table)
                table.tables = this;
        }
    }

    /// <summary>Revision of the loaded tables: the first line of the revision file.</summary>
    public static string? XlsDatDateInfo { get; set; }

    /// <summary>
    /// Unlike the tables, this list is replaced as a whole: LoadSystemData assigns a new one, built
    /// by CreateServerMappingList, before it fills any table. Code that keeps a reference to the
    /// old list does not see the new servers, so read this property again after loading.
    /// LoadSystemData sets it on instance only; in another set it stays empty until other code
    /// assigns it.
    /// </summary>
    public ServerMappingInfoList serverMappingInfoList { get; set; } = [];

    /// <summary>
    /// The separate table for feature rings is used only if the caller asks for it and constData of
    /// this same set switches it on. With isFeatureRing true and enableSplitItemLevelData false,
    /// the result is still itemLevelData. Call this after constData has been loaded, and do not
    /// keep the result across a reload, because the switch may have changed. The method shares its
    /// name with the type it returns; where C# expects a type, the name means the type.
    /// </summary>
    public ItemLevelData ItemLevelData(bool isFeatureRing) =>
        isFeatureRing && constData.enableSplitItemLevelData ? itemLevelFeatureRingData : itemLevelData;

    /// <summary>
    /// Callers work with the common type and need not know which of the two tables they got. The
    /// result is the table itself, not a copy, so it shows the new records after a reload.
    /// </summary>
    public TotalRankingRankRewardData GetTotalRankingRankRewardData(bool isGuild) =>
        isGuild ? guildRankingRankRewardData : soloRankingRankRewardData;

    /// <summary>
    /// Goes by the same flag as GetTotalRankingRankRewardData, so a caller that needs both kinds of
    /// reward must pass the same value to both. With true for one and false for the other, it would
    /// mix guild ranks with solo scores.
    /// </summary>
    public TotalRankingScoreRewardData GetTotalRankingScoreRewardData(bool isGuild) =>
        isGuild ? guildRankingScoreRewardData : soloRankingScoreRewardData;

    /// <summary>
    /// Only the three modes listed here have a dungeon table. Any other mode ends in an exception
    /// that names it, rather than in a null that would fail later and elsewhere. A new mode with
    /// dungeons needs a line here, and its table must be convertible to DungeonData.
    /// </summary>
    public DungeonData GetDungeonData(PvpRoomMode pvpMode) => pvpMode switch
    {
        PvpRoomMode.Challenge => challeDungeonData,
        PvpRoomMode.TechnicalBattle => technicalBattleData,
        PvpRoomMode.Defense => defenseData,
        _ => throw new InvalidProgramException($"Rooms of mode {pvpMode} have no dungeon table."),
    };

    /// <summary>
    /// Accepts fewer modes than GetDungeonData: Challenge has a dungeon table but throws here. Code
    /// that handles all three modes must therefore rule out Challenge before it asks for clear
    /// rewards.
    /// </summary>
    public DungeonClearRewardData GetDungeonClearRewardData(PvpRoomMode pvpMode) => pvpMode switch
    {
        PvpRoomMode.TechnicalBattle => technicalBattleRewardData,
        PvpRoomMode.Defense => defenseRewardData,
        _ => throw new InvalidProgramException($"Rooms of mode {pvpMode} have no clear rewards."),
    };

    /// <summary>
    /// Supplies enableSplitItemLevelData to the method ItemLevelData. For this and the tables
    /// below, readonly keeps the table object the same for the whole life of its set, which is what
    /// allows other code to hold on to it. A public field alone does not get a table loaded:
    /// LoadSystemData fills the tables for which LoadList returns a step.
    /// </summary>
    public readonly ConstData constData = new();
    public readonly ItemConvertRecipeData itemConvertRecipeData = new();
    public readonly ScheduleData scheduleData = new();
    public readonly LevelData levelData = new();
    public readonly CharaHairColorData charaHairColorList = new();
    public readonly CharaSkinColorData charaSkinColorList = new();
    public readonly CharaHairPartData charaHairTypeList = new();
    public readonly CharaFacePartData charaFaceTypeList = new();
    public readonly AttackCollisionData attackCollisionData = new();
    public readonly AttackCollisionGroupData attackCollisionGroupData = new();
    public readonly EffectData effectData = new();
    public readonly MonsterData monsterData = new();
    public readonly NPCData npcData = new();
    public readonly WeaponCategoryData weaponCategoryData = new();
    public readonly MotionMoveData motionMoveData = new();
    public readonly MotionData motionData = new();
    public readonly SkillMotionData skillMotionData = new();
    public readonly SkillData skillData = new();
    public readonly SkillItemData skillItemData = new();
    /// <summary>
    /// LoadSysmotions picks the shared animations from these rows, so this table must be filled
    /// first. It leaves out rows without a file path or a motion name, and of several rows with the
    /// same path it requests only the first. If no row remains, it requests nothing and reports
    /// progress 1 at once.
    /// </summary>
    public readonly SysmotionData sysMotionData = new();
    public readonly FieldMonsterData fieldMonsterData = new();
    public readonly FieldMonsterStatusData fieldMonsterStatusData = new();
    public readonly FieldPortalData fieldPortalData = new();
    public readonly FieldData fieldData = new();
    public readonly ItemData itemData = new();
    public readonly ShopItemData shopItemData = new();
    public readonly WordNGChatData wordNGChatData = new();
    public readonly WordOKData wordOKData = new();
    public readonly MainTowerTransportData mainTowerTransportData = new();
    public readonly TipsData tipsData = new();
    public readonly VoiceData voiceData = new();
    public readonly VoiceSettingsData voiceSettingsData = new();
    public readonly HelpBookData helpBookData = new();
    public readonly ClientRecipesData clientRecipesData = new();
    /// <summary>
    /// The field has exactly the name of its type, capital letter included. C# allows this and
    /// tells the two apart by context, but a text search for one also finds the other.
    /// </summary>
    public readonly ItemRefineRecipesData ItemRefineRecipesData = new();
    public readonly ItemRemoveConvertData itemRemoveConvertData = new();
    public readonly GuildSkillData guildSkillData = new();
    public readonly AchievementData achievementData = new();
    public readonly AchieveQuotaData achieveQuotaData = new();
    public readonly RescueableQuestData rescueableQuestData = new();
    public readonly QuestTransportRequestEquipData questTransportRequestEquipData = new();
    public readonly QuestGroupData questGroupData = new();
    public readonly QuestDirectClearData questDirectClearData = new();
    public readonly QuestData questData = new();
    public readonly SkillTreeNodeData skillTreeNodeList = new();
    public readonly EmotionData emotionData = new();
    public readonly FieldEntranceData fieldEntranceData = new();
    public readonly FixedCameraSettingsData fixedCameraSettingsData = new();
    public readonly FieldSpecialData fieldSpecialData = new();
    /// <summary>
    /// The method ItemLevelData returns this table for ordinary items, and also for feature rings
    /// as long as constData does not split them off.
    /// </summary>
    public readonly ItemLevelData itemLevelData = new();
    /// <summary>
    /// Reading this table directly bypasses the switch in constData; the method ItemLevelData takes
    /// it into account. The class must stay convertible to ItemLevelData, because that method
    /// returns either table.
    /// </summary>
    public readonly ItemLevelFeatureRingData itemLevelFeatureRingData = new();
    public readonly AISkillSetData aiSkillSetData = new();
    public readonly GuildStyleData guildStyleData = new();
    public readonly NpcTextData npcTextData = new();
    public readonly BuffExData buffExData = new();
    public readonly SecondFeatureSettingData secondFeatureSettingData = new();
    public readonly OfficialPvData officialPvData = new();
    public readonly OfficialPvRulesData officialPvRuleData = new();
    public readonly GuildStyleLevelData guildStyleLevelData = new();
    public readonly LoginBonussData loginBonussData = new();
    public readonly SlotBuffData slotBuffData = new();
    public readonly SiegeTimeTableData siegeTimeTableData = new();
    public readonly SiegeObjectData siegeObjectData = new();
    public readonly WebViewUrlData webViewUrlData = new();
    public readonly HairSalonTypeListData hairSalonTypeData = new();
    public readonly HairSalonColorListData hairSalonColorData = new();
    public readonly HairSalonFaceListData hairSalonFaceTypeData = new();
    public readonly HairSalonSkinColorListData hairSalonSkinColorData = new();
    public readonly OfficialPvTournamentData officialPvTournamentData = new();
    /// <summary>
    /// GetDungeonData returns this table for PvpRoomMode.Challenge. It is the only one of its three
    /// dungeon tables without a counterpart in GetDungeonClearRewardData.
    /// </summary>
    public readonly ChallengeDungeonData challeDungeonData = new();
    public readonly ChallengeDungeonFloorData challeDungeonFloorData = new();
    public readonly SheatheSettingsData sheatheSettingsData = new();
    /// <summary>
    /// GetDungeonData returns this table for PvpRoomMode.TechnicalBattle, so its class must stay
    /// convertible to DungeonData.
    /// </summary>
    public readonly TechnicalBattleData technicalBattleData = new();
    public readonly TechnicalBattleFloorData technicalBattleFloorData = new();
    /// <summary>
    /// Clear rewards, returned by GetDungeonClearRewardData. The two ranking reward tables that
    /// follow are not reachable through that method and must be read from their fields.
    /// </summary>
    public readonly TechnicalBattleRewardData technicalBattleRewardData = new();
    public readonly TechnicalBattleRankingRewardData technicalBattleRankingRewardData = new();
    public readonly TechnicalBattleWayRankingRewardData technicalBattleWayRankingRewardData = new();
    public readonly CharaCreateEquips charaCreateEquips = new();
    public readonly PetsData petsData = new();
    public readonly PetLevelsData petLevelsData = new();
    public readonly PetCollectsData petCollectsData = new();
    public readonly PetFoodItemData petFoodItemData = new();
    public readonly MonsterCollectsData monsterCollectsData = new();
    public readonly MonsterDropData monsterDropData = new();
    public readonly PvRuleData pvRuleData = new();
    public readonly PvPRoomAutoMakeData pvPRoomAutoMakeData = new();
    public readonly SiegeFortsData siegeFortsData = new();
    public readonly UserRaidData userRaidData = new();
    public readonly GuildGuardianData guildGuardianData = new();
    public readonly GuardianLevelsData guardianLevelsData = new();
    public readonly GuildGuardianInfoListData guildGuardianInfoListData = new();
    public readonly GuildGuardianFacilityData guildGuardianFacilityData = new();
    public readonly GuildGuardianFacilityExpData guildGuardianFacilityExpData = new();
    public readonly GameGachasData gameGachasData = new();
    public readonly AvatarRecycle2Data avatarRecycle2Data = new();
    public readonly MonsterRaceData monsterRaceData = new();
    public readonly ItemTypeEnhanceData itemTypeEnhanceData = new();
    public readonly BuffIconData buffIconData = new();
    public readonly ConditionIconData conditionIconData = new();
    public readonly GuildRoomFacilityData guildRoomFacilityData = new();
    public readonly GuildRoomFarmLevelUpData guildRoomFarmLevelUpData = new();
    public readonly GuildRoomRentalSectionData guildRoomRentalSectionData = new();
    public readonly GuildRoomFacilityLevelUpData guildRoomFacilityLevelUpData = new();
    public readonly GuildRoomSeedItemData guildRoomSeedItemData = new();
    public readonly GuildRoomSeedLotteryData guildRoomSeedLotteryData = new();
    public readonly GuildRoomFarmPlacementData guildRoomFarmPlacementData = new();
    public readonly GuildRoomFarmEffectData guildRoomFarmEffectData = new();
    public readonly FurnitureData furnitureData = new();
    public readonly PickupEventData pickupEventData = new();
    public readonly SystemMenusData systemMenusData = new();
    public readonly CrystalCaseStatusAddData crystalCaseStatusAdd = new();
    public readonly CrystalCaseSoulGemBuildLvStatusAddData crystalCaseSoulGemBuildLvStatusAddData = new();
    public readonly CrystalCaseSoulGemStatusAddData crystalCaseSoulGemStatusAddData = new();
    public readonly CrystalCaseSoulGemEqLvStatusAddData crystalCaseSoulGemEqLvStatusAddData = new();
    public readonly FurniturePlacementData furniturePlacementData = new();
    public readonly PreviewSettingData previewSettingData = new();
    public readonly GuildRoomHouseCategoryData guildRoomHouseCategoryData = new();
    public readonly GuildRoomHouseLevelUpData guildRoomHouseLevelUpData = new();
    public readonly GuildRoomHouseRecipeData guildRoomHouseRecipeData = new();
    public readonly GuildRoomHouseSlotData guildRoomHouseSlotData = new();
    public readonly SwitchActionData switchActionData = new();
    public readonly EmotionEffectData emotionEffectData = new();
    public readonly DefaultShortcutData defaultShortcutData = new();
    public readonly FixedShortcutData fixedShortcutData = new();
    public readonly FieldStatusData fieldStatusData = new();
    public readonly FieldObjectData fieldObjectData = new();
    public readonly CustomNPCData customNPCData = new();
    public readonly MyRoomRecipeData myRoomRecipeData = new();
    public readonly MyRoomRecipeCategoryData myRoomRecipeCategoryData = new();
    public readonly MyRoomShopItemData myRoomShopItemData = new();
    public readonly MyRoomShopItemCategoryData myRoomShopItemCategoryData = new();
    public readonly MyRoomTypeData myRoomTypeData = new();
    public readonly MyRoomSizeData myRoomSizeData = new();
    public readonly MyRoomFurniturePlacementData myRoomFurniturePlacementData = new();
    public readonly MyRoomLevelUpTableData myRoomLevelUpTableData = new();
    public readonly NPCUrlData npcUrlData = new();
    public readonly ItemElementFixEquipData itemElementFixEquipData = new();
    public readonly GuideLineData guideLineData = new();
    public readonly GuideLineGroupData guideLineGroupData = new();
    public readonly ItemAstraStockExpData itemAstraStockExpData = new();
    public readonly SkillCoolTimeReduceExcludeData skillCoolTimeReduceExcludeData = new();
    public readonly NPCFilterData npcFilterData = new();
    public readonly ItemExchangeCategoryData itemExchangeCategoryData = new();
    public readonly ItemExchangeLineupData itemExchangeLineupData = new();
    public readonly RecoveryInvalidFieldData recoveryInvalidFieldData = new();
    public readonly LeagueRankingRewardData leagueRankingRewardData = new();
    public readonly LeagueRankData leagueRankData = new();
    public readonly LeagueSettingData leagueSettingData = new();
    public readonly RecycleShopData recycleShopData = new();
    public readonly ContentInviteData contentInviteData = new();
    public readonly JobData jobData = new();
    public readonly JobDefaultShortcutData jobDefaultShortcutData = new();
    public readonly JobDefaultSkillData jobDefaultSkillData = new();
    public readonly JobExampleAvatarData jobExampleAvatarData = new();
    /// <summary>
    /// GetDungeonData returns this table for PvpRoomMode.Defense, and GetDungeonClearRewardData
    /// returns defenseRewardData for the same mode. A change to how this mode is handled has to
    /// cover both methods.
    /// </summary>
    public readonly DefenseData defenseData = new();
    public readonly DefenseMissionData defenseMissionData = new();
    public readonly DefenseRewardData defenseRewardData = new();
    public readonly DefenseRankingRewardData defenseRankingRewardData = new();
    public readonly AvatarsData avatarsData = new();
    public readonly RoutineCampaignData routineCampaignData = new();
    public readonly SummonEventData summonEventData = new();
    public readonly ObjectCollisionData objectCollisionData = new();
    public readonly TotalPointRankingEventData totalPointRankingEventData = new();
    public readonly TotalPointRankingEventRoomData totalPointRankingEventRoomData = new();
    public readonly TotalPointRankingEventRankingRewardData totalPointRankingEventRankingRewardData = new();
    public readonly TotalPointRankingEventPointRewardData totalPointRankingEventPointRewardData = new();
    public readonly CharacterCreateSelectionData_FaceType charCreateSelFaceTypeData = new();
    public readonly CharacterCreateSelectionData_HairColor charCreateSelHairColorData = new();
    public readonly CharacterCreateSelectionData_HairType charCreateSelHairTypeData = new();
    public readonly CharacterCreateSelectionData_BodyColor charCreateSelBodyColorData = new();
    public readonly CameraShakeData cameraShakeData = new();
    public readonly CameraZoomData cameraZoomData = new();
    public readonly PaidShopGameGachaData paidShopGameGachaData = new();
    public readonly TimeLimitResourceData timeLimitResourceData = new();
    public readonly StandbyEmotionData standbyEmotionData = new();
    public readonly AvatarNiceRankingTimeTableData avatarNiceRankingTimeTableData = new();
    public readonly AvatarNiceRankingRewardData avatarNiceRankingRewardData = new();
    public readonly BoxGameGachasData boxGameGachasData = new();
    public readonly BoxGachaGroupData boxGachaGroupData = new();
    public readonly GameGachaPrizeData gameGachaPrizeData = new();
    /// <summary>
    /// The names of field and type differ here: the field speaks of a feature, the type of a job.
    /// Search for both when looking for uses.
    /// </summary>
    public readonly JobPreviewSkillData featurePreviewSkillData = new();
    public readonly PopupMessageData popupMessageData = new();
    /// <summary>
    /// The V2 tables stand beside the four older TotalPointRankingEvent tables and do not replace
    /// them. No method here chooses between the two groups, so the caller has to take all its
    /// tables from the same one.
    /// </summary>
    public readonly TotalPointRankingEventV2Data totalPointRankingEventV2Data = new();
    public readonly TotalPointRankingEventV2EnemyData totalPointRankingEventV2EnemyData = new();
    public readonly TotalPointRankingEventV2PointRewardData totalPointRankingEventV2PointRewardData = new();
    public readonly TotalPointRankingEventV2RankingRewardData totalPointRankingEventV2RankingRewardData = new();
    public readonly SummonerTransformData summonerTransformData = new();
    public readonly TrophyRankingData trophyRankingData = new();
    public readonly MountData mountData = new();
    public readonly PvPvEBattleRoyalEventData pvPvEBattleRoyalEventData = new();
    public readonly ItemLimitOverLevelData itemLimitOverLevelData = new();
    public readonly GrowSoulOrbData growSoulOrbData = new();
    public readonly GrowSoulOrbLevelData growSoulOrbLevelData = new();
    public readonly LeavingSystemData leavingSystemData = new();
    public readonly FeatureRingSkillData featureRingSkillData = new();
    public readonly SkillRingDeleteData skillRingDeleteData = new();
    /// <summary>
    /// No method here chooses between this table and guildRankingData. Code that gets its rewards
    /// through the two isGuild methods must pick the matching ranking table itself, by the same
    /// flag.
    /// </summary>
    public readonly SoloRankingData soloRankingData = new();
    public readonly GuildRankingData guildRankingData = new();
    /// <summary>
    /// This is what GetTotalRankingRankRewardData(false) returns; true gives the guild table after
    /// it. Both classes must stay convertible to TotalRankingRankRewardData.
    /// </summary>
    public readonly SoloRankingRankRewardData soloRankingRankRewardData = new();
    public readonly GuildRankingRankRewardData guildRankingRankRewardData = new();
    /// <summary>
    /// This is what GetTotalRankingScoreRewardData(false) returns. Rank and score rewards have
    /// different types, so the compiler catches a mix-up of the two, but not one of solo and guild.
    /// </summary>
    public readonly SoloRankingScoreRewardData soloRankingScoreRewardData = new();
    public readonly GuildRankingScoreRewardData guildRankingScoreRewardData = new();
    public readonly SoloRankingTrophyData soloRankingTrophyData = new();
    public readonly ForceJobChangeQuestData forceJobChangeQuestData = new();
    public readonly TutorialActionData tutorialActionData = new();
    public readonly ItemGarbageConvertData itemGarbageConvertData = new();
    public readonly PetConvertData petConvertData = new();
    public readonly TechnicalAutoMakeData technicalAutoMakeData = new();
    public readonly DefenseMonsterData defenseMonsterData = new();
    public readonly DefenseRouteData defenseRouteData = new();
    public readonly RandomBoxData randomBoxData = new();
    public readonly ArousalMaterialData arousalMaterialData = new();
    public readonly StatusPointCostData statusPointCostData = new();

    // Tables that only servers load.
    public readonly DefMdefDamageCutData defMdefDamageCutData = new();
    /// <summary>
    /// Created in every set, like the other tables here, so a client that reads it gets a table and
    /// not null. A table that has not been loaded holds only what its own constructor put there, so
    /// finding no record in it does not prove that the server has none.
    /// </summary>
    public readonly MyRoomSampleData myRoomSampleData = new();
    public readonly GuildLevelData guildLevelData = new();
    public readonly SetBoxData setBoxData = new();
    public readonly MultiSetBoxData multiSetBoxData = new();
    public readonly ShopProductData shopProductData = new();
    public readonly ShopDrawData shopDrawData = new();
    public readonly ShopDrawPrizeData shopDrawPrizeData = new();
    public readonly ShopStoreData shopStoreData = new();
    public readonly TownOfferData townOfferData = new();
    public readonly WelcomeData welcomeData = new();
    public readonly SeasonGreetingData seasonGreetingData = new();

    // A table that is never loaded.
    public readonly FieldScriptData fieldScriptData = new();

    /// <summary>
    /// Filled differently from the tables above: LoadSystemData passes the platform's
    /// LoadingBackImageList to Create and waits for it, after the last table, when the reported
    /// progress has already reached 1. If that list is null or empty, the call is left out and the
    /// earlier content stays.
    /// </summary>
    public readonly LoadingImageData loadingImageData = new();
}
