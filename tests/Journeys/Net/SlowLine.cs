using System.Net;
using System.Net.Sockets;

/// <summary>A poor connection to a server: every byte arrives late, and every twentieth piece holds up all behind it for a while more.</summary>
public sealed class SlowLine : IDisposable
{
    const double Delay = 0.15, HoldUp = 0.3;
    const int HeldPiece = 20;

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly List<Lane> lanes = [];
    readonly int target;

    public SlowLine(int target)
    {
        this.target = target;
        listener.Start();
    }

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    /// <summary>Passes on what is due by the game's clock.</summary>
    public void Step()
    {
        while (listener.Pending())
        {
            var caller = new TcpLink(listener.AcceptSocket());
            var server = new TcpLink("127.0.0.1", target);
            lanes.Add(new(caller, server));
            lanes.Add(new(server, caller));
        }
        lanes.ForEach(lane => lane.Step());
    }

    public void Dispose() => listener.Dispose();

    sealed class Lane(TcpLink from, TcpLink to)
    {
        readonly Queue<(double due, byte[] bytes)> pieces = [];
        double lastDue;
        int count;

        public void Step()
        {
            if (from.Connecting || to.Connecting)
                return;
            from.Receive();
            if (from.Input.Count > 0)
            {
                lastDue = Math.Max(lastDue, Clock.Now + Delay + (++count % HeldPiece == 0 ? HoldUp : 0));
                pieces.Enqueue((lastDue, from.Input.Bytes.ToArray()));
                from.Input.Remove(from.Input.Count);
            }
            while (pieces.TryPeek(out var piece) && piece.due <= Clock.Now)
                to.Output.Add(pieces.Dequeue().bytes);
            to.Flush();
        }
    }
}
