/// <summary>Requests an item or monsters that a tutorial lesson requires.</summary>
public sealed class TutorialSpecialRequest(string command, string args) : RequestPacket
{
    public string? command = command;
    public string? args = args;

    public override void Body(Codec c)
    {
        c.Str8(ref command);
        c.Str16(ref args);
    }
}

public sealed class TutorialSpecialResponsePacket : ResultResponsePacket;
