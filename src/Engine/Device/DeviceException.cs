namespace Engine;

/// <summary>The machine lacks something that the game needs to continue. The message is shown to the player.</summary>
public sealed class DeviceException(string message) : Exception(message);
