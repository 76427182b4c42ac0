namespace LocalServer;

/// <summary>
/// Ways to play: by hand, with breaks and steps aside; by auto-play; unwisely, with gear of five levels ago and remedies taken too late; or
/// as an experienced player who knows each way and each monster.
/// </summary>
public enum Manner { ByHand, ByItself, Unwise, Practised }
