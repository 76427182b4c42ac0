using System.Text.Json;
using System.Text.Json.Serialization;

// Rule: the client does not repeat a request without end, and every request is answered.
public sealed partial class EverydayLife
{
    /// <summary>If this many equal requests are sent within <see cref="While"/> seconds, they count as endless.</summary>
    const int Often = 30;
    const double While = 20;

    static readonly JsonSerializerOptions AnyNumber = new(LocalServer.Record.Options) { NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };

    readonly Queue<(double time, string what)> _asked = [];

    void WatchRequests()
    {
        Net.packetSendEvent += request =>
        {
            _isTold |= request is InventoryUseRequestPacket;
            // Ignores movements and attacks, because the client sends a request for each one.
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
            // Ignores requests that fail after a logout or while the player enters another map, because the next login or map repeats them.
            if (answer is ErrorResponsePacket failed && Net.isLogin && !Net.isLoginWorking)
                Fault("What is offered works", $"the server could not carry out {failed.requestPacketType}");
        };
    }

    void LookAtLog()
    {
        foreach (var line in Logged.Where(line => line.Level >= LogLevel.Error))
            Fault("Nothing fails", line.Text.Split('\n')[0]);
    }
}
