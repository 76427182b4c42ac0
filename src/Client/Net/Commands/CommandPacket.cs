/// <summary>A command from the server: the reply to one of ours, which repeats its word, or one of its own.</summary>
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
