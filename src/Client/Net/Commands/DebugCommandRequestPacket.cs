/// <summary>A text command that only some accounts may send.</summary>
public sealed class DebugCommandRequestPacket(string command, string all_args) : CommandRequestPacket(command, all_args);
