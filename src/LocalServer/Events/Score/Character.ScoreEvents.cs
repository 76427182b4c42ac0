namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Last day on which the character entered a room of a score event, and the number of such rooms on that day.</summary>
    public DateOnly ScoreRoomDay;
    public int ScoreRoomsOfDay;

    /// <summary>Last score event in which the character bought stamina, and how often it did.</summary>
    public int ScoreRefillEvent, ScoreRefills;
}
