namespace Engine;

/// <summary>
/// Limits navigation by keys and game pad to the controls below this object. Once one of them is selected, the player can only leave them
/// by confirming or cancelling.
/// </summary>
public sealed class FocusScope : FocusGroup;
