using System.Text.Json;
using System.Text.Json.Serialization;

// Rule: the client does not repeat a request without end, and every request is answered.
public sealed partial class EverydayLife
{
    /// <summary>Number of equal requests within <see cref="While"/> seconds from which they count as endless.</summary>
    const int Often = 30;
    const double While = 20;

    static readonly JsonSerializerOptions AnyNumber = new(LocalServer.Record.Options) { NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };

    readonly Queue<(double time, string what)> _asked = [];

    void WatchRequests()
    {
        Net.packetSendEvent += request =>
        {
            _isTold |= request is InventoryUseRequestPacket;
            // Steps and blows are left out, since the client sends one for each that the player makes.
            if (request is MoveDetailRequestPacket or InvokeSkillRequestPacket or HitAttackRequestPacket or PingRequestPacket)
                return;
            var what = $"{request.packetType} {JsonSerializer.Serialize<object>(request, AnyNumber)}";
            while (_asked.TryPeek(out var first) && first.time < Clock.Now - While)
                _asked.Dequeue();
            _asked.Enqueue((Clock.Now, what));
            if (_asked.Count(asked => asked.what == what) > Often)
                Fault("Nobody asks without end", what);
        };
        Net.packetRecieveEvent += (_, answer) =>
        {
            // Requests that fail on the way to another field do not count, since windows send them again there.
            if (answer is ErrorResponsePacket failed && !Net.isLoginWorking)
                Fault("What is offered works", $"the server could not carry out {failed.requestPacketType}");
        };
    }

    void LookAtLog()
    {
        foreach (var line in Logged.Where(line => line.Level >= LogLevel.Error))
            Fault("Nothing fails", line.Text.Split('\n')[0]);
    }
}
