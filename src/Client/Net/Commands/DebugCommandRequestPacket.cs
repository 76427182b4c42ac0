/// <summary>A command that only some accounts may give.</summary>
public sealed class DebugCommandRequestPacket(string command, string all_args) : CommandRequestPacket(command, all_args);
