using System.Net;
using System.Net.Sockets;

/// <summary>
/// Simulates a poor connection to a server: all data arrives late, and every twentieth packet delays all that follow a little longer.
/// </summary>
public sealed class SlowLine : IDisposable
{
    const double Delay = 0.15, HoldUp = 0.3;
    const int HeldPiece = 20;

    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly List<Lane> _lanes = [];
    readonly int _target;

    public SlowLine(int target)
    {
        _target = target;
        _listener.Start();
    }

    public int Port => ((IPEndPoint)_listener.LocalEndpoint).Port;

    /// <summary>Passes on the data that is due according to the game's clock.</summary>
    public void Step()
    {
        while (_listener.Pending())
        {
            var caller = new TcpLink(_listener.AcceptSocket());
            var server = new TcpLink("127.0.0.1", _target);
            _lanes.Add(new(caller, server));
            _lanes.Add(new(server, caller));
        }
        _lanes.ForEach(lane => lane.Step());
    }

    public void Dispose() => _listener.Dispose();

    sealed class Lane(TcpLink from, TcpLink to)
    {
        readonly Queue<(double due, byte[] bytes)> _pieces = [];
        double _lastDue;
        int _count;

        public void Step()
        {
            from.Step();
            if (from.Connecting || to.Connecting)
                return;
            from.Receive();
            if (from.Input.Count > 0)
            {
                _lastDue = Math.Max(_lastDue, Clock.Now + Delay + (++_count % HeldPiece == 0 ? HoldUp : 0));
                _pieces.Enqueue((_lastDue, from.Input.Bytes.ToArray()));
                from.Input.Remove(from.Input.Count);
            }
            while (_pieces.TryPeek(out var piece) && piece.due <= Clock.Now)
                to.Output.Add(_pieces.Dequeue().bytes);
            to.Flush();
        }
    }
}
