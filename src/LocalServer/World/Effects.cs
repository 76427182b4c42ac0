namespace LocalServer;

/// <summary>Shows a visual effect that a client requests for its own character, for example after crafting.</summary>
public sealed class Effects : Feature
{
    /// <summary>
    /// Number of effects that a player may show at once. After that, one effect per second is allowed, because thousands of them would stop the
    /// games of all players nearby.
    /// </summary>
    const double MostAtOnce = 10;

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
        if (player.EffectsEnd > server.Time + MostAtOnce - 1)
            return;
        player.EffectsEnd = Math.Max(player.EffectsEnd, server.Time) + 1;
        var place = player.Position;
        var command = new CommandPacket("forceeffect", effect, place.X, place.Y, place.Z);
        player.Session.Send(command);
        player.Field.Tell(player, command);
    });
}

public partial class Player
{
    /// <summary>Server time at which the player's effects would end if each took a second and they were shown one after the other.</summary>
    public double EffectsEnd { get; set; }
}
