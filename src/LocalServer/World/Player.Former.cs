namespace LocalServer;

// What works on somebody for a while outlasts his seat: a portal, the next floor, a lost line. Fights between players begin without it.
public sealed partial class Player
{
    bool _hasLostLine;

    /// <summary>Whether its line broke a moment ago, and it may well come back.</summary>
    public bool IsMissed => _hasLostLine && Session.Server.Presence.Awaits(this);

    /// <summary>Goes on as it was on its last seat.</summary>
    public void GoOnAfter(Player before, double now)
    {
        (IsBoosted, _paid, Blessed) = (before.IsBoosted, now, before.Blessed);
        if (before.Field != Field && Field.IsAmongFoes)
            return;
        Afflictions.GoOnAfter(before.Afflictions, now);
        // A bar of another shape is not there before the own one.
        if (before._shapeEnd > now && Field.Server.Tables.summonerTransformData.Find(before.Shape) is { fixedShortcutId: 0 })
            (Shape, _shapeEnd) = (before.Shape, before._shapeEnd);
        _called = before._called;
        Recalculate();
    }

    /// <summary>Its client takes news from now on, and hears what goes on.</summary>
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
