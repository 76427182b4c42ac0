namespace Engine;

/// <summary>Holds keys and pad among the controls below it, once they are there: they leave by confirming or cancelling alone.</summary>
public sealed class FocusScope : Component;
