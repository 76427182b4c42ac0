namespace LocalServer;

// Temporary effects go on when a player changes fields or floors, or loses the connection for a moment. Only fights between players begin
// without them.
public sealed partial class Player
{
    bool _hasLostLine;

    /// <summary>Whether the player lost the connection a moment ago, and is still expected back.</summary>
    public bool IsMissed => _hasLostLine && Session.Server.Presence.Awaits(this);

    /// <summary>Takes over the effects of the same character's former player.</summary>
    public void GoOnAfter(Player before, double now)
    {
        (IsBoosted, _paid, Blessed) = (before.IsBoosted, now, before.Blessed);
        if (before.Field != Field && Field.IsAmongFoes)
            return;
        Afflictions.GoOnAfter(before.Afflictions, now);
        // A shape with a bar of its own is not taken over, since clients need the character's own bar first.
        if (before._shapeEnd > now && Field.Server.Tables.summonerTransformData.Find(before.Shape) is { fixedShortcutId: 0 })
            (Shape, _shapeEnd) = (before.Shape, before._shapeEnd);
        _called = before._called;
        Recalculate();
    }

    /// <summary>Shows the effects that were taken over, as soon as the client can receive them.</summary>
    public void ShowWhatGoesOn(double now)
    {
        Afflictions.Introduce(Session, now);
        Afflictions.ShowIcons();
        if (Shape != 0)
            ShowShapeIcon();
        if (_called.until > now)
            Call(_called.monster, (float)(_called.until - now));
    }
}
