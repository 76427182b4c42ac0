namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Last day on which the character played a score event, and the number of event rooms entered on that day.</summary>
    public DateOnly ScoreRoomDay;
    public int ScoreRoomsOfDay;

    /// <summary>ID of the last score event in which the character restored stamina, and how many times it did so there.</summary>
    public int ScoreRefillEvent, ScoreRefills;
}
