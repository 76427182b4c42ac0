namespace LocalServer;

/// <summary>
/// How a simulated player plays. ByHand: with breaks, and dodging attacks. ByItself: by auto-play. Unwise: with gear that is five levels
/// too old, and healing too late. Practised: as an experienced player who knows all routes and monsters.
/// </summary>
public enum Manner { ByHand, ByItself, Unwise, Practised }
