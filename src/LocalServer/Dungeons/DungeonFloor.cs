namespace LocalServer;

/// <summary>A dungeon floor that players have reached, with its clock and its portals.</summary>
sealed class DungeonFloor(Copy copy, ChallengeDungeonFloorElement row, IEnumerable<DungeonFloor.Way> ways)
{
    /// <summary>
    /// A portal to another floor: the ID of that floor, the ID and position of the portal, and the seconds after which it opens at the
    /// latest.
    /// </summary>
    public sealed record Way(int Floor, int Portal, Vector3 Place, int Seconds)
    {
        public bool IsOpen { get; set; }

        /// <summary>Whether the portal only appears once all monsters are defeated.</summary>
        public bool IsHidden => Seconds < 0;
    }

    public Copy Copy => copy;
    public ChallengeDungeonFloorElement Row => row;

    /// <summary>Portals to other floors. The normal ones come first, and auto-play uses them.</summary>
    public Way[] Ways { get; } = [.. ways];

    /// <summary>Moment at which the floor's clock started; null until players fight there.</summary>
    public double? Begin { get; set; }

    public int Monsters { get; set; }

    /// <summary>Number of remaining monsters that was last sent to the players; null if it has to be sent again.</summary>
    public int? Told { get; set; }

    public double TimeLeft(double now) => row.limit_time - (now - (Begin ?? now));
}
