/// <summary>
/// Remembers which characters have attacked the player's own character, and decides which targets it may attack if the player has not
/// selected one.
/// </summary>
public sealed class Foes(PlayerController player)
{
    /// <summary>Seconds after its latest attack for which a character still counts as an attacker.</summary>
    const double Memory = 8;

    /// <summary>Seconds after the player's latest attack on an enemy for which the fight still goes on.</summary>
    const double Pause = 3;

    /// <summary>Distance in metres up to which the player's own character runs to an attacker, even if the attacker is behind it.</summary>
    const float Reach = 8;

    /// <summary>
    /// Distance in metres up to which an attacker is still a target. It is large, because hits can throw characters back.
    /// </summary>
    const float Thrown = 25;

    /// <summary>Monsters that are at least this many levels above the player's own character are never attacked automatically.</summary>
    const int FarAbove = 10;

    /// <summary>
    /// Monsters with at least this many others nearby are not attacked automatically, because the others would join the fight. This does
    /// not apply if the player's own character already stands among them.
    /// </summary>
    const int Pack = 2;
    const float PackRadius = 5, AmongThem = 2.5f;

    const float AimedAt = 1.5f;
    const byte Hunts = 4;
    const float EyeHeight = 0.8f;

    static readonly int WallMask = Layers.Mask("Ground");

    readonly Dictionary<FieldPlayerController, double> _attacks = [];

    double _struckAt = double.MinValue;

    /// <summary>Whether an attacker or a target that the player has selected is near.</summary>
    public bool AreNear => player.TargetCameraWork.target.Exists() || Nearest(Reach) is not null;

    /// <summary>
    /// Whether the player is fighting. Archers and mages defeat many enemies before these are near, and then go on with the next one.
    /// </summary>
    public bool IsFightOn => AreNear || Clock.Now < _struckAt + Pause;

    /// <summary>Whether a fight may begin at any moment, because enemies are near enough to notice the player.</summary>
    public bool MayComeSoon => AreNear || SceneManager.mobManager.spownMonsterList.Any(IsClose) || SceneManager.opcManager.opcList.Any(IsClose);

    /// <summary>Remembers that a character attacks the player's own character, or is about to.</summary>
    public void NoteAttack(FieldPlayerController foe) => _attacks[foe] = Clock.Now;

    /// <summary>Remembers that the player attacks an enemy.</summary>
    public void NoteStrike() => _struckAt = Clock.Now;

    /// <summary>Remembers an attack if it is aimed at the position of the player's own character.</summary>
    public void NoteAim(FieldPlayerController foe, Vector3 at)
    {
        if (foe.IsFoeOf(player) && Vector3.Distance(at, player.Transform.Position) < AimedAt)
            NoteAttack(foe);
    }

    /// <summary>
    /// Returns the next target. This is normally the one that the player has selected; if it is far away, a near attacker comes first.
    /// </summary>
    public FieldPlayerController? Next(float reach)
    {
        var marked = player.TargetCameraWork.target;
        if (marked.Exists() && DistanceTo(marked) <= reach)
            return marked;
        return Nearest(reach) ?? (marked.Exists() ? marked : Nearest(Reach));
    }

    /// <summary>
    /// Returns the next target if it is too far away or behind an obstacle, so that it cannot be hit from here; otherwise null.
    /// </summary>
    public FieldPlayerController? OutOfReach(float reach) =>
        (Next(reach) ?? Nearest(Thrown)) is { } foe && (DistanceTo(foe) > reach || IsBehindWall(foe)) ? foe : null;

    /// <summary>Whether the player's own character may attack this character without the player having selected it.</summary>
    public bool IsFair(FieldPlayerController stranger) => GameSystem.inst.dungeonController?.WhySheltered(stranger) is null or ""
        && (!stranger.IsMob || IsAttacker(stranger) || IsMatch(stranger));

    bool IsMatch(FieldPlayerController stranger) =>
        stranger.stBaseLevel < player.playerStatus.level + FarAbove && !IsBehindWall(stranger) && (DistanceTo(stranger) < AmongThem || !IsInPack(stranger));

    bool IsClose(FieldPlayerController stranger) => stranger.Exists() && stranger is { isDead: false, isHiding: false }
        && stranger.IsFoeOf(player) && DistanceTo(stranger) < (stranger.monster?.sight ?? Reach);

    FieldPlayerController? Nearest(float reach)
    {
        FieldPlayerController? nearest = null;
        foreach (var foe in _attacks.Keys)
        {
            if (!IsAttacker(foe))
                _attacks.Remove(foe);
            else if (DistanceTo(foe) <= reach)
            {
                nearest = foe;
                reach = DistanceTo(foe);
            }
        }
        return nearest;
    }

    /// <summary>Whether a character has attacked the player's own character in the last few seconds.</summary>
    public bool IsAttacker(FieldPlayerController foe) =>
        _attacks.TryGetValue(foe, out var time) && Clock.Now < time + Memory && foe.Exists() && foe is { isDead: false, isHiding: false };

    // Whether a tree, a rock or another obstacle stands between this character and the player's own one, which would run into it.
    public bool IsBehindWall(FieldPlayerController stranger)
    {
        var from = player.Transform.Position + new Vector3(0, EyeHeight, 0);
        var to = stranger.GetCenter();
        return Physics.Ray(from, (to - from).Normalised(), Math.Max(Vector3.Distance(from, to) - stranger.hitRadius, 0), WallMask) is not null;
    }

    bool IsInPack(FieldPlayerController stranger) => SceneManager.mobManager.spownMonsterList.Count(other => other != stranger && other.Exists()
        && other is { isDead: false, mobActionType: Hunts } && other.stBaseLevel >= player.playerStatus.level
        && Vector3.DistanceSquared(other.Transform.Position, stranger.Transform.Position) < PackRadius * PackRadius) >= Pack;

    float DistanceTo(FieldPlayerController foe) => Vector3.Distance(foe.Transform.Position, player.Transform.Position);
}
