namespace GELM;

/// <summary>
/// Flashes the edges of the screen in red when the player's own character is hurt, and pulses while its health is low. Also visible above
/// windows. If no window covers the map, the flash also shows the direction of the attacker.
/// </summary>
public sealed class HurtEdge : Component
{
    const float least = 0.5f;

    /// <summary>A hit that takes at least this fraction of the maximum health causes the strongest flash.</summary>
    const float Worst = 0.25f;

    /// <summary>
    /// Pulse of the screen edges while health is low: pulses per second, lowest strength and highest strength. The lower the health, the
    /// stronger the pulse.
    /// </summary>
    const float BeatsASecond = 1.2f, SoftestBeat = 0.5f, HardestBeat = 1;

    static HurtEdge? _instance;

    [Bound] AlphaTween _edge = null!;
    [Bound] GroupState _low = null!;
    [Bound] AlphaTween _from = null!;

    /// <summary>Strength of the pulse above windows. It is weaker there, so that texts remain readable.</summary>
    const float OverWindows = 0.3f;

    /// <summary>Seconds after the latest hit until the attack counts as over.</summary>
    const double BetweenBlows = 4;

    FieldPlayerController? _attacker;
    int? _warning;
    double _warnsUntil;

    public static HurtEdge Instance => _instance.Exists() ? _instance
        : _instance = UIUtil.CreateUI<HurtEdge>("GELM/DamageView/HurtEdge", CanvasManager.Layer.Notify);

    /// <summary>Shows a flash. The more health the hit has taken, the stronger the flash.</summary>
    public void Show(float lost, FieldPlayerController? attacker)
    {
        _edge.From = float.Lerp(least, 1, Math.Min(lost / Worst, 1));
        Play(_edge);
        _attacker = attacker;
        if (attacker.Exists())
            Play(_from);
        // If a window covers the map, the player sees neither the attacker nor the remaining health, so show a text warning.
        if (UIManager.MainUIFocused)
            return;
        _warnsUntil = Clock.Now + BetweenBlows;
        _warning ??= InformTextWindow.ShowPersistentText(StringTable.UnderAttack, true, 1, 1, 1, 1, dispTime: 0);
    }

    // Removes the text warning when the attack is over, the window has closed or the character has left the map.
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
        // The arrow points up if the attacker is in front of the camera.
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
