namespace Engine.Sdl;

/// <summary>
/// A second device with a context and a thread of its own. Where the processor draws, OpenGL prepares all triangles in the
/// thread that calls it, and that one alone takes longer than all others need to paint them.
/// </summary>
sealed class GlCompanion : IDisposable
{
    /// <summary>With fewer processors those that paint have no time left for it.</summary>
    const int FewestProcessors = 4;

    readonly SemaphoreSlim _begun = new(0), _done = new(0);
    readonly SdlSharedContext _context;
    readonly Thread _thread;
    GlDevice? _device;
    Action<GlDevice>? _work;

    GlCompanion(SdlSharedContext context, Func<GlDevice> make)
    {
        _context = context;
        _thread = new(() => Run(make)) { IsBackground = true, Name = "Triangles" };
        _thread.Start();
    }

    /// <summary>Whether something went wrong there, so that it draws no more.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>Starts one that makes its device in its own thread, or none where the system has no second context.</summary>
    public static GlCompanion? Start(SdlWindow window, Func<GlDevice> make) =>
        Environment.ProcessorCount >= FewestProcessors && window.Share() is { } context ? new(context, make) : null;

    /// <summary>Lets it draw, until <see cref="Wait"/>.</summary>
    public void Begin(Action<GlDevice> work)
    {
        _work = work;
        _begun.Release();
    }

    /// <summary>Waits until all is drawn and gives the device that did it, or none if that failed.</summary>
    public GlDevice? Wait()
    {
        _done.Wait();
        return HasFailed ? null : _device;
    }

    public void Dispose()
    {
        _work = null;
        _begun.Release();
        _thread.Join();
        _context.Dispose();
    }

    void Run(Func<GlDevice> make)
    {
        _context.Enter();
        for (_begun.Wait(); _work is not null; _begun.Wait())
        {
            try
            {
                _work(_device ??= make());
            }
            catch (Exception fault)
            {
                HasFailed = true;
                Log.Warning("window", $"The second thread that prepares triangles failed, and the first one does it all from now on: {fault}");
            }
            _done.Release();
        }
        _context.Leave();
    }
}
