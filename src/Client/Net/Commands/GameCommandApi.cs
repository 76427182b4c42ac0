/// <summary>Sends text commands to the game server.</summary>
public static class GameCommandApi
{
    /// <summary>Sends a command and calls back with the arguments of the first response that begins with the same word.</summary>
    public static TaskHandle CallCommand(Action<string[]> dst, string command, params object?[] args) =>
        Call(dst, new CommandRequestPacket(command, args));

    /// <summary>Sends a command that has no response.</summary>
    public static void RequestCommand(string command, params object?[] args) =>
        NetManager.inst.SendPacket(new CommandRequestPacket(command, args));

    public static void RequestDebugCommand(string command, params object?[] args) =>
        NetManager.inst.SendPacket(new DebugCommandRequestPacket(command, CommandArguments.Join(args)));

    /// <summary>Makes the server run a skill script, given as text, at the position of the player's character.</summary>
    public static void RequestDebugEvalSkillCommand(string script)
    {
        if (NetManager.MyPlayer is { } player)
            RequestDebugEvalSkillCommand(NetManager.inst.m_seatNo, player.Transform.Position, script);
    }

    public static void RequestDebugEvalSkillCommand(SeatNo seatNo, Vector3 pos, string script) =>
        RequestDebugCommand("evalSkillScript", seatNo, pos.X, pos.Y, pos.Z, script);

    /// <summary>Sends a command that affects all players.</summary>
    public static void RequestMulticastDebugCommand(string command, params object?[] args) =>
        RequestDebugCommand("multicastDebugCommand", [command, .. args]);

    static TaskHandle Call(Action<string[]> dst, CommandRequestPacket request)
    {
        NetManager.ExpectReply(request.command);
        return NetManager.inst.ExchangePacketWithTrap<CommandPacket>(reply => dst(reply.Arguments), request, reply => reply.command == request.command);
    }
}
