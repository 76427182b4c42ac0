namespace LocalServer;

/// <summary>A floor of a dungeon that somebody has reached, with its clock and its ways on.</summary>
sealed class DungeonFloor(Copy copy, ChallengeDungeonFloorElement row, IEnumerable<DungeonFloor.Way> ways)
{
    /// <summary>Where it goes on, by which portal of the tables, and after how many seconds at the latest.</summary>
    public sealed record Way(int Floor, int Portal, Vector3 Place, int Seconds)
    {
        public bool IsOpen { get; set; }

        /// <summary>It only comes to be once nobody is left to fight.</summary>
        public bool IsHidden => Seconds < 0;
    }

    public Copy Copy => copy;
    public ChallengeDungeonFloorElement Row => row;

    /// <summary>Those in front are the usual ones, which auto-play takes.</summary>
    public Way[] Ways { get; } = [.. ways];

    /// <summary>When its clock began to run; not yet as long as nobody fights there.</summary>
    public double? Begin { get; set; }

    public int Monsters { get; set; }

    /// <summary>How many monsters were left when players last heard of it; none while somebody has not heard anything yet.</summary>
    public int? Told { get; set; }

    public double TimeLeft(double now) => row.limit_time - (now - (Begin ?? now));
}
