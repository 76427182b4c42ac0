/// <summary>Windows that can have a help book. The tables store these values in one byte.</summary>
public enum UiWindowNameEnum
{
    /// <summary>
    /// A member without its own number is one higher than the member before it. Unknown is 0, which
    /// is also the value of an unset field, and the numbers 1 to 10 have no name.
    /// </summary>
    Unknown, ShopBoxWindow = 11, MyPageStatusEffectWindow, NoticeMailMenuWindow, StatusMainWindow, ProfileWindow,
    SkillMenuWindow, EmotionMenuExec, DetailChatExec, EquipMainWindow, AvatarChangeSelectWindow, ItemBagWindow,
    CaseSelectMenu, LoginBonus, FriendMenuExec, BlackListMainWindow, PartyMenuWindow, GuildInfoExec, MailMenuWindow,
    AchievementCategoryMenu, QuestOrderCategoryMenu_PC, ItemSelectWithPreviewWindow, PetCollectionMenu,
    MobMenuWindow, OptionSelectWindow, ChannelSelectWindow, HelpBookExec, ApplyCheckExec, RecommendEquipSet,
    /// <summary>
    /// CharaSelectMenu gets 43, and the next name starts at 105. A cast from a byte does not check
    /// for such gaps, so 50 would stay a number without a name.
    /// </summary>
    ChatRoomWindow, AvatarRankingWindow, SkillTreeWindow, AutoPlayWindow, CharaSelectMenu, PvRoomSearchWindow = 105,
    /// <summary>
    /// Explicit numbers restart the count after a gap; here 107, 108 and 112 stay free. A name
    /// inserted within a run would shift the names after it up to the next explicit number, and
    /// stored values would then mean other windows.
    /// </summary>
    PvTransferManager, RankGetWindow = 109, WvWPrepareWindow, WvWObjectConsoleWindow, WvWBuildWeaponMenu = 113,
    AvatarWarehouseTopMenu, EventCollaboGachaWindow, PvRoomSearchWindow_Event, GuildNpcMenu = 118, GuildRoom = 120,
    GuildBoardMenu, GuildDedicatedMapMenu, QuestOrderCategoryMenu_NPC, QueDunTransfer, ItemExchangeWindow = 126,
    GoldWarehouseTaskSelectController, ShopBuySellSelectWindow_Shop, TimeAttackRoomSelectMenu,
    ChallengeDungeonRewardWindow, TechBattleRoomSelectMenu = 133, PetManageWindow = 135, MyRoom, MyRoomEnter,
    TransporterNpcMenu, BulkPurchaseDialog, UserRaidTransfer, UserRaidRewardWindow, RankingMenuWindow,
    DungeonSelectMenu, LeagueMenuWindow, RecyclePointTopMenu, OfficialPvInSessionWindow,
    SiegeMenuWindow_EntranceRoom, SiegeMenuWindow_PreparationRoom, MiningWindow_Mine = 150, MiningWindow_Tree,
    SecondJobChangeMenu, CreateCategoryWindow, OccupiedTowerItemBox, WarehouseDepositWindow = 156,
    UpgradeUISelectMenu, GuildRoomFishing, JobChangeWindow, ReincarnationWindow, GuildRoomField, HairSalonMenu,
    ShopBuySellSelectWindow_Weapon, InstallationWeaponExec, EvolutionBagWindow, ShopBuySellSelectWindow_Armor,
    StStallSelectWindow, DefenseRoomSelectMenu, InspectionRankingBoard, ThirdJobChangeMenu, TotalPointRankingEvent,
    CrystalCase, ElementCase, BuybackShop, ConditionCase, PetCase, BoxGameGacha, ChallengeDungeon, LeavingDungeon,
    /// <summary>
    /// QuestDirectClear is 180 and PenaltyUpgrade is 192, the highest value. One byte leaves room
    /// up to 255.
    /// </summary>
    QuestDirectClear, PenaltyNpc = 190, PenaltyDelivery, PenaltyUpgrade,
}
