namespace LocalServer;

/// <summary>How somebody plays: with breaks and a step aside; as the game does for its player; or wearing what was good five levels ago, and drinking late.</summary>
public enum Manner { ByHand, ByItself, Unwise }
