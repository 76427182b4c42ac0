namespace LocalServer;

// Protection against manipulated clients. Each client reports the attacks that hit its player, and the player's hits on monsters. Without
// checks, a client that reports no attacks would make its player invulnerable, and one that reports too many hits could damage everything
// around.
public sealed partial class Player
{
    /// <summary>
    /// Number of consecutive attacks that a player may avoid, for example by stepping aside or blocking, although the server expects them
    /// to hit.
    /// </summary>
    const int MostLuck = 4;

    /// <summary>
    /// Seconds for which a fight continues after the player's last attack. Later the player may be talking to an NPC, which protects from
    /// damage.
    /// </summary>
    const double Breather = 3;

    /// <summary>Seconds for which a client on a slow line may still be loading after its player was protected on arrival.</summary>
    const double TimeToLoad = 10;

    /// <summary>
    /// Seconds of silence after which attacks count although the client's game or line stands still. Shorter interruptions are common on bad lines.
    /// </summary>
    const double Standstill = 4;

    /// <summary>
    /// Number of consecutive reported hits that are accepted although they look wrong, because this can happen on a bad connection; seconds
    /// until one more is accepted.
    /// </summary>
    const int MostDoubts = 8;
    const double DoubtInterval = 15;

    /// <summary>Seconds for which attacks may miss a player who jumps or rolls, because other clients learn of it with a delay.</summary>
    const double Leap = 1;

    /// <summary>
    /// Minimum seconds between two jumps that protect from attacks. Players can attack in the air, so constant jumping would make them
    /// invulnerable otherwise.
    /// </summary>
    const double JumpInterval = 6;

    /// <summary>Height in metres above the ground from which attacks may miss.</summary>
    const float Hop = 0.5f;

    /// <summary>
    /// Seconds that a client may need to learn that its player has arrived. Only then does it start counting the time for which the player
    /// is protected.
    /// </summary>
    const double TimeToHear = 1;

    /// <summary>
    /// Number of times that a player can return to a fight between players, and is protected and has all skills ready again, as the player's
    /// client shows it after a lost connection; seconds until one more.
    /// </summary>
    const int MostReturns = 3;
    const double ReturnInterval = 60;

    /// <summary>
    /// Seconds of silence after which a connection counts as lost in a fight between players. Clients send something at least every five
    /// seconds.
    /// </summary>
    const double MostSilence = 10;

    int _silences;
    bool _isDistrusted, _isToldOn, _returnsTooOften;
    double _shelteredUntil = double.NegativeInfinity;
    double _leapt = double.NegativeInfinity;
    double _jumped = double.NegativeInfinity;
    double _lastLeap = double.NegativeInfinity;
    double _returned = double.NegativeInfinity;
    double _doubted;

    /// <summary>
    /// Whether the player's connection counts as lost in a fight between players. Clients that are still loading do not count.
    /// </summary>
    public bool IsSilent => IsReady && Field.IsAmongFoes && Session.Silence > MostSilence;

    /// <summary>Whether the attackers' clients report hits on this player, because the player's own client does not.</summary>
    public bool IsDistrusted => _isDistrusted || IsSilent;

    /// <summary>
    /// Whether the player has returned to a fight between players more often than bad connections explain, and another return would still be
    /// too early.
    /// </summary>
    public bool ReturnsTooOften => _returnsTooOften && Field.Server.Time < _returned + ReturnInterval;

    CommandPacket Distrust => new("SetPlFoSeCo", (int)Seat, IsDistrusted ? 1 : 0);

    /// <summary>
    /// Position on the ground or on an object, whatever height the client reports. A few metres more would put the player out of reach of all
    /// attacks.
    /// </summary>
    public override Vector3 Footing => Field.WithinReach(Position);

    /// <summary>
    /// Whether the player takes part in a fight. In battles between players, everybody does: with a small lead, a player could otherwise wait for the
    /// end behind a text that protects from damage, such as that of a lesson.
    /// </summary>
    public bool IsFighting(double now) => now < _busyUntil + Breather || IsReady && Field.IsBattle && now > _shelteredUntil + TimeToLoad;

    /// <summary>
    /// Whether attacks may currently miss the player: while jumping or rolling, and shortly after arriving or being revived.
    /// </summary>
    public bool IsOutOfReach(double now) => now < _leapt + Leap + RollingTime || now < _shelteredUntil;

    /// <summary>Protects the player for some seconds. During this time the server does not expect the client to report any hits.</summary>
    public void Shelter(float seconds) => _shelteredUntil = Field.Server.Time + seconds + TimeToHear;

    /// <summary>Protects a player who has just arrived in a map.</summary>
    public void ShelterOnArrival()
    {
        if (!_returnsTooOften)
            Shelter(Field.Server.Tables.constData.invincibleFieldIn);
    }

    /// <summary>
    /// Called when the player returns to a map. If this happens too often in a fight between players, the fight continues where the player has
    /// left it. Otherwise, nobody could hurt a player who reconnects every few seconds, and all skills of that player would always be ready.
    /// </summary>
    public void FightOnAfter(Player before, double now)
    {
        if (before.Field != Field || !Field.IsAmongFoes)
            return;
        _returned = Math.Max(before._returned, now - MostReturns * ReturnInterval);
        _returnsTooOften = now < _returned + ReturnInterval;
        if (!_returnsTooOften)
        {
            _returned += ReturnInterval;
            return;
        }
        (_silences, _isDistrusted) = (before._silences, before._isDistrusted);
        foreach (var (skill, time) in before._ready)
            _ready[skill] = time;
    }

    // On the screen of an opponent, an attack misses if the attacker jumps or rolls at once. That opponent's client must not be distrusted
    // because it does not report the attack.
    protected override bool IsOffGround(double now) => now < _lastLeap + Leap || Position.Y > Footing.Y + Hop;

    public void Jump(double now)
    {
        _lastLeap = now;
        if (now < _jumped + JumpInterval)
            return;
        _jumped = now;
        _leapt = now;
    }

    public void Roll(double now)
    {
        _lastLeap = now;
        _leapt = now;
        _busyUntil = Math.Max(_busyUntil, now + FieldPlayerController.stepTime);
    }

    /// <summary>Whether the server accepts one more hit that looks wrong.</summary>
    public bool HasTheBenefitOfDoubt(double now)
    {
        _doubted = Math.Max(_doubted, now - MostDoubts * DoubtInterval);
        if (now < _doubted + DoubtInterval)
            return false;
        _doubted += DoubtInterval;
        return true;
    }

    /// <summary>Called when the client has reported an attack on its player. This ends the suspicion against the client.</summary>
    public void OwnUp() => _silences = 0;

    /// <summary>
    /// Called when the client has not reported an attack that must have hit. Returns whether the attack counts all the same.
    /// </summary>
    public bool KeepsSilent()
    {
        // A line that stands still is no reason for distrust. But nobody may avoid the attacks in a battle by stopping the game again and again.
        if (Field.IsBattle && Session.Silence > Standstill)
            return true;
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
