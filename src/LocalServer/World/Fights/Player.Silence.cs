namespace LocalServer;

// Clients report the blows that hit them, and whom they hit themselves. One that reports none would make its player invulnerable, and one that
// reports too many would let him strike all around him.
public sealed partial class Player
{
    /// <summary>How many blows in a row may miss whom they should have met: he stepped aside, or guarded himself.</summary>
    const int MostLuck = 4;

    /// <summary>For this many seconds after a blow the fight goes on. Later a player may talk with somebody, and nothing hurts meanwhile.</summary>
    const double Breather = 3;

    /// <summary>On a bad line some true hits look wrong. This many in a row are believed, and one more after this many seconds.</summary>
    const int MostDoubts = 8;
    const double DoubtInterval = 15;

    /// <summary>Nobody strikes while he rolls. For this many seconds a blow may miss somebody who leaps, until all have heard of it.</summary>
    const double Leap = 1;

    /// <summary>Only one jump in this many seconds saves from blows: one can strike in the air, and nothing would hit whoever hops on the spot.</summary>
    const double JumpInterval = 6;

    /// <summary>A client begins to count how long its player is sheltered when it hears that he is there.</summary>
    const double TimeToHear = 1;

    /// <summary>After so many silent seconds a line counts as lost for a fight between players. Clients say something at least every five.</summary>
    const double MostSilence = 10;

    int _silences;
    bool _isDistrusted, _isToldOn;
    double _shelteredUntil = double.NegativeInfinity;
    double _leapt = double.NegativeInfinity;
    double _jumped = double.NegativeInfinity;
    double _doubted;

    /// <summary>Whether its line counts as lost where players fight each other. Whoever still loads is not silent.</summary>
    public bool IsSilent => IsReady && Field.IsAmongFoes && Session.Silence > MostSilence;

    /// <summary>Whether the clients of those who strike it report their blows, since its own does not.</summary>
    public bool IsDistrusted => _isDistrusted || IsSilent;

    CommandPacket Distrust => new("SetPlFoSeCo", (int)Seat, IsDistrusted ? 1 : 0);

    public bool IsFighting(double now) => now < _busyUntil + Breather;

    /// <summary>Whether blows may go past it where it stands: it leaps or rolls, or has only just arrived or got up.</summary>
    public bool IsOutOfReach(double now) => now < _leapt + Leap + RollingTime || now < _shelteredUntil;

    /// <summary>For so many seconds its client reports no blows, and is right.</summary>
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

    /// <summary>Whether one more of its hits is believed that the server cannot understand.</summary>
    public bool HasTheBenefitOfDoubt(double now)
    {
        _doubted = Math.Max(_doubted, now - MostDoubts * DoubtInterval);
        if (now < _doubted + DoubtInterval)
            return false;
        _doubted += DoubtInterval;
        return true;
    }

    /// <summary>Its client has reported a blow.</summary>
    public void OwnUp() => _silences = 0;

    /// <summary>Its client did not report a blow that must have hit. The answer is whether it did so too often.</summary>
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
