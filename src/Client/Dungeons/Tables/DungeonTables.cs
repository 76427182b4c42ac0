public sealed class ChallengeDungeonData : DungeonData;
public sealed class ChallengeDungeonFloorData : ClosedTable;

public sealed class TechnicalBattleData : DungeonData;
public sealed class TechnicalBattleFloorData : ClosedTable;
public sealed class TechnicalAutoMakeData : ClosedTable;

public sealed class DefenseData : DungeonData;
public sealed class DefenseMissionData : ClosedTable;
public sealed class DefenseMonsterData : ClosedTable;

public sealed class LeavingSystemData : ClosedTable;
