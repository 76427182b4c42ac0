public enum PvpRoomMode
{
    Pvp = 0,
    Mission = 1,
    EvolutionDungeon = 2,
    MapQuest = 3,
    Officialpvp = 4,
    WorldBossQuest = 5,
    Challenge = 6,
    TechnicalBattle = 7,
    UserRaid = 8,
    Sport = 9,
    League = 10,
    Defense = 12,
    TotalPointRanking = 13,
    PvPvEBattleRoyal = 14,
    PvPvEGuildBattleRoyal = 15,
    PvPvENormal = 16,
}
