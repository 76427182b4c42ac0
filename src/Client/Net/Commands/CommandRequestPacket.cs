/// <summary>A text command to the server, for operations that have no message of their own.</summary>
public class CommandRequestPacket(string command, string all_args) : RequestPacket
{
    public string command = command;
    public string all_args = all_args;

    public CommandRequestPacket(string command, params object?[] args) : this(command, CommandArguments.Join(args))
    {
    }

    public override void Body(Codec c)
    {
        c.Str8(ref command);
        c.Str16(ref all_args);
    }
}
