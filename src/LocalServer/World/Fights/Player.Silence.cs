namespace LocalServer;

// Clients report the blows that hit them. One that reports none would make its player invulnerable.
public sealed partial class Player
{
    /// <summary>So many blows in a row may miss whom they should have met: he stepped aside, or guarded himself.</summary>
    const int MostLuck = 4;

    /// <summary>For so many seconds after a blow the fight goes on. Later a player may talk with somebody, and nothing hurts meanwhile.</summary>
    const double Breather = 3;

    int silences;

    /// <summary>Whether the clients of those who strike it report their blows, since its own does not.</summary>
    public bool IsDistrusted { get; private set; }

    CommandPacket Distrust => new("SetPlFoSeCo", (int)Seat, 1);

    public bool IsFighting(double now) => now < busyUntil + Breather;

    /// <summary>Its client has reported a blow.</summary>
    public void OwnUp() => silences = 0;

    /// <summary>Its client did not report a blow that must have hit. The answer is whether it did so too often.</summary>
    public bool KeepsSilent()
    {
        if (++silences <= MostLuck)
            return false;
        if (silences == MostLuck + 1)
            Log.Warning("server", $"{Character.Name} is hit by what its client keeps silent about.");
        if (!IsDistrusted)
        {
            IsDistrusted = true;
            Field.Tell(this, Distrust);
        }
        return true;
    }
}
