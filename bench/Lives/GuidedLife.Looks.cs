using Morvik.AutoGuide.ActionNode;

// Detects behaviour of the character that would look silly to a spectator.
public sealed partial class GuidedLife
{
    /// <summary>
    /// Seconds after which it looks silly that a character runs against an obstacle or stands idle in front of an enemy; seconds within
    /// which turning by <see cref="Circle"/> degrees looks silly.
    /// </summary>
    const double LongPush = 1, LongDoubt = 2, LongTurn = 3;
    const float Stir = 0.5f, Circle = 540;

    readonly Dictionary<string, int> _looks = [];
    readonly HashSet<string> _seen = [];
    readonly Dictionary<int, (double Seconds, int Damage)> _blows = [];
    FieldPlayerController? _foe;
    int _foeHealth, _skill;
    Vector3 _pushedAt, _turnedAt;
    float _yaw, _turn;
    double _pushedSince, _doubtsSince, _turnedSince;

    void WatchLooks()
    {
        var isBusy = Own.skillContoroler.isAttacking() || Own.isAnyAction || !Guide.IsRunning || Own.isDead || !IsFree;
        var place = Own.Transform.Position;
        var yaw = Angles.ToDegrees(Own.Transform.Rotation).Y;
        if (isBusy || Guide.SimulateInputDirection == Vector3.Zero || Vector3.Distance(place, _pushedAt) > Stir)
        {
            _pushedAt = place;
            _pushedSince = Clock.Now;
        }
        else if (Clock.Now > _pushedSince + LongPush)
            _pushedSince = Look("runs against something");
        if (isBusy || Guide.SimulateInputDirection != Vector3.Zero || Guide.MainNode?.CurrentActionNode is not AttackTargetActionNode)
            _doubtsSince = Clock.Now;
        else if (Clock.Now > _doubtsSince + LongDoubt)
            _doubtsSince = Look("stands before an enemy");
        if (isBusy || Vector3.Distance(place, _turnedAt) > 2 * Stir || Clock.Now > _turnedSince + LongTurn)
        {
            _turnedAt = place;
            _turnedSince = Clock.Now;
            _turn = 0;
        }
        _turn += MathF.Abs(Angles.Difference(_yaw, yaw));
        _yaw = yaw;
        if (_turn > Circle)
        {
            _turnedSince = Look("turns on the spot");
            _turn = 0;
        }
    }

    /// <summary>Records the damage of each skill, in percent of the target's health per second that the skill takes.</summary>
    void WatchBlows()
    {
        var foe = Guide.SimulateInputSkillTarget is { IsMob: true } target ? target : _foe;
        var loss = foe == _foe && foe.Exists() ? Math.Max(_foeHealth - foe.stHpRate, 0) : 0;
        _foe = foe;
        _foeHealth = foe.Exists() ? foe.stHpRate : 0;
        if (Own.skillContoroler.isAttacking() && Own.skillContoroler.usingSkillItemNo is > 0 and var skill)
            _skill = skill;
        if (_skill == 0 || !Guide.IsRunning)
            return;
        var (seconds, damage) = _blows.GetValueOrDefault(_skill);
        _blows[_skill] = (seconds + (Own.skillContoroler.isAttacking() ? Clock.Delta : 0), damage + loss);
    }

    string Blows()
    {
        var text = string.Concat(_blows.OrderByDescending(blow => blow.Value.Seconds).Take(8)
            .Select(blow => $", {GlobalResources.instance.skillItemData.Find(blow.Key)?.fullName} {blow.Value.Seconds:0} s"
                + $" of {blow.Value.Damage / Math.Max(blow.Value.Seconds, 1):0}"));
        _blows.Clear();
        return text;
    }

    /// <summary>Reports each kind of silly behaviour once per spot on the map. Repetitions are only counted.</summary>
    double Look(string what)
    {
        _looks[what] = _looks.GetValueOrDefault(what) + 1;
        if (_seen.Add($"{what} {Net.channelFieldNo} {Own.Transform.Position / 3:0}"))
            Note($"LOOKS silly: {what}, {Describe()}");
        return Clock.Now;
    }

    string Looks()
    {
        var text = string.Concat(_looks.Select(look => $", {look.Key} {look.Value} times"));
        _looks.Clear();
        return text;
    }
}
