/// <summary>Types of achievements, by the action or value that they count.</summary>
public enum AchieveType : short
{
    OverallSubjugate = 1, SpecificSubjugate, MapArrival, NpcTalk = 5, ItemBuy, LevelArrival, ItemUse, Money, PvpSubjugate,
    PvpDead, PvpWin, PvpLose, OverallDead, EmotionPlay, RoginTime, FriendCount, MultipleTypesAchieve, GuildMemberCount, OverallAchive,
    PartyMemberCount, LearnSkill, StatusEdit, ReachStatus, JobChange, MissionClearTime, MissionClearRanking, CollectBookRegistCount, UseFacebook, UseGoogleReview,
    SystemFlag, UseIosReview, QuestClear, SnowEventPvpSubjugate, SnowEventPvpDead, SnowEventPvpWin, SnowEventPvpLose, ChangeEquip, ChangeAvatar, EquipUpgrade,
    VirtualCurrency, ChangeTakePet, CrystalCase, ElementCase, DefenceBattle, TargetAttackHit, ExplicitItemBuy, SubjugatePoint, LeagueWinCount, TechnicalBattle,
    AccountCreatingElapsedDays, ChallengeDungeonClear, AccountCreateBeforeDate, ReachedCombatPower, PvpWinWithField,
    PvpLoseWithField, TotalPlayTime, SpecificSubjugateMulti, ItemCreate, ChallengeDungeonCreate,
    TechnicalBattleCreate, DefenceBattleCreate, DefenceBattleClear, ReachedEquipRank, DirectClearOnly,
    ReachedWeaponRank, ReachedArmorRank, ReachedAccessoryRank, ReachedExcAccessoryRank, ReachedArousalRank,
    ReachedLimitOverRank, ReachedCrystalCaseRank, ReachedPetCaseRank, ReachedElementCaseRank, ReachedResistCaseRank,
    ReachedEquipElementRank, ReachedFeatureRingRank, JoinMonthlyCourseBronze, JoinMonthlyCourseSilver, JoinMonthlyCourseGold,
    GuildMemberClearCount,
}
