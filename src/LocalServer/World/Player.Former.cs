namespace LocalServer;

// Temporary effects continue when a player changes maps or floors, or loses the connection for a moment. They only end when a player enters
// a map where players fight each other.
public sealed partial class Player
{
    bool _hasLostLine;

    /// <summary>Whether the player has just lost the connection, and is still expected to return.</summary>
    public bool IsMissed => _hasLostLine && Session.Server.Presence.Awaits(this);

    /// <summary>Takes over the effects from the player object that the same character had in its previous map.</summary>
    public void GoOnAfter(Player before, double now)
    {
        (IsBoosted, _paid, Blessed) = (before.IsBoosted, now, before.Blessed);
        if (before.Field != Field && Field.IsAmongFoes)
            return;
        Afflictions.GoOnAfter(before.Afflictions, now);
        // A transformation with its own shortcut bar is not taken over, because clients need the character's own bar first.
        if (before._shapeEnd > now && Field.Server.Tables.summonerTransformData.Find(before.Shape) is { fixedShortcutId: 0 })
            (Shape, _shapeEnd) = (before.Shape, before._shapeEnd);
        _called = before._called;
        Recalculate();
    }

    /// <summary>Sends the effects that were taken over, as soon as the client can receive them.</summary>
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
