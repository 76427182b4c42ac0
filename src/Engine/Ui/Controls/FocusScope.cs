namespace Engine;

/// <summary>
/// Limits the selection by keys and pad to the controls below this object. Once it is there, only confirming or cancelling leads out.
/// </summary>
public sealed class FocusScope : Component;
