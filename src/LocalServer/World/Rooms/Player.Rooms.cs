namespace LocalServer;

public sealed partial class Player
{
    /// <summary>
    /// ID of the newest room when the player last asked for a list of rooms on this map; null if the player has not asked.
    /// </summary>
    public int? NewestRoomListed { get; set; }
}
