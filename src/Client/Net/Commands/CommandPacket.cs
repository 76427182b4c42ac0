/// <summary>
/// A text command from the server. It is either a response, which begins with the same word as the client's command, or a new command.
/// </summary>
public sealed class CommandPacket : ResponsePacket
{
    public string command = "";
    public string all_args = "";

    public CommandPacket()
    {
    }

    public CommandPacket(string command, params object?[] args)
    {
        this.command = command;
        all_args = CommandArguments.Join(args);
    }

    public string[] Arguments => all_args.Split(' ');

    public override void Body(Codec c)
    {
        c.Str8(ref command);
        c.Str16(ref all_args);
    }
}
