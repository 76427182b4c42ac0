using System.Text.Json;
using System.Text.Json.Serialization;

// Nobody asks without end, and what was asked is answered.
public sealed partial class EverydayLife
{
    /// <summary>The same question so often within so many seconds has no end.</summary>
    const int Often = 30;
    const double While = 20;

    static readonly JsonSerializerOptions AnyNumber = new(LocalServer.Record.Options) { NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };

    readonly Queue<(double time, string what)> _asked = [];

    void WatchRequests()
    {
        Net.packetSendEvent += request =>
        {
            _isTold |= request is InventoryUseRequestPacket;
            // Steps and blows go out as often as they are made.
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
            // What a window asked on the way to another field is asked again there.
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
