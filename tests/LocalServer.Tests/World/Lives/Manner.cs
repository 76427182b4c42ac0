namespace LocalServer;

/// <summary>
/// How somebody plays: with breaks and a step aside; as the game does for its player; wearing what was good five levels ago, and
/// drinking late; or as people do who know each way and each monster.
/// </summary>
public enum Manner { ByHand, ByItself, Unwise, Practised }
