/// <summary>
/// Gives each kind of map a fixed number; 8 is unassigned, so the values have a gap.
/// </summary>
public enum FieldType
{
    Mob = 0,
    Lobby = 1,
    MyRoom = 2,
    Random = 3,
    Labyrinth = 4,
    Tutorial = 5,
    Hunt = 6,
    Evolution = 7,
    Quest = 9,
    OfficialPvP = 10,
    WorldBoss = 11,
    Technical = 12,
    WvW = 13,
    UserRaid = 14,
    Defense = 15,
    TotalPointRanking = 16,
}
