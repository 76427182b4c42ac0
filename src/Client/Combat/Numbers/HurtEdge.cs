namespace GELM;

/// <summary>
/// Reddens the edge of the screen, above all windows, for a moment when the own player is hurt, and goes on warning while little life is left.
/// Where the field is seen, it points to who did it.
/// </summary>
public sealed class HurtEdge : Component
{
    const float least = 0.5f;

    /// <summary>The share of all hit points that hurts as much as anything can.</summary>
    const float Worst = 0.25f;

    /// <summary>In danger the edge beats like a heart, the harder the less is left.</summary>
    const float BeatsASecond = 1.2f, SoftestBeat = 0.5f, HardestBeat = 1;

    static HurtEdge? _instance;

    [Bound] AlphaTween _edge = null!;
    [Bound] GroupState _low = null!;
    [Bound] AlphaTween _from = null!;

    /// <summary>How much of the warning lies over a window: its texts have to be read.</summary>
    const float OverWindows = 0.3f;

    /// <summary>Seconds after which nobody strikes any more.</summary>
    const double BetweenBlows = 4;

    FieldPlayerController? _attacker;
    int? _warning;
    double _warnsUntil;

    public static HurtEdge Instance => _instance.Exists() ? _instance
        : _instance = UIUtil.CreateUI<HurtEdge>("GELM/DamageView/HurtEdge", CanvasManager.Layer.Notify);

    /// <summary>The more of the hit points a hit takes, the redder it gets.</summary>
    public void Show(float lost, FieldPlayerController? attacker)
    {
        _edge.From = float.Lerp(least, 1, Math.Min(lost / Worst, 1));
        Play(_edge);
        _attacker = attacker;
        if (attacker.Exists())
            Play(_from);
        // A window hides who strikes and what is left.
        if (UIManager.MainUIFocused)
            return;
        _warnsUntil = Clock.Now + BetweenBlows;
        _warning ??= InformTextWindow.ShowPersistentText(StringTable.UnderAttack, true, 1, 1, 1, 1, dispTime: 0);
    }

    // The line stands as long as the blows go on and nothing else shows them. They stay behind in the field before.
    void EndWarning()
    {
        if (_warning is not { } line || Clock.Now < _warnsUntil && !UIManager.MainUIFocused && !NetManager.inst.isLoginWorking)
            return;
        InformTextWindow.DeletePersistentText(line);
        _warning = null;
    }

    protected override void OnUpdate()
    {
        EndWarning();
        if (PlayerController.inst is not { } own || !own.Exists())
            return;
        var status = own.playerStatus;
        var beat = MathF.Pow(0.5f + 0.5f * MathF.Cos((float)(Clock.Now * BeatsASecond % 1) * MathF.Tau), 2);
        _low.Alpha = own.isDead || !status.isInDanger ? 0
            : float.Lerp(HardestBeat, SoftestBeat, status.hpShare / PlayerStatus.Danger) * (0.4f + 0.6f * beat) * (UIManager.MainUIFocused ? 1 : OverWindows);
        _from.Object.Active = UIManager.MainUIFocused;
        if (!_attacker.Exists() || !Camera.Main.Exists())
            return;
        // Ahead of the camera is up.
        var way = _attacker.Transform.Position - own.Transform.Position;
        var angle = Angles.Difference(Camera.Main.Transform.WorldAngles.Y, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)));
        _from.Transform.LocalAngles = new(0, 0, -angle);
    }

    static void Play(AlphaTween tween)
    {
        tween.Reset();
        tween.PlayForward();
    }
}
