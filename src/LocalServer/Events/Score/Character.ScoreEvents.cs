namespace LocalServer;

public sealed partial class Character
{
    /// <summary>The day on which it last went into a room of a score event, and how often.</summary>
    public DateOnly ScoreRoomDay;
    public int ScoreRoomsOfDay;

    /// <summary>The score event in which it last bought stamina back, and how often.</summary>
    public int ScoreRefillEvent, ScoreRefills;
}
