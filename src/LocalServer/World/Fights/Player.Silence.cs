namespace LocalServer;

// Protection against manipulated clients. Each client reports the blows that hit its player, and those with which the player hits monsters.
// Without checks, a client that reports no wounds would make its player invulnerable, and one that reports too many hits could strike
// everything around.
public sealed partial class Player
{
    /// <summary>Number of blows in a row that a player may avoid although they should have hit, by stepping aside or guarding.</summary>
    const int MostLuck = 4;

    /// <summary>
    /// Seconds for which a fight goes on after the player's last attack. Later the player may be talking to somebody, which protects from
    /// damage.
    /// </summary>
    const double Breather = 3;

    /// <summary>
    /// Number of reported hits in a row that are accepted although they look wrong, since this can happen on a bad connection, and seconds
    /// until one more is accepted.
    /// </summary>
    const int MostDoubts = 8;
    const double DoubtInterval = 15;

    /// <summary>Seconds for which blows may miss a player who jumps or rolls, until all clients know of it.</summary>
    const double Leap = 1;

    /// <summary>
    /// Seconds between two jumps that protect from blows. Players can attack in the air, so that constant jumping would make them
    /// invulnerable.
    /// </summary>
    const double JumpInterval = 6;

    /// <summary>
    /// Seconds that a client may need to learn that its player has arrived, after which it starts to count the time of protection.
    /// </summary>
    const double TimeToHear = 1;

    /// <summary>
    /// Seconds of silence after which a connection counts as lost in a fight between players. Clients send something at least every five
    /// seconds.
    /// </summary>
    const double MostSilence = 10;

    int _silences;
    bool _isDistrusted, _isToldOn;
    double _shelteredUntil = double.NegativeInfinity;
    double _leapt = double.NegativeInfinity;
    double _jumped = double.NegativeInfinity;
    double _doubted;

    /// <summary>Whether the connection counts as lost in a fight between players. A client that is still loading does not.</summary>
    public bool IsSilent => IsReady && Field.IsAmongFoes && Session.Silence > MostSilence;

    /// <summary>Whether attackers report their hits on this player, since the player's own client does not.</summary>
    public bool IsDistrusted => _isDistrusted || IsSilent;

    CommandPacket Distrust => new("SetPlFoSeCo", (int)Seat, IsDistrusted ? 1 : 0);

    public bool IsFighting(double now) => now < _busyUntil + Breather;

    /// <summary>
    /// Whether blows may miss the player at the moment: while jumping or rolling, and shortly after arriving or getting up.
    /// </summary>
    public bool IsOutOfReach(double now) => now < _leapt + Leap + RollingTime || now < _shelteredUntil;

    /// <summary>Protects the player for some seconds, in which the client rightly reports no blows.</summary>
    public void Shelter(float seconds) => _shelteredUntil = Field.Server.Time + seconds + TimeToHear;

    public void Jump(double now)
    {
        if (now < _jumped + JumpInterval)
            return;
        _jumped = now;
        _leapt = now;
    }

    public void Roll(double now)
    {
        _leapt = now;
        _busyUntil = Math.Max(_busyUntil, now + FieldPlayerController.stepTime);
    }

    /// <summary>Whether one more hit is accepted that looks wrong to the server.</summary>
    public bool HasTheBenefitOfDoubt(double now)
    {
        _doubted = Math.Max(_doubted, now - MostDoubts * DoubtInterval);
        if (now < _doubted + DoubtInterval)
            return false;
        _doubted += DoubtInterval;
        return true;
    }

    /// <summary>Called when the client has reported a blow, which ends the suspicion against it.</summary>
    public void OwnUp() => _silences = 0;

    /// <summary>Called when the client has not reported a blow that must have hit. Returns whether this has happened too often.</summary>
    public bool KeepsSilent()
    {
        if (++_silences <= MostLuck)
            return false;
        if (_silences == MostLuck + 1)
            Log.Warning("server", $"{Character.Name} is hit by what its client keeps silent about.");
        _isDistrusted = true;
        TellDistrust();
        return true;
    }

    void TellDistrust()
    {
        if (IsDistrusted == _isToldOn)
            return;
        _isToldOn = IsDistrusted;
        Field.Tell(this, Distrust);
    }
}
