namespace LocalServer;

// Players who come to the area of a recently defeated boss are told when it returns, because they would wonder why the area is empty.
public sealed partial class Field
{
    const float Hall = 22;

    readonly List<Absence> _absences = [];

    void Miss(Monster ruler, double until) => _absences.Add(new(ruler.Home, until, [.. _players.Where(player => IsInHallOf(ruler.Home, player))]));

    void TellWhoIsMissing(double now)
    {
        if (_absences.Count == 0)
            return;
        _absences.RemoveAll(absence => absence.End <= now);
        foreach (var (home, end, informed) in _absences)
        {
            foreach (var player in _players)
            {
                if (IsInHallOf(home, player) && informed.Add(player))
                    Server.Presence.Notify(player.Character.No, "notify_ruler_away", home.monster_no, (int)Math.Ceiling(end - now));
            }
        }
    }

    static bool IsInHallOf(FieldMonsterElement home, Player player) =>
        player.IsThere && Vector3.DistanceSquared(player.Position, (home.respawn_begin + home.respawn_end) / 2) < Hall * Hall;

    /// <summary>A boss that is currently missing, and the players who know about it. Players who saw its defeat need not be told.</summary>
    sealed record Absence(FieldMonsterElement Home, double End, HashSet<Player> Informed);
}
