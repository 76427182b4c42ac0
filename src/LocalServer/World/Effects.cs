namespace LocalServer;

/// <summary>Shows a visual effect that a client requests for its own character, for example after crafting.</summary>
public sealed class Effects : Feature
{
    /// <summary>
    /// The request could contain any script command. Scripts from clients are never run, so only this one kind of command is accepted.
    /// </summary>
    public Effects(Server server) : base(server) => OnPlayer<DebugCommandRequestPacket>((player, request) =>
    {
        if (request.command != "evalSkillScript" || request.all_args.Split(' ') is not [_, _, _, _, "forceeffect", var effect])
        {
            Log.Warning("server", $"{player.Character.Name} sent the command '{request.command}', which only the server may give.");
            return;
        }
        var place = player.Position;
        var command = new CommandPacket("forceeffect", effect, place.X, place.Y, place.Z);
        player.Session.Send(command);
        player.Field.Tell(player, command);
    });
}
