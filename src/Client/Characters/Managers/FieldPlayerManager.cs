/// <summary>Finds characters on the map in the managers for players, monsters and NPCs.</summary>
public sealed partial class FieldPlayerManager : Component
{
    const double SHADOW_INTERVAL = 1;

    /// <summary>
    /// Negative infinity plus the interval is still below any time, so the first check runs without
    /// waiting.
    /// </summary>
    double m_ShadowUPdateTime = double.NegativeInfinity;

    public static FieldPlayerManager inst { get; private set; } = null!;

    static MobManager mobManager => SceneManager.mobManager;
    static OPCManager opcManager => SceneManager.opcManager;

    /// <summary>
    /// Searches the player's own character, then other players, then monsters, and returns the
    /// first match. NPCs are not searched, and an unknown seat gives null.
    /// </summary>
    public FieldPlayerController? GetFieldPlayerBySeatId(SeatNo seat) =>
        PlayerController.inst.Exists() && PlayerController.inst.seatId == seat
            ? PlayerController.inst
            : opcManager.GetOPCBySeatId(seat) ?? mobManager.FindSpownMonsterBySeatId(seat);

    public void Remove(SeatNo seat)
    {
        if (GetFieldPlayerBySeatId(seat) is not { } character)
            return;
        // The type need not be checked first, as the monster list ignores a character that it does
        // not hold.
        mobManager.RemoveSpownMonster(character);
        opcManager.Remove(character);
    }

    /// <summary>Maximum distance in metres at which characters are shown.</summary>
    public float GetDrawDist() => Math.Max(mobManager.drawMonsterDistance, opcManager.GetDrawDist());

    public void Reset()
    {
        mobManager.Reset();
        opcManager.Reset();
    }

    protected override void OnCreate() => inst = this;

    protected override void OnLateUpdate()
    {
        // Shadows are checked only once per interval instead of in each frame, so one may appear
        // or vanish slightly late.
        if (!PlayerController.inst.Exists() || Clock.Now <= m_ShadowUPdateTime + SHADOW_INTERVAL)
            return;
        m_ShadowUPdateTime = Clock.Now;
        opcManager.opcList.ForEach(CheckShadow);
        mobManager.spownMonsterList.ForEach(CheckShadow);
    }

    static void CheckShadow(FieldPlayerController character)
    {
        if (!character.Exists() || !character.ShadowObj.Exists())
            return;
        var reach = GameConstants.Keep(static constants => constants.shadowDrawDistance);
        // A shadow needs a character that is itself drawn. Squares are compared to save the root:
        // a reach of 20 m is tested as 400, and a character at exactly that distance has no
        // shadow.
        character.ShadowObj.Active = character is { isRendering: true, IsModelRender: true }
            && Vector3.DistanceSquared(character.Transform.Position, PlayerController.inst.Transform.Position) < reach * reach;
    }
}
