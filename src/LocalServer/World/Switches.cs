namespace LocalServer;

/// <summary>Confirms events that players trigger by walking to a certain position, if they are really there.</summary>
public sealed class Switches : Feature
{
    /// <summary>Distance in metres by which the last reported position of a walking player may lag behind.</summary>
    const float Lag = 5;

    public Switches(Server server) : base(server) => OnPlayerNotice("switch", (player, args) =>
    {
        if (server.Tables.switchActionData.Find(args.Int(0)) is { } row && row.map_no == player.Field.No && IsIn(row, player.Position))
            player.Session.Send(new CommandPacket("OnSwitch", row.id));
    });

    static bool IsIn(SwitchActionElement row, Vector3 place) => row.GetSwitchArea() is var (low, high)
        && Vector3.Distance(place, Vector3.Clamp(place, low, high)) <= Lag;
}
