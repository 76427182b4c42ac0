namespace LocalServer;

/// <summary>A floor of a dungeon that players have reached, with its clock and its portals.</summary>
sealed class DungeonFloor(Copy copy, ChallengeDungeonFloorElement row, IEnumerable<DungeonFloor.Way> ways)
{
    /// <summary>
    /// A way to another floor: the number of that floor, the portal that leads there, and the seconds after which it opens at the latest.
    /// </summary>
    public sealed record Way(int Floor, int Portal, Vector3 Place, int Seconds)
    {
        public bool IsOpen { get; set; }

        /// <summary>Whether the portal only appears once all monsters are defeated.</summary>
        public bool IsHidden => Seconds < 0;
    }

    public Copy Copy => copy;
    public ChallengeDungeonFloorElement Row => row;

    /// <summary>Ways to other floors. The usual ones come first, and auto-play takes them.</summary>
    public Way[] Ways { get; } = [.. ways];

    /// <summary>Moment at which the floor's clock began to run; null until somebody fights there.</summary>
    public double? Begin { get; set; }

    public int Monsters { get; set; }

    /// <summary>Number of monsters that players were last told; null while a player has not been told any number yet.</summary>
    public int? Told { get; set; }

    public double TimeLeft(double now) => row.limit_time - (now - (Begin ?? now));
}
