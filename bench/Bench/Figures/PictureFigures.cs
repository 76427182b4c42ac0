using Engine.Sdl;
using Silk.NET.OpenGL;

/// <summary>
/// Measures the drawing time in a window of the usual size, with the highest quality that this machine can draw 60 times a second.
/// </summary>
static class PictureFigures
{
    const double Longest = 17, LongestWithTwoProcessors = 33, Smallest = 60;
    const int ProcessorsForSmallest = 8;

    public static IEnumerable<Figure> Take()
    {
        using var visitor = new Visitor();
        var longest = visitor.HasGraphicsCard || Environment.ProcessorCount > 2 ? Longest : LongestWithTwoProcessors;
        foreach (var (what, milliseconds, size) in visitor.Pictures())
        {
            yield return new($"A picture of {what}{(visitor.HasGraphicsCard ? "" : " without a graphics card")}", milliseconds, "ms", longest);
            if (size > 0 && (visitor.HasGraphicsCard || Environment.ProcessorCount >= ProcessorsForSmallest))
                yield return new("Height of the world in it, by that of the window", size * 100, "%", Smallest, IsAtLeast: true);
        }
    }

    /// <summary>A player who stands in the middle of the crowd, at the spot where new players arrive.</summary>
    sealed class Visitor : FieldJourney
    {
        const int Field = 10101, FramesToSettle = 300, Frames = 60;

        SdlWindow _window = null!;
        GlDevice _device = null!;
        uint[] _shown = [];
        double _begun, _drawnFrom, _preparedFrom, _took;

        // Measures in real time, because the game's own clock stands still within a frame.
        static double Now => System.Diagnostics.Stopwatch.GetTimestamp() / (double)System.Diagnostics.Stopwatch.Frequency;

        public bool HasGraphicsCard => !_device.IsSoftware;

        public IEnumerable<(string What, double Milliseconds, float Size)> Pictures()
        {
            GameLoop.Remove(Phase.Draw, Graphics.DrawFrame);
            EnterField();
            AutoQuality.Start(HasGraphicsCard);
            yield return ("the town", Look(), Graphics.Quality.Scale);
            MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.EQUIP);
            yield return ("somebody's gear", Look(), 0);
            GameSystem.inst.nowWindowManager!.Destroy();
            GoThroughPortal(Field);
            yield return ("the first field", Look(), Graphics.Quality.Scale);
        }

        protected override IDrawDevice MakeDevice()
        {
            _window = new SdlWindow("figures", offscreen: true);
            _device = new GlDevice(_window.Gl, _window);
            Screen.Main = _window;
            _shown = new uint[_window.Width * _window.Height];
            _device.ScreenBegins = Show;
            GameLoop.Add(Phase.Input, () => _begun = Now);
            GameLoop.Add(Phase.Draw, () => (_drawnFrom, _preparedFrom) = (Now, ThreadTime.Now));
            return _device;
        }

        public override void Dispose()
        {
            base.Dispose();
            _device.Dispose();
            _window.Dispose();
            Screen.Main = new();
        }

        /// <summary>
        /// Waits until the frame is rendered and copies its pixels, as a window does on a machine without a graphics card.
        /// </summary>
        void Show()
        {
            _window.Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
            _window.Gl.ReadPixels<uint>(0, 0, (uint)_window.Width, (uint)_window.Height, PixelFormat.Bgra, PixelType.UnsignedByte, _shown);
        }

        /// <summary>Milliseconds of the median frame, after the game has chosen a drawing quality.</summary>
        double Look()
        {
            Pass(2);
            GameLoop.Add(Phase.Draw, Graphics.DrawFrame);
            GameLoop.Add(Phase.EndOfFrame, Finish);
            var times = new double[Frames];
            for (var i = -FramesToSettle; i < Frames; i++)
            {
                Step();
                if (i >= 0)
                    times[i] = _took * 1000;
            }
            GameLoop.Remove(Phase.Draw, Graphics.DrawFrame);
            GameLoop.Remove(Phase.EndOfFrame, Finish);
            Array.Sort(times);
            return times[Frames / 2];
        }

        void Finish()
        {
            _window.Gl.Flush();
            _took = Now - _begun;
            AutoQuality.Note(_drawnFrom - _begun, Now - _drawnFrom, ThreadTime.Now - _preparedFrom);
        }
    }
}
