namespace Engine;

/// <summary>The machine lacks something without which the game cannot go on; the message is meant for the player.</summary>
public sealed class DeviceException(string message) : Exception(message);
