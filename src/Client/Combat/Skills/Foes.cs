/// <summary>Who is after the own player, and who may be struck by an attack without a chosen target.</summary>
public sealed class Foes(PlayerController player)
{
    /// <summary>Seconds after which somebody who let go of the player is a stranger again.</summary>
    const double Memory = 8;

    /// <summary>How far the character runs to an attacker, also backwards.</summary>
    const float Reach = 8;

    /// <summary>How far the player, or somebody who fights it, may have been thrown, in metres.</summary>
    const float Thrown = 25;

    /// <summary>Nobody rushes by mistake at somebody who is this many levels above.</summary>
    const int FarAbove = 10;

    /// <summary>This many others that would join in make a pack, which is left alone. A character that already stands among them may fight.</summary>
    const int Pack = 2;
    const float PackRadius = 5, AmongThem = 2.5f;

    const float AimedAt = 1.5f;
    const byte Hunts = 4;
    const float EyeHeight = 0.8f;

    static readonly int WallMask = Layers.Mask("Ground");

    readonly Dictionary<FieldPlayerController, double> _attacks = [];

    /// <summary>Whether somebody near wants a fight, or has one.</summary>
    public bool AreNear => player.TargetCameraWork.target.Exists() || Nearest(Reach) is not null;

    /// <summary>Whether the next fight may begin any moment.</summary>
    public bool MayComeSoon => AreNear || SceneManager.mobManager.spownMonsterList.Any(IsClose) || SceneManager.opcManager.opcList.Any(IsClose);

    /// <summary>Notes that somebody strikes, or is about to.</summary>
    public void NoteAttack(FieldPlayerController foe) => _attacks[foe] = Clock.Now;

    /// <summary>A blow that is meant for the place where the player stands is meant for the player.</summary>
    public void NoteAim(FieldPlayerController foe, Vector3 at)
    {
        if (foe.IsFoeOf(player) && Vector3.Distance(at, player.Transform.Position) < AimedAt)
            NoteAttack(foe);
    }

    /// <summary>Whom the next blow is meant for before all others: who is marked, unless that one is far and another strikes from near by.</summary>
    public FieldPlayerController? Next(float reach)
    {
        var marked = player.TargetCameraWork.target;
        if (marked.Exists() && DistanceTo(marked) <= reach)
            return marked;
        return Nearest(reach) ?? (marked.Exists() ? marked : Nearest(Reach));
    }

    /// <summary>Whom the next blow is meant for, if it does not get there from here.</summary>
    public FieldPlayerController? OutOfReach(float reach) =>
        (Next(reach) ?? Nearest(Thrown)) is { } foe && (DistanceTo(foe) > reach || IsBehindWall(foe)) ? foe : null;

    /// <summary>Whether a stranger may be attacked without being named.</summary>
    public bool IsFair(FieldPlayerController stranger) => GameSystem.inst.dungeonController?.WhySheltered(stranger) is null or ""
        && (!stranger.IsMob || IsAttacker(stranger) || IsMatch(stranger));

    bool IsMatch(FieldPlayerController stranger) =>
        stranger.stBaseLevel < player.playerStatus.level + FarAbove && !IsBehindWall(stranger) && (DistanceTo(stranger) < AmongThem || !IsInPack(stranger));

    bool IsClose(FieldPlayerController stranger) =>
        stranger.Exists() && stranger is { isDead: false, isHiding: false } && stranger.IsFoeOf(player) && DistanceTo(stranger) < Reach;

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

    /// <summary>Whether somebody strikes the player, or did a moment ago.</summary>
    public bool IsAttacker(FieldPlayerController foe) =>
        _attacks.TryGetValue(foe, out var time) && Clock.Now < time + Memory && foe.Exists() && foe is { isDead: false, isHiding: false };

    // A trunk or a stone between both would only be run against.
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
